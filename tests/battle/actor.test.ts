import { expect, test } from 'vitest';
import { AbsAction } from '#core/Actor/AbsAction';
import { AbsActor } from '#core/Actor/AbsActor';
import { ActionType } from '#core/Actor/ActionType';
import { ActorEvent } from '#core/Actor/ActorEvent';
import { ActorStatus } from '#core/Actor/ActorStatus';
import { GameScene } from '#core/Scene/GameScene';
import { SceneEvent } from '#core/Scene/SceneEvent';
import { engine } from '#engine/Engine';
import { Battlefield } from '#kit/battle/battlefield';

class Walker extends AbsActor {
  readonly steps: number[] = [];

  protected override onUpdate(dt: number): void {
    this.steps.push(dt);
  }
}

/** Records its calls with their arguments. */
abstract class Noted extends AbsAction<Walker> {
  protected override readonly status = ActorStatus.Move;

  protected override onStart(args: unknown): boolean {
    notes.push(`${this.constructor.name} ${JSON.stringify(args)}`);
    return true;
  }

  protected override onStop(): void {
    notes.push(`${this.constructor.name} stops`);
  }
}

class Yielding extends Noted {}
class Steady extends Noted {
  override readonly type = ActionType.SameBlock;
}
class Blocking extends Noted {
  override readonly type = ActionType.Block;
}

const notes: string[] = [];

test.each([
  ['a normal action begins anew', Yielding, Yielding, ['Yielding stops', 'Yielding [2,3]']],
  ['a normal action gives way', Yielding, Blocking, ['Yielding stops', 'Blocking [2,3]']],
  ['a steady action goes on when asked for again', Steady, Steady, []],
  ['a steady action gives way to others', Steady, Yielding, ['Steady stops', 'Yielding [2,3]']],
  ['a blocking action refuses others', Blocking, Yielding, []],
  ['a blocking action refuses itself', Blocking, Blocking, []],
])('%s', (_name, running, asked, expected) => {
  const actor = Walker.create();
  notes.length = 0;
  actor.act(running, 1);
  expect(notes.splice(0)).toEqual([`${running.name} 1`]);
  actor.act(asked, 2, 3);
  expect(notes.splice(0)).toEqual(expected);
  expect(actor.hasStatus(ActorStatus.Move)).toBe(true);
  actor.stopAction();
  expect(actor.hasStatus(ActorStatus.Move)).toBe(false);
});

test('bits are set together and cleared together', () => {
  const actor = Walker.create();
  let changes = 0;
  actor.on(ActorEvent.StatusChanged, () => changes++);
  actor.setStatus(ActorStatus.Attack);
  actor.setStatus(ActorStatus.Attack);
  actor.removeStatus(ActorStatus.Attack | ActorStatus.Move);
  expect([changes, actor.hasStatus(ActorStatus.Attack), actor.hasStatus(ActorStatus.Normal)]).toEqual([
    1,
    true,
    true,
  ]);
  actor.setStatus(ActorStatus.Recycle);
  expect([actor.isValid, actor.isDie]).toEqual([false, true]);
});

test('an animation completes after so many passes, also when its model comes late', () => {
  const { game } = new Battlefield();
  const actor = Walker.create();
  engine.stage.addChild(actor.entity);
  let completed = 0;
  actor.on(ActorEvent.ArmatureComplete, () => completed++);
  actor.playAnim('attack', 2);
  actor.loadModel('/Prefab/Monster/Goblin');
  expect(actor.model, 'loaded before, so there at once').not.toBeNull();
  game.run(0.2);
  const { duration } = actor.animator!.current!;
  expect(actor.animator!.current!.animation).toBe('attack');
  game.run(duration * 1.5);
  expect(completed).toBe(0);
  actor.freeze = true;
  game.run(duration * 3);
  expect(completed, 'frozen').toBe(0);
  actor.freeze = false;
  game.run(duration * 3);
  expect(completed).toBe(1);
  actor.destroy();
});

class World extends GameScene<Walker> {}

test('what changes in a frame is seen in the next one', () => {
  new Battlefield();
  const scene = World.create();
  const told: string[] = [];
  scene.on(SceneEvent.AddActor, actor => told.push(`+${actor.id}`));
  scene.on(SceneEvent.RemoveActor, actor => told.push(`-${actor.id}`));
  const [kept, ended, early] = [1, 2, 3].map(id => {
    const actor = Walker.create();
    actor.setId(id);
    scene.addActor(actor);
    return actor;
  });
  scene.removeActor(early, true);
  expect(scene.actors).toEqual([]);
  scene.timeScale = 2;
  scene.update(0.25);
  expect(told.splice(0)).toEqual(['+1', '+2']);
  expect([kept.steps, kept.animSpeed, early.steps]).toEqual([[0.5], 2, []]);

  scene.removeActor(kept);
  scene.removeActor(ended, true);
  expect([scene.getActor(1), scene.getActor(2)]).toEqual([kept, null]);
  scene.pause();
  scene.update(0.25);
  expect(told).toEqual([]);
  scene.resume();
  scene.update(0.25);
  expect(told.splice(0)).toEqual(['-1', '-2']);
  expect([kept.isValid, kept.scene, ended.entity.isValid]).toEqual([true, null, false]);
  scene.addActor(kept);
  scene.update(0.25);
  expect(scene.actors).toEqual([kept]);
  scene.destroy();
  expect(kept.isValid).toBe(false);
});

test('an actor that fails ends alone', () => {
  const { game } = new Battlefield();
  const scene = World.create();
  const broken = Walker.create();
  broken.update = () => {
    throw new Error('broken');
  };
  const sound = Walker.create();
  scene.addActor(broken);
  scene.addActor(sound);
  for (let frame = 0; frame < 3; frame++) scene.update(0.1);
  expect(game.takeErrors()).toEqual(['broken']);
  expect([scene.actors, sound.steps.length]).toEqual([[sound], 3]);
});

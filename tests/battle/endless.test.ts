import { expect, test } from 'vitest';
import { ActorType } from '#core/Actor/ActorType';
import { PoolMrg } from '#core/Manager/PoolMrg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { stages } from '#engine/Base/Steps';
import { engine } from '#engine/Engine';
import type { Node } from '#engine/Scene/Node';
import { ChapterRoundCfg } from '#game/Config/ChapterRoundCfg';
import { EnemyOpr } from '#game/Module/Battle/Operation/EnemyOpr';
import { Battlefield } from '#kit/battle/battlefield';
import { battleView, layBoard } from '#kit/battle/board';

const GUILD_BOSS = 9001;
const MINUTE = 60;

/** Everything that could accumulate during a battle. */
function count(field: Battlefield) {
  const nodesOf = (node: Node): number => node.children.reduce((sum, child) => sum + nodesOf(child), 1);
  const listeners = (field.scene['listeners'] as Map<string, { length: number }> | null) ?? new Map();
  return {
    nodes: nodesOf(engine.stage),
    moving: stages.motion['members'].size,
    timers: TimeMrg.timer['items'].length,
    listeners: listeners.size,
    actors: field.scene.actors.length,
  };
}

test('an hour of battle leaves nothing behind', () => {
  const field = new Battlefield({ chapter: GUILD_BOSS });
  const view = battleView();
  const cells = layBoard(field, view.find('scrollView/view/content/grid')!);
  const side = EnemyOpr.create(view);
  side.scene = field.scene;
  side.setChapter(field.scene.chapter);
  side.setRound(ChapterRoundCfg.ins.getDataByChapter(GUILD_BOSS).at(-1)!);
  side.startBattle();
  const city = cells.flat().filter(({ landType, isOpen, tower }) => landType === 1 && isOpen && !tower);
  for (const [index, cardId] of [102, 105, 108, 120, 102, 105].entries()) {
    const { x, y } = city[(index * 5) % city.length];
    field.addCard(cardId, x, y, { battleLevel: 3, cardLevel: 10 });
  }

  /** The wave is repeated whenever it is over. */
  const runMinute = () => {
    for (let second = 0; second < MINUTE; second++) {
      side.update(1);
      field.run(1);
    }
    for (const monster of field.monsters()) monster.die();
    field.run(6);
    if (side.actorCount === 0) side.infinite();
  };
  field.run(1);
  // The waves get stronger, and a fallen king would stop the battle.
  for (const unit of field.scene.actors) unit.invincible = unit.type === ActorType.Hero;
  for (let minute = 0; minute < 10; minute++) runMinute();
  const before = count(field);
  for (let minute = 0; minute < 50; minute++) runMinute();
  expect(side.dieNum).toBeGreaterThan(200);
  expect(field.scene.actors.filter(({ type }) => type === ActorType.Monster)).toEqual([]);
  expect(count(field)).toEqual(before);
  // A pool holds as many as were ever needed at once, which is no more than there are units.
  const pools = Array.from(PoolMrg['pools'].values(), pool => pool?.['objects'].length ?? 0);
  expect(Math.max(...pools)).toBeLessThan(before.actors);
}, 120_000);

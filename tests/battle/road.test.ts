import { expect, test } from 'vitest';
import { ActorEvent } from '#core/Actor/ActorEvent';
import { ActorStatus } from '#core/Actor/ActorStatus';
import { InfoEvent } from '#core/Info/InfoEvent';
import { PoolMrg } from '#core/Manager/PoolMrg';
import { BattleEvent } from '#game/Scene/BattleEvent';
import { Battlefield } from '#kit/battle/battlefield';

const NINJA = 106;
const SLIME = 1001;

test('a card shoots at a monster until it dies and goes back to its pool', () => {
  const field = new Battlefield();
  const { scene } = field;
  const ninja = field.addCard(NINJA, 0, 0);
  const slime = field.addMonster(SLIME, { x: 150, y: 0 });
  const heard: string[] = [];
  const hear = (name: string, tell: (...args: any[]) => unknown) =>
    slime.on(name, (...args) => heard.push(`${name} ${tell(...args)}`));
  let harm = 0;
  scene.on(BattleEvent.Harm, (_dealer, damage) => (harm += damage));

  field.until(() => ninja.hasStatus(ActorStatus.Attack));
  expect(ninja.target).toBe(slime);
  expect(ninja.hero.scaleX, 'turned to the right').toBeLessThan(0);

  // The dart leaves during the swing, flies, and hits.
  field.until(() => scene.effects.length === 1);
  expect(ninja.hasStatus(ActorStatus.Attack)).toBe(true);
  expect(slime.hp).toBe(slime.hpMax);
  field.until(() => slime.hp < slime.hpMax);
  expect(slime.hpMax - slime.hp).toBe(harm);

  hear(ActorEvent.Die, dead => dead === slime);
  hear(InfoEvent.HPChanged, loss => loss);
  hear(ActorEvent.InjuryChanged, injury => injury);
  slime.attr.hp = 1;
  field.until(() => slime.isDie);
  expect(heard).toEqual([
    `${ActorEvent.Die} true`,
    `${InfoEvent.HPChanged} 1`,
    `${ActorEvent.InjuryChanged} 1`,
  ]);
  expect(field.monsters()).toEqual([slime]);

  field.run(6);
  expect(field.monsters()).toEqual([]);
  expect(scene.effects, 'puffs and darts are gone').toEqual([]);
  expect(PoolMrg.get(`monster${SLIME}`)).toBe(slime);
  expect(slime.isValid).toBe(true);
});

import { expect, test } from 'vitest';
import { ActorStatus } from '#core/Actor/ActorStatus';
import type { BattleActor } from '#game/Actor/BattleActor';
import { buffModes } from '#game/Actor/Buff/buffModes';
import type { CardActor } from '#game/Actor/CardActor';
import type { MonsterActor } from '#game/Actor/MonsterActor';
import { BuffCfg } from '#game/Config/BuffCfg';
import { SkillInfo } from '#game/Info/SkillInfo';
import { BattleUtils } from '#game/Utils/BattleUtils';
import { Battlefield } from '#kit/battle/battlefield';

const SLIME = 1001;
const BANDIT = 1041;
/** A monster that does not die by accident. */
const HUGE = 1201;

/** A battle in which every random event happens, and units only do what the test tells them. */
class Stage extends Battlefield {
  constructor(chapter = 1) {
    super({ chapter });
    this.game.random = () => 0;
  }

  hero(cardId: number, cardLevel = 1, x = 0): CardActor {
    const card = this.addCard(cardId, x, 0, { cardLevel });
    this.run(0.1);
    return card;
  }

  monster(id = HUGE, x = 60, y = 40): MonsterActor {
    const monster = this.addMonster(id, { x, y });
    monster.clearSkills();
    this.run(0.1);
    return monster;
  }

  /** One of those that this chapter sends. */
  soldier(): MonsterActor {
    const monster = this.monster();
    monster.buildChapterBuffs(this.scene.chapter);
    this.run(0.1);
    return monster;
  }

  /** Lets a hero cast a skill until a unit has a buff. */
  strike(cardId: number, skill: number, target: BattleActor, mode: number, who = target): BattleActor {
    const caster = this.addCard(cardId, 0, 0);
    caster.clearSkills();
    this.run(0.1);
    caster.target = target;
    this.scene.cast(SkillInfo.create(skill), caster, target);
    this.until(() => who.buffCtrl.getBuffsByMode(mode).length > 0, 5);
    return caster;
  }
}

/** What a unit loses or gains in some time. */
function change(field: Battlefield, unit: BattleActor, seconds: number): number {
  const before = unit.hp;
  field.run(seconds);
  return unit.hp - before;
}

const ownsSkill = (unit: BattleActor, id: number) => unit.getSkillById(id) !== null;

/** For each mode: who has it, and its effect. */
const cases: Record<number, [what: string, play: () => void]> = {
  1: [
    'the dead of the graveyard heal by themselves',
    () => {
      const field = new Stage(6);
      const zombie = field.soldier();
      zombie.attr.hp = 1000;
      expect(change(field, zombie, 3.1)).toBe(3 * Math.floor(zombie.hpMax * 0.01));
    },
  ],
  2: [
    'the necromancer grows with each monster that falls, ten times',
    () => {
      const field = new Stage();
      const necromancer = field.hero(123, 7);
      necromancer.clearSkills();
      const { atk } = necromancer.attr;
      const grown = [1, 2, 9, 10].map(deaths => {
        while (field.monsters().length < deaths) field.monster(SLIME).hurt(1e9);
        return necromancer.attr.atkPer;
      });
      const [, , gain] = BuffCfg.ins.getData(221)!.param;
      expect(grown).toEqual([gain, 2 * gain, 9 * gain, 0]);
      expect(necromancer.attr.atk).toBe(atk);
    },
  ],
  3: [
    'the guardian eats every tenth monster',
    () => {
      const field = new Stage();
      const guardian = field.hero(125, 3);
      guardian.clearSkills();
      guardian.attr.hp = 1;
      for (let deaths = 0; deaths < 9; deaths++) field.monster(SLIME).hurt(1e9);
      expect(guardian.hp).toBe(1);
      field.monster(SLIME).hurt(1e9);
      expect(guardian.hp).toBe(1 + 2 * guardian.attr.atk);
    },
  ],
  4: [
    'a bad horoscope freezes, and then the monster walks on',
    () => {
      const field = new Stage();
      const slime = field.addMonster(
        HUGE,
        field.grid.slice(0, 8).map(row => row[5]),
      );
      field.strike(121, 12102, slime, 4);
      const { y } = slime.entity;
      field.run(0.8);
      expect([slime.freeze, slime.entity.y]).toEqual([true, y]);
      field.until(() => !slime.freeze);
      field.run(0.5);
      expect(slime.entity.y).toBeLessThan(y);
    },
  ],
  5: [
    'monsters of the hills run, and ice slows them',
    () => {
      const field = new Stage(4);
      const wolf = field.soldier();
      const { speed } = wolf.info;
      expect(wolf.speed).toBe(Math.floor(speed * 1.15));
      field.strike(108, 10801, wolf, 5);
      field.until(() => wolf.speed < speed);
      expect(wolf.speed).toBe(Math.floor(speed * 0.85));
      field.run(3);
      expect(wolf.speed).toBe(Math.floor(speed * 1.15));
    },
  ],
  6: [
    'monsters of the caldera are furious',
    () => {
      const plain = new Stage().soldier().attr.atk;
      expect(new Stage(11).soldier().attr.atk).toBe(Math.floor(plain * 1.3));
    },
  ],
  7: [
    'an archer knows the wind',
    () => expect(new Stage().hero(102, 12).attr.atk7).toBe(new Stage().hero(102, 11).attr.atk7 + 15),
  ],
  8: [
    'holy water makes wet',
    () => {
      const field = new Stage();
      const slime = field.monster();
      const before = slime.attr.def1;
      field.strike(109, 10901, slime, 8);
      expect(slime.attr.def1).toBe(before - 20);
    },
  ],
  9: [
    'a totem shares what strengthens it with its neighbours',
    () => {
      const { totem, neighbour, stranger, before } = besideTotem();
      expect(totem.info.attr.atkPer).toBeGreaterThan(0);
      expect(neighbour.attr.atkPer - before).toBeCloseTo(0.03 * totem.info.attr.atkPer);
      expect(stranger.buffCtrl.buffs).toEqual([]);
    },
  ],
  10: [
    'a bandit strikes and is gone, but not for good',
    () => {
      const field = new Stage();
      const bandit = field.monster(BANDIT);
      bandit.initSkills();
      bandit.target = field.hero(102);
      field.until(() => !bandit.isBeAttacked);
      expect(bandit.entity.opacity).toBe(BattleUtils.HideOpacity);
      field.until(() => bandit.isBeAttacked, 1);
      expect(bandit.entity.opacity).toBe(255);
    },
  ],
  11: [
    'nobody hides from the arcane beam',
    () => {
      const field = new Stage();
      const bandit = field.monster(BANDIT);
      bandit.attr.hp = bandit.attr.hpMax = 1e6;
      field.strike(127, 12701, bandit, 11);
      bandit.initSkills();
      bandit.target = field.hero(102);
      field.until(() => bandit.buffCtrl.getBuffsByMode(10).length > 0);
      expect([bandit.isBeAttacked, bandit.entity.opacity]).toEqual([true, 255]);
    },
  ],
  12: [
    'an archer learns to shoot faster, and does so after a merge too',
    () => {
      const field = new Stage();
      const archer = field.hero(102, 7);
      const shot = () => archer.getSkillById(10201)!;
      const { cd } = shot().data!;
      expect(shot().cd).toBeCloseTo(cd * 0.88);
      archer.stopBattle();
      archer.upgrade();
      archer.startBattle();
      field.run(0.1);
      expect(shot().cd).toBeCloseTo(cd * 0.88);
    },
  ],
  13: [
    'an archer learns to aim',
    () => expect(new Stage().hero(102, 3).attr.crit).toBe(new Stage().hero(102, 2).attr.crit + 10),
  ],
  14: [
    'a ninja knows where it hurts',
    () => expect(new Stage().hero(106, 7).attr.critDmg).toBe(new Stage().hero(106, 6).attr.critDmg + 40),
  ],
  15: [
    'the necromancer settles accounts in a bigger way',
    () => {
      const necromancer = new Stage().hero(123, 12);
      expect([12302, 12303].map(id => ownsSkill(necromancer, id))).toEqual([false, true]);
    },
  ],
  16: [
    'a totem raises its neighbours, and the water of those who have some',
    () => {
      const { neighbour, stranger } = besideTotem();
      const { incDmg, atk1, atk7 } = neighbour.attr;
      expect([incDmg - stranger.attr.incDmg, atk1, atk7]).toEqual([15, 30, 0]);
    },
  ],
  101: [
    'who wakes the guardian regrets it, once',
    () => {
      const field = new Stage();
      const guardian = field.hero(125, 7);
      const slime = field.monster();
      guardian.clearSkills();
      guardian.hurt(Math.floor(guardian.hpMax * 0.3));
      expect(ownsSkill(guardian, 12550)).toBe(false);
      guardian.hurt(Math.floor(guardian.hpMax * 0.3));
      expect(ownsSkill(guardian, 12550)).toBe(true);
      field.until(() => slime.hp < slime.hpMax);
      field.run(6);
      guardian.hurt(1);
      expect(ownsSkill(guardian, 12550)).toBe(false);
    },
  ],
  102: [
    'the monk gives back the third blow in a row',
    () => {
      const field = new Stage();
      const monk = field.hero(104, 7);
      const learned = [1, 2, 3].map(() => {
        monk.hurt(1, 0, 40001);
        return ownsSkill(monk, 10450);
      });
      expect(learned).toEqual([false, false, true]);
    },
  ],
  111: [
    'a dragon burns',
    () => {
      const { field, slime } = under(126, 12602, 111);
      field.run(0.5);
      const { hp } = slime;
      expect(change(field, slime, 1.1)).toBeLessThanOrEqual(-Math.floor(hp * 0.025));
      field.run(12);
      expect(change(field, slime, 2)).toBe(0);
    },
  ],
  112: [
    'an alchemist poisons, and the cursed suffer more',
    () => {
      const { field, slime } = under(112, 11201, 112);
      const tick = Math.floor(slime.hpMax * 0.007);
      expect(change(field, slime, 1.1)).toBe(-tick);
      slime.addBuff(22);
      expect(change(field, slime, 1.1)).toBe(-Math.floor(tick * 1.5));
    },
  ],
  113: [
    'a thrown bone wounds',
    () => {
      const { field, slime } = under(120, 12001, 113);
      expect(change(field, slime, 1.1)).toBe(-2 * Math.floor(slime.hpMax * 0.008));
    },
  ],
  114: [
    'a bolt of ice bites',
    () => {
      const { field, slime } = under(111, 11102, 114);
      const { hp } = slime;
      expect(change(field, slime, 1.1)).toBe(-Math.floor(hp * 0.03));
    },
  ],
  121: [
    'a clumsy bombardier sets burns off, and neighbours share them',
    () => {
      const { slime, other, lost } = detonation(11, 31);
      const remaining = 4 * Math.floor(slime.attr.hpMax * 0.025) * 1.5;
      expect(lost).toEqual([Math.floor(remaining / 2), Math.floor(remaining / 2)]);
      expect(other.buffCtrl.buffs).toEqual([]);
    },
  ],
  122: [
    'a catalyst lets poison act, and it spreads',
    () => {
      const { slime, other, lost } = detonation(12, 32);
      const remaining = Math.floor(5 * Math.floor(slime.attr.hpMax * 0.007) * 1.3);
      expect(lost).toEqual([remaining, Math.floor(slime.attr.hpMax * 0.007)]);
      expect(other.buffCtrl.getBuffsByMode(112).length > 0).toBe(true);
    },
  ],
  123: [
    'a bear tears wounds open, which weakens',
    () => {
      const { slime, lost } = detonation(13, 33);
      expect(lost).toEqual([Math.floor(6 * Math.floor(slime.attr.hpMax * 0.008) * 1.6), 0]);
      expect([slime.attr.atkPer, slime.attr.decDmg]).toEqual([-30, -15]);
    },
  ],
  124: [
    'frostbite shatters and freezes all around',
    () => {
      const { field, slime, other, lost } = detonation(14, 34);
      expect(lost).toEqual([Math.floor(3 * Math.floor(slime.attr.hpMax * 0.03) * 1.4), 0]);
      field.run(1.3);
      expect([slime.freeze, other.freeze], 'longer than usual').toEqual([true, true]);
      field.run(0.5);
      expect([slime.freeze, other.freeze]).toEqual([false, false]);
    },
  ],
  201: [
    'water slips off the beasts of the marsh',
    () => expect(new Stage(7).soldier().attr.dodgeZjPer).toBe(100),
  ],
  202: ['the last king has a hard heart', () => expect(new Stage(12).soldier().attr.decDmg).toBe(10)],
  203: [
    'what leaves the works has a film on it',
    () => {
      const field = new Stage(8);
      const soldier = field.soldier();
      const shield = Math.floor(soldier.hpMax * 0.15);
      soldier.hurt(100);
      expect([soldier.hp, soldier.shield]).toEqual([soldier.hpMax, shield - 100]);
      soldier.hurt(shield);
      soldier.hurt(100);
      expect([soldier.hp, soldier.shield]).toEqual([soldier.hpMax - 100, 0]);
    },
  ],
  204: [
    'a cursed monster suffers by half more, however often it is cursed',
    () => {
      const { field, slime } = under(123, 12301, 204);
      expect(slime.dotDmgPer).toBe(50);
      slime.addBuff(22);
      field.run(0.1);
      expect(slime.dotDmgPer).toBe(50);
      field.run(7);
      expect(slime.dotDmgPer).toBe(0);
    },
  ],
  205: [
    'the invincible shake off what holds them',
    () => {
      const field = new Stage();
      const archer = field.hero(102);
      archer.addBuffList([17, 22]);
      field.run(0.1);
      archer.addBuff(47);
      field.run(0.1);
      expect([archer.freeze, archer.dotDmgPer, archer.addBuff(17)]).toEqual([false, 0, null]);
      archer.changeHp(-50);
      expect(archer.hp).toBe(archer.hpMax);
      field.run(2.6);
      archer.changeHp(-50);
      expect(archer.hp).toBe(archer.hpMax - 50);
    },
  ],
  206: [
    'an angry guardian looks bigger',
    () => {
      const field = new Stage();
      const slime = field.monster();
      const guardian = field.hero(125);
      guardian.clearSkills();
      guardian.addSkill(12550);
      field.until(() => guardian.buffCtrl.getBuffsByMode(206).length > 0);
      expect([guardian.entity.scale, slime.entity.scale]).toEqual([1.25, slime.info.scale]);
      guardian.stopBattle();
      guardian.startBattle();
      expect(guardian.entity.scale, 'not into the next wave').toBe(1);
    },
  ],
  207: [
    'the hunter marks his prey, which everybody sees',
    () => {
      const { slime } = under(120, 12001, 207);
      expect(slime.hasAttachment('Cursed')).toBe(true);
    },
  ],
  208: [
    'hot water lets heal better, whatever else happens',
    () => {
      const field = new Stage();
      const archer = field.hero(102);
      archer.attr.hp = 10;
      field.strike(109, 10902, archer, 208);
      archer.addBuff(42);
      field.run(0.1);
      expect(archer.attr.recoverHpRate).toBe(0.5);
      field.run(9);
      expect(archer.attr.recoverHpRate).toBe(0);
    },
  ],
};

function under(cardId: number, skill: number, mode: number) {
  const field = new Stage();
  const slime = field.monster();
  field.strike(cardId, skill, slime, mode);
  return { field, slime };
}

/** The damage to two neighbouring monsters if a lasting effect on one of them is detonated. */
function detonation(harm: number, trigger: number) {
  const field = new Stage();
  const slime = field.monster();
  const other = field.monster(HUGE, 100);
  slime.addBuff(harm);
  field.run(1 / 60);
  slime.attr.hp = slime.hpMax;
  slime.addBuff(trigger);
  field.run(2 / 60);
  const lost = [slime, other].map(unit => unit.hpMax - unit.hp);
  return { field, slime, other, lost };
}

/** A totem between a swordsman, who fights with water, and an archer two cells away. */
function besideTotem() {
  const field = new Stage();
  const place = (cardId: number, col: number, battleLevel = 1) => {
    const cell = field.grid[9][col];
    const card = field.addCard(cardId, cell.x, cell.y, { battleLevel });
    card.gridItems = [cell];
    card.clearSkills();
    return card;
  };
  const totem = place(122, 4, 3);
  const neighbour = place(103, 5);
  const stranger = place(102, 6);
  field.run(0.1);
  const before = neighbour.attr.atkPer;
  field.scene.cast(SkillInfo.create(12202), totem);
  field.until(() => neighbour.buffCtrl.getBuffsByMode(9).length > 0, 3);
  return { totem, neighbour, stranger, before };
}

test.each([
  ['poison', 12, 5],
  ['a wound', 13, 6],
])('%s hurts at once and in each period, but not once more as it ends', (_name, id, times) => {
  const field = new Stage();
  const slime = field.monster();
  const { mod, param } = BuffCfg.ins.getData(id)!;
  slime.addBuff(id);
  field.until(() => slime.buffCtrl.getBuffsByMode(mod).length > 0);
  field.until(() => slime.buffCtrl.getBuffsByMode(mod).length === 0);
  expect(slime.hpMax - slime.hp).toBe(times * Math.floor(slime.hpMax * param[1] * 0.01));
});

test.each(Object.entries(cases).map(([mode, [what, play]]) => [mode, what, play] as const))(
  'mode %s: %s',
  (_mode, _what, play) => play(),
);

test('the tables use every mode, and no other', () => {
  const used = new Set(BuffCfg.ins.list.map(({ mod }) => String(mod)));
  const known = Object.keys(buffModes).sort();
  expect([...used].sort()).toEqual(known);
  expect(Object.keys(cases).sort()).toEqual(known);
});

test('a wave does not inherit what the last one did to a hero', () => {
  const field = new Stage();
  const archer = field.hero(102);
  const { atk } = archer.attr;
  archer.addBuffList([17, 19, 22, 46, 52]);
  field.run(0.1);
  expect([archer.freeze, archer.hasStatus(ActorStatus.Hide), archer.attr.atk < atk]).toEqual([
    true,
    true,
    true,
  ]);
  archer.stopBattle();
  archer.startBattle();
  expect([archer.freeze, archer.isBeAttacked, archer.shield, archer.dotDmgPer, archer.attr.atk]).toEqual([
    false,
    true,
    0,
    0,
    atk,
  ]);
});

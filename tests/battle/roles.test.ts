import { beforeEach, expect, test, vi } from 'vitest';
import { ActorType } from '#core/Actor/ActorType';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ChapterRoundCfg } from '#game/Config/ChapterRoundCfg';
import { Attr } from '#game/Info/Attr';
import type { BattleInfo } from '#game/Info/BattleInfo';
import type { BattleUnit } from '#game/Info/BattleUnit';
import { MonsterInfo } from '#game/Info/MonsterInfo';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { RoleMrg } from '#game/Manager/RoleMrg';
import { TeamMrg } from '#game/Manager/TeamMrg';
import type { RoleRecord } from '#game/Protocol/Battle';
import { TestModel } from '#kit/model';

const OWN = 7;
const OTHER = 8;
const MAIN = 1;
const COOP = 2001;
const ARENA = 6001;

const levels = (row: object) => [0, 1].map(level => ({ ...row, level }));

new TestModel({
  chapter: [
    ...[1, 2, 3].map(id => ({ id, type: 1, roleCount: 1 })),
    { id: COOP, type: 2, roleCount: 2 },
    { id: ARENA, type: 6, roleCount: 1 },
  ],
  chapterRound: [
    { id: 1, chapterId: MAIN, round: 1, monsterGrowth: 1.5, roundspeed: 10, roundsDodge: 5 },
    { id: 2, chapterId: MAIN, round: 2, roundspeed: 10, roundsDodge: 5 },
    { id: 3, chapterId: 3, round: 1, monsterGrowth: 3 },
    { id: 4, chapterId: ARENA, round: 1, monsterGrowth: 1.2 },
  ],
  constant: [
    { id: 7, values: [2] },
    { id: 8, values: [3] },
    { id: 9, values: [5] },
    // The last slot opens late.
    { id: 18, values: [0, 0, 0, 9] },
  ],
  hero: [{ id: 1 }],
  monster: [{ id: 1, hp: 1001, atk: 10, def: 4, dex: 3, speed: 50 }],
  card: [
    { cardId: 1, job: [1, 2] },
    { cardId: 2, job: [1] },
    { cardId: 3, job: [1, 2] },
    { cardId: 4, job: [1] },
  ].flatMap(card => levels({ ...card, id: card.cardId, type: 2 })),
  jobAddition: [
    { id: 5, amount: 2 },
    { id: 4, amount: 3 },
  ],
  artifact: [
    ...levels({ artifactId: 1, gridCount: [1, 2], atk: 10 }),
    ...levels({ artifactId: 2, gridCount: [2], atk: 100 }),
  ],
  formation: levels({ formationId: 1, jobs: [4, 5], def: 7 }),
  fashion: [...levels({ fashionId: 101, atk: 1000 }), ...levels({ fashionId: 102, atk: 2000 })],
  qianghua: [{ id: 1 }],
});
vi.spyOn(PlayerMrg.ins, 'rid', 'get').mockReturnValue(OWN);

const record = (changes: Partial<RoleRecord>): Partial<RoleRecord> => ({
  robot: 0,
  rid: OTHER,
  name: 'Ada',
  head: 1,
  si: 1,
  rsi: 1,
  lv: 1,
  chapter: 3,
  card: [],
  pet: [],
  fabao: [],
  artifact: [],
  formation: [],
  ...changes,
});
const start = (chapter: number) => RoleMrg.ins.start(ChapterCfg.ins.getData(chapter)!);
const other = (changes: Partial<RoleRecord> = {}) => {
  RoleMrg.ins.buildRoleFromNet(record(changes) as RoleRecord);
  return RoleMrg.ins.getOther()!;
};

beforeEach(() => {
  vi.spyOn(TeamMrg.ins, 'isLeader').mockReturnValue(true);
});

test.each([
  ['who leads a co-op team', COOP, OWN, [1, 0], [1, 1]],
  ['who follows in one', COOP, OTHER, [1, 1], [1, 0]],
  ['a rival', ARENA, null, [1, 0], [2, 1]],
])('camp and team with %s', (_name, chapter, leader, own, others) => {
  vi.mocked(TeamMrg.ins.isLeader).mockImplementation(rid => leader === null || rid === leader);
  start(chapter);
  const sideOf = (role: { camp: number; team: number }) => [role.camp, role.team];
  expect(sideOf(RoleMrg.ins.getMySelf()!)).toEqual(own);
  expect(sideOf(other())).toEqual(others);
});

test('a role comes, plays and goes', () => {
  const { ins } = RoleMrg;
  start(COOP);
  expect([ins.roleCount, ins.isNetBattle(), ins.getRoleMaxChapterId()]).toEqual([2, false, 1]);
  const partner = other();
  expect([ins.isNetBattle(), ins.getRoleMaxChapterId()]).toEqual([true, 3]);
  expect([partner.actorId, partner.actorId]).toEqual(['8_1000', '8_1001']);
  ins.removeRole(99);
  expect(ins.getOther()).toBe(partner);
  ins.removeRole(OTHER);
  expect([ins.getOther(), ins.getRole(OTHER), ins.isNetBattle()]).toEqual([partner, null, false]);
  other({ robot: 3 });
  expect(ins.isNetBattle(), 'a robot fights on this device').toBe(false);
});

test('cards of one job help each other, and unknown things stay away', () => {
  start(ARENA);
  const rival = other({
    card: [1, 2, 3, 4, 99].map((id, index) => ({ id, lv: 1, slot: index + 1 })),
    pet: [{ pid: 99, lv: 1, stage: 0, slot: 1 }],
    artifact: [{ aid: 99, lv: 1, stage: 0 }],
    fashion: { id: 99, l: [{ id: 99, lv: 1 }] },
  });
  // Three open slots count for the first job, two for the second; the closed slot gets the bonus all the same.
  expect(rival.cards.map(card => [card!.cardId, card!.jobAddition?.id])).toEqual([
    [1, 5],
    [2, 4],
    [3, 5],
    [4, 4],
  ]);
  expect([rival.getCardInfo(3)?.level, rival.getCardInfo(99)]).toEqual([1, null]);
  expect([rival.battlePets, rival.artifact, rival.skin]).toEqual([[], [], null]);
});

test('treasures strengthen cards by size and job', () => {
  start(ARENA);
  const rival = other({
    artifact: [1, 2].map(aid => ({ aid, lv: 1, stage: 0 })),
    formation: [{ fid: 1, lv: 1, stage: 0 }],
    fashion: {
      id: 102,
      l: [
        { id: 101, lv: 1 },
        { id: 102, lv: 1 },
      ],
    },
  });
  expect(rival.skin?.fashionId).toBe(102);
  const extra = (type: ActorType, gridCount = 1, job: number[] = []) => {
    const info = { cardId: 1, battleData: { gridCount }, job, data: { cardId: 1, job } };
    const unit: Partial<BattleUnit> = { type, rid: OTHER, info: info as unknown as BattleInfo };
    const { atk, def } = RoleMrg.ins.getExtraAttr(unit as BattleUnit);
    return [atk, def];
  };
  expect(extra(ActorType.Card, 1, [5]), 'a small card of a job').toEqual([3010, 7]);
  expect(extra(ActorType.Card, 2, [6]), 'both weapons').toEqual([3110, 0]);
  expect(extra(ActorType.Card, 3)).toEqual([3000, 0]);
  expect(extra(ActorType.Hero), 'the king has only entries and soul cards').toEqual([0, 0]);
  expect(extra(ActorType.Monster)).toEqual([0, 0]);
  const stranger = { type: ActorType.Card, rid: 99 } as BattleUnit;
  expect([RoleMrg.ins.getExtraAttr(stranger), RoleMrg.ins.getExtraSkillIds(stranger)]).toEqual([
    new Attr(),
    [],
  ]);
});

test.each([
  ['by its wave', MAIN, 1, 0, [1501, 15, 10, 5]],
  ['not at all, but faster', MAIN, 2, 0, [1001, 10, 10, 5]],
  ['and once more in endless waves', MAIN, 1, 0.5, [2002, 20, 10, 5]],
  ['in the arena by the better of the two players', ARENA, 1, 0, [3003, 30, 0, 0]],
])('a monster grows %s', (_name, chapter, wave, more, expected) => {
  start(ARENA);
  other();
  const round = ChapterRoundCfg.ins.getDataByRound(chapter, wave);
  const { attr } = MonsterInfo.create(1, round, more);
  expect([attr.hpMax, attr.atk, attr.speedPer, attr.dodge]).toEqual(expected);
});

import { beforeEach, expect, test } from 'vitest';
import { ActorType } from '#core/Actor/ActorType';
import { InfoEvent } from '#core/Info/InfoEvent';
import { Command } from '#core/Net/Command';
import { BattleCfg } from '#game/Config/BattleCfg';
import { PetCfg } from '#game/Config/PetCfg';
import { Attr } from '#game/Info/Attr';
import type { BattleUnit } from '#game/Info/BattleUnit';
import { CardBattleInfo } from '#game/Info/CardBattleInfo';
import { EntryInfo } from '#game/Info/EntryInfo';
import type { FabaoInfo } from '#game/Info/FabaoInfo';
import { FabaoSlotInfo } from '#game/Info/FabaoSlotInfo';
import { PetBattleInfo } from '#game/Info/PetBattleInfo';
import { BagMrg } from '#game/Manager/BagMrg';
import { HeroMrg } from '#game/Manager/HeroMrg';
import { UpgradeType } from '#game/Module/Coms/Growth/UpgradeType';
import type { NetItem, NetItemExt } from '#game/Protocol/Bag';
import type { LoginRespData } from '#game/Protocol/Login';
import { TestModel } from '#kit/model';

const ORE = 5;
const SWORD = 60010;
const RING = 60050;
const entry = (id: number, type: number, values: object) => ({ id, type, attr: 'atk', param: id, ...values });

const model = new TestModel({
  item: [
    { id: ORE, type: 5 },
    { id: SWORD, type: 4, kind: 1 },
    { id: RING, type: 4, kind: 5 },
  ],
  fabao: [SWORD, RING].flatMap(fabaoId =>
    [1, 2, 3].map(level => ({
      id: fabaoId * 10 + level,
      fabaoId,
      level,
      [fabaoId === RING ? 'dex' : 'atk']: level,
    })),
  ),
  refine: [
    { id: 1, fabaoId: SWORD, levels: [1, 2], consume: [[ORE, 10]] },
    { id: 2, fabaoId: RING, levels: [1, 3] },
  ],
  qianghua: [1, 2, 3, 4, 5, 6].flatMap(kind =>
    [0, 1].map(level => ({ id: kind * 10 + level, type: 1, kind, level, consume: [[ORE, 50]], entrys: [7] })),
  ),
  attr: [
    { id: 1, attr: 'atk', show: 1 },
    { id: 2, attr: 'dex', show: 1 },
  ],
  entry: [
    entry(1, 1, { ranges: [1] }),
    entry(2, 1, { ranges: [3, 6], cardJobs: [11] }),
    entry(3, 1, { ranges: [3], cardIds: [999] }),
    entry(4, 1, { ranges: [5], gridCount: [2] }),
    entry(5, 1, { ranges: [4], petIds: [301], attr: 'hp' }),
    entry(6, 1, { ranges: [1, 2, 3, 4, 5, 6], attr: 'toString' }),
    entry(7, 1, { ranges: [3] }),
    entry(8, 2, { ranges: [3], param: 800 }),
    entry(9, 2, { ranges: [3], param: 0 }),
    entry(10, 3, { ranges: [1], param: 1000 }),
  ],
  card: [0, 1].map(level => ({ id: 107_0 + level, cardId: 107, type: 2, level, job: [11] })),
  battle: [{ id: 1, cardId: 107, type: 1, level: 1, gridCount: 2 }],
  pet: [0, 1].map(level => ({ id: 301_0 + level, petId: 301, level })),
  hero: [{ id: 1 }],
  constant: [{ id: 18, values: [0] }],
  chapter: [{ id: 1, type: 1 }],
});

const king = HeroMrg.ins;
const bag = BagMrg.ins;
const piece = (id: number, sid: number, lv = 1, t = 1, ext: NetItemExt = {}): NetItem => ({
  id,
  sid,
  c: 1,
  t,
  ext: { lv, ...ext },
});
const reply = (fabao: LoginRespData['fabao']) =>
  ({
    lv: 1,
    fabao,
    data: { artifact: [], formation: [], fashion: { id: 0, l: [] } },
  }) as unknown as LoginRespData;
const slots = (first: { slv: number; item?: NetItem }) => [first, ...[1, 2, 3, 4, 5].map(() => ({ slv: 0 }))];
const inBag = (id: number) => bag.getItem(id) as FabaoInfo;

beforeEach(() => {
  bag.init(0, 0, { jade: 0, gcb: 0, rp: 0 }, [piece(100_002, SWORD, 2), piece(100_003, RING, 1)]);
  king.init(reply(slots({ slv: 0, item: piece(100_001, SWORD, 1, 3) })), true);
  model.takeRequests();
  model.takePanels();
});

test('a piece is put on in the place of another', () => {
  const [sword, ring] = [inBag(100_002), inBag(100_003)];
  const worn = king.fabaos[0].fabao;
  king.wearFabao(sword, worn);
  king.wearFabao(ring, null);
  king.wearFabao(worn!, null);
  expect(model.takeRequests()).toEqual([
    [Command.MoveItemReq, { id1: 100_002, t1: 1, p1: 0, id2: 100_001, t2: 3, p2: 0 }],
    [Command.MoveItemReq, { id1: 100_003, t1: 1, p1: 0, id2: 0, t2: 3, p2: 0 }],
  ]);

  let changes = 0;
  king.fabaos[0].on(InfoEvent.Changed, () => changes++, model);
  model.tell(Command.ItemChangeResp, { ml: [piece(100_002, SWORD, 2, 3), piece(100_001, SWORD, 1)] });
  expect([king.fabaos[0].fabao === sword, inBag(100_002), inBag(100_001).atk, changes]).toEqual([
    true,
    null,
    1,
    1,
  ]);
  king.fabaos[0].targetOff(model);
});

test('what refining brings reaches the worn piece', () => {
  const worn = king.fabaos[0].fabao!;
  const heard: string[] = [];
  for (const event of [InfoEvent.ItemEntryLocked, InfoEvent.ItemExtChanged]) {
    worn.on(event, () => heard.push(event), model);
  }
  expect(worn.refinePrice).toEqual([[ORE, 10]]);
  model.tell(Command.ItemChangeResp, { ml: [piece(100_001, SWORD, 2, 3, { lockId: [1, 2] })] });
  expect(heard).toEqual([InfoEvent.ItemEntryLocked, InfoEvent.ItemExtChanged]);
  expect([worn.atk, worn.refinePrice]).toEqual([2, [[ORE, 90]]]);
  expect(inBag(100_003).refinePrice).toEqual([]);
  model.tell(Command.FaBaoRefineReplaceResp, {});
  expect(model.takePanels()).toEqual([['UpgradeSucceed', UpgradeType.REFINE]]);
});

test.each<[what: string, sid: number, lv: number, isBetter: boolean]>([
  ['a stronger one', SWORD, 3, true],
  ['an equal one', SWORD, 2, false],
  ['any for an empty place', RING, 1, true],
])('better equipment in the bag: %s', (_, sid, lv, isBetter) => {
  king.init(reply(slots({ slv: 0, item: piece(100_001, SWORD, 2, 3) })), true);
  bag.init(0, 0, { jade: 0, gcb: 0, rp: 0 }, [piece(100_002, sid, lv)]);
  expect(king.fbRedDotState).toBe(isBetter);
});

test('places are intensified up to their last level', () => {
  bag.init(0, 0, { jade: 0, gcb: 0, rp: 0 }, [{ id: 100_009, sid: ORE, c: 50, t: 1 }]);
  expect([king.fbsRedDotState, king.fabaos[0].isMaxLevel]).toEqual([true, false]);
  for (const idx of [0, 1, 2, 3, 4, 5]) model.tell(Command.FaBaoSlotUpResp, { idx, slv: 1 });
  expect([king.fbsRedDotState, king.fabaos[0].isMaxLevel]).toEqual([false, true]);
  model.tell(Command.FaBaoSlotUpResp, { idx: 0, slv: 2 });
  expect(king.fabaos[0].level).toBe(1);
});

test('a new login keeps the places, and the pieces that are still worn', () => {
  const [slot] = king.fabaos;
  const worn = slot.fabao;
  king.init(reply(slots({ slv: 1, item: piece(100_001, SWORD, 3, 3) })), false);
  expect([king.fabaos[0] === slot, slot.fabao === worn, slot.level, worn?.atk]).toEqual([true, true, 1, 3]);
  king.init(reply(slots({ slv: 0 })), false);
  expect(slot.fabao).toBeNull();
});

test('entries serve the units that they are meant for', () => {
  const unit = (type: ActorType, info: object = {}) => ({ type, info, attr: new Attr() }) as BattleUnit;
  const tower = unit(ActorType.Card, CardBattleInfo.create(BattleCfg.ins.getData(1)!));
  const pet = unit(ActorType.Pet, PetBattleInfo.create(PetCfg.ins.getData(301_1)));
  const entries = new EntryInfo(1);
  const ext = { rfId1: [1, 2, 3, 4, 5], rfId2: [6, 8, 8, 9, 10, 404] };
  entries.buildEntry(
    [
      FabaoSlotInfo.create(0, { slv: 1, item: piece(1, SWORD, 1, 3, ext) }),
      // Nothing is worn here, so that the place itself gives nothing either.
      FabaoSlotInfo.create(1, { slv: 1 }),
    ],
    [],
    [],
    [],
  );
  // 2 counts for all cards and again for the job, 4 for the size, 7 comes from the place.
  expect(entries.getAttr(tower)).toEqual(Object.assign(new Attr(), { atk: 2 + 2 + 4 + 7 }));
  expect(entries.getAttr(pet)).toEqual(Object.assign(new Attr(), { hpMax: 5 }));
  expect(entries.getAttr(unit(ActorType.Hero)).atk).toBe(1);
  expect(entries.getAttr(unit(ActorType.Monster))).toEqual(new Attr());
  expect([entries.getSkillIds(tower), entries.getBuffIds(unit(ActorType.Hero))]).toEqual([[800], [1000]]);
});

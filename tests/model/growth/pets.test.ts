import { beforeEach, expect, test } from 'vitest';
import { Command } from '#core/Net/Command';
import { ItemId } from '#game/Config/Ids/ItemId';
import { BagMrg } from '#game/Manager/BagMrg';
import { MrgEvent } from '#game/Manager/Event/MrgEvent';
import { PetMrg } from '#game/Manager/PetMrg';
import { UpgradeType } from '#game/Module/Coms/Growth/UpgradeType';
import { TestModel } from '#kit/model';

/** Three levels a stage, two stages, and a third that follows the last level. */
const LEVELS = [0, 1, 2, 3, 4, 5, 6];
const stageOf = (level: number) => Math.max(Math.ceil(level / 3) - 1, 0);

const model = new TestModel({
  item: [{ id: ItemId.Gold }],
  pet: [303, 301, 302].flatMap(petId =>
    LEVELS.map(level => ({
      id: petId * 100 + level,
      petId,
      level,
      stageLimit: stageOf(level),
      costChip: [[ItemId.Gold, 10]],
    })),
  ),
  petStage: [301, 302, 303].flatMap(petId =>
    [1, 2].map(stage => ({
      id: petId * 10 + stage,
      petId,
      stage,
      levelLimit: stage * 3,
      costChip: [[ItemId.Gold, 50]],
    })),
  ),
});

const pets = PetMrg.ins;
const pet = (id: number) => pets.getPet(id)!;
const state = (pid: number, lv: number, stage = 0, slot = 0) => ({ pid, lv, stage, slot });

beforeEach(() => {
  BagMrg.ins.init(0, 0, { jade: 0, gcb: 0, rp: 0 }, []);
  pets.init([state(301, 1, 0, 2), state(302, 1, 0, 1), state(303, 0)]);
  model.takeRequests();
  model.takePanels();
});

test.each<[what: string, up: number, down: number, sent: object | null]>([
  ['a third one', 303, 0, null],
  ['a swap with one that is not owned; the server refuses that', 303, 301, { upId: 303, downId: 301 }],
  ['home', 0, 302, { upId: 0, downId: 302 }],
  ['home from home', 0, 303, null],
])('two fight at a time: %s', (_, up, down, sent) => {
  expect(pets.execute(pets.getPet(up), pets.getPet(down))).toBe(sent !== null);
  expect(model.takeRequests()).toEqual(sent ? [[Command.PetBattleReq, sent]] : []);
});

test.each<
  [lv: number, stage: number, gold: number, step: UpgradeType, dots: [level: boolean, stage: boolean]]
>([
  [0, 0, 10, UpgradeType.ACTIVE, [true, false]],
  [2, 0, 9, UpgradeType.LEVEL, [false, false]],
  [2, 0, 10, UpgradeType.LEVEL, [true, false]],
  [3, 0, 49, UpgradeType.STAGE, [false, false]],
  [3, 0, 50, UpgradeType.STAGE, [false, true]],
  [3, 1, 10, UpgradeType.LEVEL, [true, false]],
  [6, 1, 50, UpgradeType.STAGE, [false, true]],
])('at level %i and stage %i with %i gold', (lv, stage, gold, step, dots) => {
  pets.init([state(303, lv, stage)]);
  BagMrg.ins.init(gold, 0, { jade: 0, gcb: 0, rp: 0 }, []);
  const info = pet(303);
  expect(info.getUpgradeType()).toBe(step);
  expect([info.checkLevelRedDot(), info.checkStageRedDot()]).toEqual(dots);
});

test('a grown-up pet asks for nothing more', () => {
  pets.init([state(303, 6, 1), state(301, 6, 2)]);
  for (const id of [303, 301]) {
    pets.upgradeLevelCmd(pet(id));
    pets.upgradeStageCmd(pet(id));
  }
  expect(model.takeRequests()).toEqual([[Command.PetStageReq, { pid: 303 }]]);
  expect([pet(303).isMax, pet(301).isMax]).toEqual([false, true]);
});

test('changes come as the server pushes them', () => {
  const lists: number[][] = [];
  pets.on(MrgEvent.PetStateChange, () => lists.push(pets.battles.map(({ petId }) => petId)), model);
  model.tell(Command.PetChangeResp, { list: [state(301, 1, 0, 1), state(302, 1, 0, 2)] });
  expect(lists.splice(0)).toEqual([
    [301, 302],
    [301, 302],
  ]);
  expect(model.takePanels()).toEqual([]);

  model.tell(Command.PetChangeResp, { list: [state(303, 1), state(301, 4, 1, 1), state(999, 1)] });
  expect(model.takePanels().map(([, type]) => type)).toEqual([
    UpgradeType.ACTIVE,
    UpgradeType.LEVEL,
    UpgradeType.STAGE,
  ]);
  expect([pet(301).level, pet(301).stage?.stage, pet(303).isActive]).toEqual([4, 1, true]);
  expect([pets.getBattlePetBySlot(2)?.petId, pets.pets.map(({ petId }) => petId)]).toEqual([
    302,
    [301, 302, 303],
  ]);
  pets.targetOff(model);
});

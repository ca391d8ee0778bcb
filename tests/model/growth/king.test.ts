import { beforeEach, expect, test, vi } from 'vitest';
import { Command } from '#core/Net/Command';
import { GameSDK } from '#core/Sdks/GameSDK';
import { SdkReportType } from '#core/Sdks/SdkReportType';
import { FeatureId } from '#game/Config/Ids/FeatureId';
import { ItemId } from '#game/Config/Ids/ItemId';
import { ArtifactInfo } from '#game/Info/ArtifactInfo';
import { FormationInfo } from '#game/Info/FormationInfo';
import { ActionOpenMrg } from '#game/Manager/ActionOpenMrg';
import { BagMrg } from '#game/Manager/BagMrg';
import { MrgEvent } from '#game/Manager/Event/MrgEvent';
import { HeroMrg } from '#game/Manager/HeroMrg';
import { UpgradeType } from '#game/Module/Coms/Growth/UpgradeType';
import type { LoginRespData } from '#game/Protocol/Login';
import { TestModel } from '#kit/model';

const price = (count: number) => [[ItemId.Gold, count]];

/** Four levels, of which the third needs the first stage; a second one follows the last level. */
const levels = (key: string, id: number) =>
  [0, 0, 0, 1, 1].map((stageLimit, level) => ({
    id: id * 10 + level,
    [key]: id,
    level,
    stageLimit,
    costChip: price(20),
  }));
const stages = (key: string, id: number) =>
  [1, 2].map(stage => ({ id: id * 10 + stage, [key]: id, stage, costChip: price(500) }));

const model = new TestModel({
  item: [{ id: ItemId.Gold, name: '金币' }],
  hero: [{ id: 1, costChip: price(100) }, { id: 2, costChip: price(200) }, { id: 3 }],
  artifact: levels('artifactId', 7),
  artifactStage: stages('artifactId', 7),
  formation: levels('formationId', 8),
  formationStage: stages('formationId', 8),
  fashion: [101, 102].flatMap(fashionId =>
    [0, 1, 2].map(level => ({ id: fashionId * 10 + level, fashionId, level, costChip: price(1000) })),
  ),
  constant: [{ id: 18, values: [0] }],
  chapter: [{ id: 1, type: 1 }],
  actionOpen: [FeatureId.Weapons, FeatureId.Equipment].map(id => ({ id, openLevel: 0 })),
});

const king = HeroMrg.ins;

const reply = {
  lv: 1,
  fabao: [],
  data: {
    artifact: [{ aid: 7, lv: 0, stage: 0 }],
    formation: [{ fid: 8, lv: 1, stage: 0 }],
    fashion: { id: 101, l: [{ id: 101, lv: 1 }] },
  },
} as unknown as LoginRespData;

function give(money: number): void {
  BagMrg.ins.init(money, 0, { jade: 0, gcb: 0, rp: 0 }, []);
}

beforeEach(() => {
  give(0);
  king.init(reply, true);
  model.takeRequests();
  model.takePanels();
});

const steps = () => model.takePanels().map(([, type]) => type);

test('the king is raised while there are levels, and the player is told what is missing', () => {
  const reports = vi.spyOn(GameSDK, 'report').mockImplementation(() => {});
  king.upgrade();
  expect([model.takeRequests(), model.takeTexts()]).toEqual([[], ['金币 数量不足']]);
  give(100);
  king.upgrade();
  expect(model.takeRequests()).toEqual([[Command.LevelUpgradeReq, {}]]);
  expect(reports).toHaveBeenCalledWith(SdkReportType.Upgrade);

  model.tell(Command.LevelUpgradeResp, { lv: 3 });
  king.upgrade();
  expect([king.level.id, steps(), model.takeRequests(), model.takeTexts()]).toEqual([
    3,
    [UpgradeType.LEVEL],
    [],
    [],
  ]);
  // If the server has newer tables, the last known level stays.
  model.tell(Command.LevelUpgradeResp, { lv: 4 });
  expect(king.level.id).toBe(3);
});

test.each<[lv: number, stage: number, step: UpgradeType, price: number | undefined]>([
  [0, 0, UpgradeType.ACTIVE, 20],
  [1, 0, UpgradeType.LEVEL, 20],
  [2, 0, UpgradeType.STAGE, 500],
  [2, 1, UpgradeType.LEVEL, 20],
  [3, 1, UpgradeType.LEVEL, 20],
  [4, 1, UpgradeType.STAGE, 500],
  [4, 2, UpgradeType.STAGE, undefined],
])('a treasure at level %i and stage %i', (lv, stage, step, count) => {
  for (const info of [ArtifactInfo.create(7, lv, stage), FormationInfo.create(8, lv, stage)]) {
    expect(info.getUpgradeType()).toBe(step);
    expect([info.price?.[0][1], info.isMax]).toEqual([count, count === undefined]);
  }
});

test('weapons and charts take the step that is due', () => {
  const [weapon] = king.artifact;
  const [chart] = king.formation;
  king.artifactUpgrade(weapon);
  model.tell(Command.ArtifactUpgradeResp, { aid: 7, lv: 1 });
  model.tell(Command.FormationUpgradeResp, { fid: 8, lv: 2 });
  king.formationUpgrade(chart);
  model.tell(Command.FormationStageResp, { fid: 8, stage: 1 });
  king.formationUpgrade(chart);
  model.tell(Command.ArtifactUpgradeResp, { aid: 99, lv: 1 });
  expect(model.takeRequests()).toEqual([
    [Command.ArtifactUpgradeReq, { aid: 7 }],
    [Command.FormationStageReq, { fid: 8 }],
    [Command.FormationUpgradeReq, { fid: 8 }],
  ]);
  expect([weapon.level.level, chart.stage?.stage]).toEqual([1, 1]);
  expect(steps()).toEqual([UpgradeType.ACTIVE, UpgradeType.LEVEL, UpgradeType.STAGE]);
});

test('skins are owned, raised and worn', () => {
  const worn: unknown[] = [];
  king.on(MrgEvent.HeroSkinChange, skin => worn.push(skin!.fashionId), model);
  model.tell(Command.FashionUpgradeResp, { id: 102, lv: 1 });
  model.tell(Command.FashionUpgradeResp, { id: 102, lv: 2 });
  expect([steps(), king.isActiveSkin(102)]).toEqual([[UpgradeType.ACTIVE, UpgradeType.STAR], true]);
  for (const id of [102, 102, 999]) model.tell(Command.FashionDressResp, { id });
  expect([worn, king.skin?.fashionId]).toEqual([[102, 102], 102]);
  king.targetOff(model);
});

test.each<[what: string, money: number, dots: string, tab: boolean]>([
  ['nothing to pay with', 0, '', false],
  // Charts stay with their own button, but whoever can pay for one can pay for the weapon as well.
  ['enough for a weapon', 20, 'weapon chart', true],
  ['enough for a skin', 1000, 'weapon chart skin', true],
])('red dots: %s', (_, money, dots, tab) => {
  give(money);
  const names = [king.aRedDotState && 'weapon', king.fRedDotState && 'chart', king.skRedDotState && 'skin'];
  expect(names.filter(Boolean).join(' ')).toBe(dots);
  let isOn = !tab;
  king.setBind({ setReddot: on => (isOn = on) });
  expect(isOn).toBe(tab);
});

test('a chart alone does not light the tab', () => {
  king.init({ ...reply, data: { ...reply.data, artifact: [] } }, true);
  give(20);
  let isOn = true;
  king.setBind({ setReddot: on => (isOn = on) });
  expect([king.fRedDotState, isOn]).toEqual([true, false]);
});

test('no dot leads to weapons that are still closed', () => {
  const isOpen = vi.spyOn(ActionOpenMrg.ins, 'isOpen').mockReturnValue(false);
  give(20);
  let isOn = true;
  king.setBind({ setReddot: on => (isOn = on) });
  isOpen.mockRestore();
  expect([king.aRedDotState, isOn]).toEqual([true, false]);
});

test('after a lost connection screens hold the right records, and each reply counts once', () => {
  const [weapon, skin] = [king.artifact[0], king.skin];
  king.init({ ...reply, data: { ...reply.data, artifact: [{ aid: 7, lv: 4, stage: 2 }] } }, false);
  expect([king.artifact[0] === weapon, king.skin === skin, weapon.isMax]).toEqual([true, true, true]);
  expect(king.fabaoRefineAlert).toBe(false);
  model.tell(Command.LevelUpgradeResp, { lv: 2 });
  expect(steps()).toEqual([UpgradeType.LEVEL]);
});

import { beforeAll, expect, test } from 'vitest';
import { LangCfg } from '#core/Config/LangCfg';
import { LANGUAGES } from '#core/Config/languages';
import { UIMrg } from '#core/Manager/UIMrg';
import { RuleVo } from '#core/Module/Tips/RuleVo';
import { engine } from '#engine/Engine';
import '#game/modules';
import { CardActor } from '#game/Actor/CardActor';
import { ActionOpenCfg } from '#game/Config/ActionOpenCfg';
import { BattleCfg } from '#game/Config/BattleCfg';
import { CardCfg } from '#game/Config/CardCfg';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ChapterType } from '#game/Config/Ids/ChapterType';
import { ItemType } from '#game/Config/Ids/ItemType';
import { ItemCfg } from '#game/Config/ItemCfg';
import { MonsterCfg } from '#game/Config/MonsterCfg';
import { CardBattleInfo } from '#game/Info/CardBattleInfo';
import { BagMrg } from '#game/Manager/BagMrg';
import { CardMrg } from '#game/Manager/CardMrg';
import { PetMrg } from '#game/Manager/PetMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { StoreMrg } from '#game/Manager/StoreMrg';
import { CardInfoVo } from '#game/Module/Card/Vo/CardInfoVo';
import { ChapterDescribeVo, DescribeType } from '#game/Module/Chapter/Vo/ChapterDescribeVo';
import { PetInfoVo } from '#game/Module/Pet/Vo/PetInfoVo';
import { textFaults } from '#kit/reading/textFaults';
import type { Sample } from '#kit/samples';
import { clearScreen, showSample } from '#kit/showSample';
import { TestWorld } from '#kit/world';

let world: TestWorld;
beforeAll(async () => {
  world = await TestWorld.open();
  const pieces = ItemCfg.ins.list.filter(({ type }) => type === ItemType.Fabao);
  await showSample('ItemPanel', world, {
    orders: ['pets 10 1', ...pieces.map(({ id }) => `additem ${id} 1`)],
  });
  return () => world.close();
});

/** Samples only show one row, but another one may have the longest name. */
test.each<[panel: string, data: () => readonly unknown[]]>([
  ['CardInfoPanel', () => CardMrg.ins.items.map(card => new CardInfoVo(card, CardMrg.ins.items))],
  ['SkillDetailsPanel', () => CardMrg.ins.items],
  ['BattleAttrPanel', towers],
  ['PetInfoPanel', () => PetMrg.ins.pets.map(pet => new PetInfoVo(pet, PetMrg.ins.pets))],
  ['FabaoInfoPanel', () => BagMrg.ins.getItemsByType(ItemType.Fabao)],
  ['ItemPanel', () => ItemCfg.ins.list.map(({ id }) => id)],
  ['BuyItemPanel', () => [1, 2, 3].flatMap(type => StoreMrg.ins.getFuncShopDatas(type) ?? [])],
  ['ChapterDescribePanel', chapters],
  [
    'DungeonInfoPanel',
    () => [...ChapterCfg.ins.dungeons.keys()].map(type => ChapterCfg.ins.getDungeon(type)),
  ],
  ['MonsterDescribePanel', () => MonsterCfg.ins.list],
  ['RuleTips', rules],
])('%s has room for the words of every row, in every language', async (panel, data) => {
  const rows = () => data().map(row => ({ orders: [], data: () => row }));
  expect(await faultsOf(panel, rows)).toEqual([]);
});

/** What lies further down in a list is seen in a high window only. */
test.each([
  'ArenaShopPanel',
  'GangShopPanel',
  'RecruitShopPanel',
  'StorePanel',
  'StorePanel:packs',
  'TaskPanel',
  'TaskPanel:week',
  'SevenDayGoalPanel',
  'WelfarePanel',
  'WelfarePanel:week',
])('%s has room for the words of a long list', async name => {
  engine.stage.fit(720, 2600);
  expect(await faultsOf(name, () => [{}])).toEqual([]);
});

test('the small cards of the line-up have room for the names of all heroes', async () => {
  const { items, slots } = CardMrg.ins;
  const lineUp = (first: number) => () =>
    slots.forEach((slot, index) => {
      slot.card = items[first + index] ?? null;
    });
  const looks = items.flatMap((_, index) => (index % slots.length === 0 ? [{ data: lineUp(index) }] : []));
  expect(await faultsOf('CardPanel', () => looks)).toEqual([]);
});

async function faultsOf(panel: string, looks: () => readonly Sample[]): Promise<string[]> {
  const faults: string[] = [];
  for (const language of LANGUAGES) {
    LangCfg.setLang(language);
    for (const look of looks()) {
      await showSample(panel, world, look);
      world.game.run(0.4);
      faults.push(...textFaults(UIMrg.root));
      clearScreen();
    }
  }
  return faults;
}

function towers(): CardActor[] {
  const tops = CardCfg.ins.getCardIds().map(id => BattleCfg.ins.getDataByLevel(id, 6)!);
  return tops.map(row => CardActor.create(PlayerMrg.ins.rid, CardBattleInfo.create(row)));
}

function chapters(): ChapterDescribeVo[] {
  const main = ChapterCfg.ins.list.filter(({ type }) => type === ChapterType.Main);
  return main.map(chapter => new ChapterDescribeVo(chapter, DescribeType.Chapter));
}

function rules(): RuleVo[] {
  const told = ActionOpenCfg.ins.list.filter(({ langDescId }) => langDescId);
  return told.map(({ id }) => RuleVo.set(null, '', ActionOpenCfg.ins.getDesc(id)));
}

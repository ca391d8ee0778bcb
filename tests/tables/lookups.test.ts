import { beforeAll, expect, test } from 'vitest';
import { ConfigData } from '#core/Config/ConfigData';
import { device } from '#engine/Device/Device';
import { ActivityCfg } from '#game/Config/ActivityCfg';
import { ArenaCfg } from '#game/Config/ArenaCfg';
import { ArenaRobotPathCfg } from '#game/Config/ArenaRobotPathCfg';
import { ArtifactCfg } from '#game/Config/ArtifactCfg';
import { AttrCfg } from '#game/Config/AttrCfg';
import { BattleCfg } from '#game/Config/BattleCfg';
import { CardCfg } from '#game/Config/CardCfg';
import { CardDescCfg } from '#game/Config/CardDescCfg';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ChapterRoundCfg } from '#game/Config/ChapterRoundCfg';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { FashionCfg } from '#game/Config/FashionCfg';
import { GangIconCfg } from '#game/Config/GangIconCfg';
import { GuideCfg } from '#game/Config/GuideCfg';
import { ItemCfg } from '#game/Config/ItemCfg';
import { JobAdditionCfg } from '#game/Config/JobAdditionCfg';
import { JobCfg } from '#game/Config/JobCfg';
import { LotteryCfg } from '#game/Config/LotteryCfg';
import { MailCfg } from '#game/Config/MailCfg';
import { PayCfg } from '#game/Config/PayCfg';
import { PayLimitPackCfg } from '#game/Config/PayLimitPackCfg';
import { PayTokenCfg } from '#game/Config/PayTokenCfg';
import { PetCfg } from '#game/Config/PetCfg';
import { PetStageCfg } from '#game/Config/PetStageCfg';
import { QianghuaCfg } from '#game/Config/QianghuaCfg';
import { RefineCfg } from '#game/Config/RefineCfg';
import { StrongerCfg } from '#game/Config/StrongerCfg';
import { TaskActiveCfg } from '#game/Config/TaskActiveCfg';
import { packArchives } from '../../tools/tables/pack';
import { readTables } from '../../tools/tables/readTables';

/** Rows with nothing but what the lookups tell apart. */
const tables = () => ({
  card: [
    { id: 1, cardId: 101, type: 2, level: 0, sort: 5 },
    { id: 2, cardId: 101, type: 2, level: 1 },
    { id: 3, cardId: 102, type: 2, level: 0, sort: 5 },
    { id: 4, cardId: 100, type: 1, level: 0, sort: 1 },
    { id: 5, cardId: 103, type: 2, level: 0, sort: 2 },
  ],
  cardDesc: [
    { id: 1, cardId: 101 },
    { id: 2, cardId: 102 },
    { id: 3, cardId: 101 },
  ],
  chapter: [
    { id: 1, type: 1 },
    { id: 2, type: 1 },
    { id: 900, type: 9 },
    { id: 200, type: 2 },
    { id: 401, type: 4 },
    { id: 402, type: 4 },
    { id: 201, type: 2 },
  ],
  chapterRound: [
    { id: 1, chapterId: 1, round: 1, monsters: [[3, 5], [3]], sideMonsters: [[8]] },
    { id: 2, chapterId: 1, round: 2, monsters: [[5]], bossId: 9 },
    { id: 3, chapterId: 2, round: 1, monsters: [[4]] },
  ],
  monster: [{ id: 3 }, { id: 5 }],
  battle: [
    { id: 1, cardId: 102, type: 1, level: 1 },
    { id: 2, cardId: 102, type: 1, level: 2 },
    { id: 3, cardId: 100, type: 2, level: 1 },
  ],
  attr: [
    { id: 1, attr: 'atk', show: 1 },
    { id: 2, attr: 'cd', show: 0 },
    { id: 3, attr: 'atk', show: 1 },
  ],
  job: [
    { id: 1, jobAtkType: 1, jobDefType: 2 },
    { id: 2, jobAtkType: 1, jobDefType: 2 },
  ],
  jobAddition: [
    { id: 1, amount: 2 },
    { id: 2, amount: 4 },
  ],
  artifact: [
    { id: 1, artifactId: 7, level: 0 },
    { id: 2, artifactId: 7, level: 1 },
  ],
  fashion: [
    { id: 1, fashionId: 102, level: 0, icon: 'Frost' },
    { id: 2, fashionId: 101, level: 0, icon: 'King' },
    { id: 3, fashionId: 101, level: 1, icon: 'King' },
  ],
  pet: [
    { id: 1, petId: 1, level: 0 },
    { id: 2, petId: 1, level: 1 },
    { id: 3, petId: 2, level: 0 },
  ],
  petStage: [
    { id: 1, petId: 1, stage: 1 },
    { id: 2, petId: 1, stage: 2 },
  ],
  item: [
    { id: 1, type: 0, kind: 3, icon: 'gold' },
    { id: 50, type: 4, kind: 3 },
    { id: 51, type: 4, kind: 1 },
    { id: 52, type: 4, kind: 3 },
  ],
  qianghua: [
    { id: 1, type: 2, kind: 1, level: 3 },
    { id: 2, type: 1, kind: 1, level: 3, stage: 1 },
    { id: 3, type: 1, kind: 1, level: 4, stage: 1 },
  ],
  refine: [
    { id: 1, fabaoId: 50, levels: [1, 10], maxCount: 3 },
    { id: 2, fabaoId: 50, levels: [11, 20], maxCount: 5 },
  ],
  constant: [
    { id: 18, values: [0, 3, 8] },
    { id: 24, values: [5, 200, 150] },
  ],
  actionOpen: [
    { id: 1, openLevel: 5 },
    { id: 2, openLevel: 2 },
    { id: 3, openLevel: 5 },
  ],
  stronger: [
    { id: 1, actionId: 1 },
    { id: 2, actionId: 3 },
    { id: 3, actionId: 2 },
  ],
  lottery: [
    { id: 1, lotteryType: 1, type: 2 },
    { id: 2, lotteryType: 1, type: 1, level: 1 },
    { id: 3, lotteryType: 2, type: 1, level: 1 },
  ],
  pay: [
    { id: 1, payId: 10, channel: '', type: 1 },
    { id: 2, payId: 11, channel: '', type: 1 },
    { id: 3, payId: 10, channel: 'lm', type: 1 },
    { id: 4, payId: 11, channel: '', type: 1 },
  ],
  payLimitPack: [
    { id: 1, quality: 3 },
    { id: 2, quality: 5 },
    { id: 3, quality: 4 },
    { id: 4, quality: 5 },
  ],
  payToken: [
    { id: 1, group: 1, level: 1 },
    { id: 2, group: 2, level: 1 },
    { id: 3, group: 2, level: 2 },
  ],
  taskActive: [
    { id: 1, type: 1, active: 100 },
    { id: 2, type: 1, active: 40 },
  ],
  activity: [
    { id: 35, type: 3 },
    { id: 31, type: 3 },
  ],
  arena: [
    { id: 1, grade: 1, stage: 1, ap: 100 },
    { id: 2, grade: 3, stage: 2, ap: 400 },
    { id: 3, grade: 2, stage: 2, ap: 200 },
    { id: 4, grade: 2, stage: 2, ap: 200 },
  ],
  arenaRobotPath: [{ id: 1 }, { id: 2 }, { id: 3 }],
  gangIcon: [{ id: 1, icon: 'lion' }],
  mail: [
    { id: 1, mailId: 8, language: 1 },
    { id: 2, mailId: 8, language: 2 },
  ],
  guide: [
    { id: 1, step: 1 },
    { id: 2, step: 1 },
    { id: 1, step: 2 },
  ],
});

beforeAll(() => {
  const source = readTables('', [{ file: 'test', tables }]);
  expect(source.faults).toEqual([]);
  ConfigData.init(packArchives(source).data);
});

/** Rows, told by their ids. */
function short(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(short);
  return value && typeof value === 'object' && 'id' in value ? value.id : value;
}

test.each<[what: string, look: () => unknown, found: unknown]>([
  ['the roster by sort, then by file', () => CardCfg.ins.cards, [5, 1, 3]],
  ['the cards of the roster', () => CardCfg.ins.getCardIds(), [103, 101, 102]],
  ['a card, without a level at its first', () => CardCfg.ins.getDataByLevel(101), 2],
  ['a card beyond its last level', () => CardCfg.ins.getDataByLevel(101, 2), null],
  ['the texts of a card', () => CardDescCfg.ins.getDatasByCardId(101), [1, 3]],
  ['the texts of a card without any', () => CardDescCfg.ins.getDatasByCardId(103), []],

  ['the dungeons by kind', () => [...ChapterCfg.ins.dungeons.keys()], [4, 9]],
  ['the dungeons of a kind', () => ChapterCfg.ins.getDungeon(4), [401, 402]],
  ['the main story as a dungeon', () => ChapterCfg.ins.getDungeon(1), null],
  ['the chapters for two', () => ChapterCfg.ins.teams, [200, 201]],
  ['the chapter after the last', () => ChapterCfg.ins.getNextChapter(ChapterCfg.ins.getData(2)!), null],
  ['the chapter before', () => ChapterCfg.ins.getLastChapter(ChapterCfg.ins.getData(2)!), 1],
  ['the waves of a chapter', () => ChapterRoundCfg.ins.getDataByChapter(1), [1, 2]],
  ['the waves of no chapter', () => ChapterRoundCfg.ins.getDataByChapter(7), []],
  ['a wave', () => ChapterRoundCfg.ins.getDataByRound(1, 2), 2],
  ['the monsters of a chapter', () => ChapterRoundCfg.ins.getMonsterDataListByChapter(1), [null, 5, 3]],

  ['a piece at its last level', () => BattleCfg.ins.isMaxLevel(102, 2), true],
  ['a piece below it', () => BattleCfg.ins.isMaxLevel(102, 1), false],
  ['the pieces of a type', () => BattleCfg.ins.getListByType(1), [1, 2]],
  ['a shown attribute, the last of two', () => AttrCfg.ins.getShowAttrData('atk'), 3],
  ['a hidden attribute', () => AttrCfg.ins.getShowAttrData('cd'), null],
  ['a pair of jobs, the last of two', () => JobCfg.ins.getJobData(1, 2), 2],
  ['a pair of jobs the other way round', () => JobCfg.ins.getJobData(2, 1), null],
  ['the bonus for a count without one', () => JobAdditionCfg.ins.getDataByAmount(3), null],

  ['a weapon, without a level not yet owned', () => ArtifactCfg.ins.getDataByLevel(7), 1],
  ['the skins by first appearance', () => [...FashionCfg.ins.skins.keys()], [102, 101]],
  ['the highest level of a skin', () => FashionCfg.ins.getMaxLevel(101), 1],
  ['the highest level of no skin', () => FashionCfg.ins.getMaxLevel(9), 0],
  ['the model of a king without a skin', () => FashionCfg.ins.getShowModel(0), 'King'],
  ['the model of an unknown skin', () => FashionCfg.ins.getShowModel(9), ''],
  ['the pets that have a first level', () => PetCfg.ins.pets, [2]],
  ['a stage of a pet', () => PetStageCfg.ins.getDataByStage(1), 1],

  ['the first equipment of each slot', () => [...ItemCfg.ins.fabaoKinds.values()], [50, 51]],
  ['the picture of an item', () => ItemCfg.ins.getIconById(1), 'Atlas/Item/gold'],
  ['the picture of no item', () => ItemCfg.ins.getIconById(2), ''],
  ['a slot at a level', () => QianghuaCfg.ins.getFabaoDataBySlotAndLevel(1, 3), 2],
  ['where a slot reaches a stage', () => QianghuaCfg.ins.getFabaoDataBySlotAndStage(1, 1), 2],
  ['refining at the end of a range', () => RefineCfg.ins.getDataByFabao(50, 10), 1],
  ['refining at the beginning of one', () => RefineCfg.ins.getDataByFabao(50, 11), 2],
  ['refining beyond all ranges', () => RefineCfg.ins.getDataByFabao(50, 21), null],
  ['the entries of a piece', () => RefineCfg.ins.getEntryMaxCount(50), 3],
  ['the entries of an unknown piece', () => RefineCfg.ins.getEntryMaxCount(1), 0],

  ['a constant, without a place the first', () => ConstantCfg.ins.getValue(24), 5],
  ['the battle speeds', () => [ConstantCfg.ins.getTimeScale(), ConstantCfg.ins.getMaxScale()], [1.5, 2]],
  ['open slots on the edge', () => ConstantCfg.ins.getCardOpenSlotCountByChapter(3), 1],
  ['open slots', () => ConstantCfg.ins.getCardOpenSlotCountByChapter(9), 3],
  ['hints as their features open', () => StrongerCfg.ins.getSortList(), [3, 1, 2]],

  ['the levels of a recruit', () => LotteryCfg.ins.getDatasByType(1), [2]],
  ['a recruit by video', () => LotteryCfg.ins.getAdsDataByType(1), 1],
  ['no recruit by video', () => LotteryCfg.ins.getAdsDataByType(2), null],
  ['a product of a channel', () => PayCfg.ins.getDataByPayId(10, 'lm'), 3],
  ['a product of all channels, the last of two', () => PayCfg.ins.getDataByPayId(11, 'lm'), 4],
  ['the products of a channel with its own', () => PayCfg.ins.getDatasByType('lm', 1), [3]],
  ['the products of a channel without', () => PayCfg.ins.getDatasByType('test', 1), [1, 2, 4]],
  ['the qualities of packs', () => PayLimitPackCfg.ins.qualitys, [5, 4, 3]],
  ['the highest level of all seasons', () => PayTokenCfg.ins.maxLevel, 2],
  ['a season that there is not', () => PayTokenCfg.ins.getDatasByGroup(3), null],

  ['the length of a task bar', () => TaskActiveCfg.ins.getMaxActiveByType(1), 100],
  ['the length of an empty one', () => TaskActiveCfg.ins.getMaxActiveByType(2), 0],
  ['the events of a kind', () => ActivityCfg.ins.getIdListByType(3), [35, 31]],
  ['where the first grade begins', () => ArenaCfg.ins.getUpgradeApByGrade(1), 0],
  ['where the third grade begins', () => ArenaCfg.ins.getUpgradeApByGrade(3), 200],
  [
    'the first grades of tiers',
    () => ArenaCfg.ins.list.filter(row => ArenaCfg.ins.isFirstGradeInStage(row)),
    [1, 3],
  ],
  ['the picture of no flag', () => GangIconCfg.ins.getIconById(2), ''],
  ['a letter, the first of two', () => MailCfg.ins.getMailById(8), 1],
  ['the steps of a guide', () => GuideCfg.ins.getGuide(1)?.map(row => row.step), [1, 2]],
  ['a guide that there is not', () => GuideCfg.ins.getGuide(3), null],
])('%s', (_what, look, found) => {
  expect(short(look())).toEqual(found);
});

test('a path is drawn, those at the ends half as often', () => {
  const random = device.nature.random;
  const drawn = [0.2, 0.3, 0.7, 0.8].map(chance => {
    device.nature.random = () => chance;
    return ArenaRobotPathCfg.ins.getRandom()?.id;
  });
  device.nature.random = random;
  expect(drawn).toEqual([1, 2, 2, 3]);
});

import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { GameSDK } from '#core/Sdks/GameSDK';
import { SdkType } from '#core/Sdks/SdkType';
import { Label } from '#engine/Widgets/Label';
import { BattleCfg } from '#game/Config/BattleCfg';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ChapterRoundCfg } from '#game/Config/ChapterRoundCfg';
import type { SoulCardData } from '#game/Config/Item/SoulCardData';
import { SoulCardCfg } from '#game/Config/SoulCardCfg';
import type { RandomBattle } from '#game/Info/RandomBattle';
import { AdMrg, AdType } from '#game/Manager/AdMrg';
import { CardMrg } from '#game/Manager/CardMrg';
import { ItemRefreshMrg } from '#game/Manager/ItemRefreshMrg';
import { PrivilegeMrg } from '#game/Manager/PrivilegeMrg';
import { SoulCardMrg } from '#game/Manager/SoulCardMrg';
import { SoulCardVo } from '#game/Module/Battle/Vo/SoulCardVo';
import { Builder } from '#kit/battle/builder';
import { openBattles } from '#kit/battle/openBattles';
import { tap } from '#kit/visit/tap';
import { TestWorld } from '#kit/world';

const LAND = 0;
const SUNFLOWER = 100;

let world: TestWorld;
let builder: Builder;

beforeAll(async () => {
  world = await TestWorld.open();
  openBattles();
  builder = await Builder.open(world, 1);
});

beforeEach(() => {
  vi.restoreAllMocks();
  AdMrg.ins.reset(ChapterCfg.ins.getData(1)!);
  ItemRefreshMrg.ins.reset();
  SoulCardMrg.ins.reset(ChapterCfg.ins.getData(1)!);
});

afterAll(() => world.close());

const wave = (chapter: number, round = 1) => ChapterRoundCfg.ins.getDataByRound(chapter, round)!;
const hasLand = (offers: RandomBattle[]) => offers.some(({ battleData }) => battleData!.type === LAND);

test('offers are of the deployed cards; now and then one is for a video', () => {
  const known = [...CardMrg.ins.getDeployedIds(), SUNFLOWER];
  const videos: number[] = [];
  for (let draw = 1; draw <= 60; draw++) {
    const offers = ItemRefreshMrg.ins.genRandomBattles(wave(1), false);
    expect(offers.length).toBe(3);
    for (const { battleData } of offers) expect(known).toContain(battleData!.cardId);
    if (offers.some(({ video }) => video)) videos.push(draw);
  }
  const gaps = videos.map((draw, index) => draw - (videos[index - 1] ?? 0));
  expect([...new Set(gaps)].sort()).toEqual([4, 5, 6]);

  AdMrg.ins.setData({ c1: 0, c2: 3, c3: 0, c4: 0 });
  const later = Array.from({ length: 10 }, () => ItemRefreshMrg.ins.genRandomBattles(wave(2))).flat();
  expect([later.some(({ video }) => video), hasLand(later)]).toEqual([false, true]);
  for (let draw = 0; draw < 10; draw++) {
    expect(hasLand(ItemRefreshMrg.ins.genVideoRandomBattles(wave(1)))).toBe(true);
  }
});

test('an offer for a video goes with a tower whose card is of level 3', () => {
  const [cell] = builder.free();
  const card = CardMrg.ins.getInfo(102)!;
  const { level } = card;
  card.setLevel(3);
  builder.build([102, 2], cell);
  const videos = Array.from({ length: 300 }, () => {
    AdMrg.ins.setData({ c1: 0, c2: 0, c3: 0, c4: 0 });
    return ItemRefreshMrg.ins.genRandomBattles(wave(1)).find(({ video }) => video)?.battleData ?? [];
  }).flat();
  const matching = videos.filter(row => row === BattleCfg.ins.getDataByLevel(102, 3));
  expect(matching.length / videos.length).toBeGreaterThan(0.55);
  cell.data = null;
  card.setLevel(level);
});

test('the joker brings land with the first offers of a chapter', () => {
  vi.spyOn(PrivilegeMrg.ins, 'isInitJoker').mockReturnValue(true);
  const counts = [wave(1), wave(2), wave(2), wave(2, 2)].map(round => {
    if (round !== wave(2)) ItemRefreshMrg.ins.reset();
    return ItemRefreshMrg.ins.genRandomBattles(round).length;
  });
  expect(counts).toEqual([3, 3, 3, 3]);
  ItemRefreshMrg.ins.reset();
  expect([2, 2].map(chapter => ItemRefreshMrg.ins.genRandomBattles(wave(chapter)).length)).toEqual([4, 3]);
});

test.each([
  ['a video is played', 1, SdkType.Def, false, 0, true, null],
  ['none are left', 1, SdkType.Def, true, 3, false, '次数已用完'],
  ['a co-op battle has no time for videos', 2001, SdkType.Def, false, 0, false, '未获得免广告卡特权'],
  ['nor has the arena', 6001, SdkType.Def, false, 0, false, '未获得免广告卡特权'],
  ['the phone app shows none', 1, SdkType.Lumaro, false, 0, false, '未获得免广告卡特权'],
  ['who has paid needs none', 2001, SdkType.Lumaro, true, 0, true, null],
])('videos of a battle: %s', (_what, chapter, sdk, isFree, used, isGranted, tip) => {
  vi.spyOn(GameSDK, 'sdkType', 'get').mockReturnValue(sdk);
  vi.spyOn(PrivilegeMrg.ins, 'isAdFree').mockReturnValue(isFree);
  const tips = vi.spyOn(GeneralTips, 'show').mockReturnValue();
  AdMrg.ins.reset(ChapterCfg.ins.getData(chapter)!);
  AdMrg.ins.setData({ c1: used, c2: 0, c3: 0, c4: 0 });
  const answer = vi.fn();
  expect(AdMrg.ins.showVideoAd(AdType.Fb_Money, answer, world)).toBe(isGranted);
  expect(answer.mock.calls).toEqual(isGranted ? [[true]] : []);
  expect(tips.mock.lastCall ?? [null]).toEqual([tip]);
});

test('soul cards are for those who fight, come three at a time, and only so often', () => {
  const mine = [...CardMrg.ins.getDeployedIds(), 0];
  const mrg = SoulCardMrg.ins;
  const counts = new Map<SoulCardData, number>();
  const king = builder.side.hero!;
  for (;;) {
    king.hp = 1;
    const offers = mrg.genRandCards();
    if (offers.length === 0) break;
    expect(new Set(offers).size).toBe(offers.length);
    for (const row of offers) counts.set(row, (counts.get(row) ?? 0) + 1);
    mrg.addSelfSoulCards(offers);
  }
  const eligible = SoulCardCfg.ins.list.filter(({ cardId }) => mine.includes(cardId));
  expect(new Map(eligible.map(row => [row, row.limit]))).toEqual(
    new Map(eligible.map(row => [row, counts.get(row) ?? 0])),
  );
  expect(counts.size).toBe(eligible.length);
  mrg.reset(ChapterCfg.ins.getData(1)!);
  king.hp = king.hpMax;
  const unhurt = Array.from({ length: 100 }, () => mrg.genRandCards());
  expect(new Set(unhurt.map(({ length }) => length))).toEqual(new Set([3]));
  expect(unhurt.flat().filter(({ script }) => script === 'incHpPer')).toEqual([]);
});

test('a picked card strengthens its hero at once, and a partner hears of it', () => {
  const row = SoulCardCfg.ins.list.find(({ cardId, script }) => cardId === 102 && script === 'crit')!;
  const [cell] = builder.free();
  builder.build([102, 1], cell);
  const { attr } = cell.tower!;
  const before = attr.crit;
  const send = vi.spyOn(GameClient.ins, 'send').mockReturnValue(1);
  SoulCardMrg.ins.addSelfSoulCards([row]);
  expect([attr.crit - before, send.mock.calls]).toEqual([row.param[0], []]);
  SoulCardMrg.ins.reset(ChapterCfg.ins.getData(2001)!);
  SoulCardMrg.ins.addSelfSoulCards([row, row]);
  expect(send.mock.calls).toEqual([[Command.SoulCardSelectReq, { ids: [row.id, row.id] }]]);
  cell.data = null;
});

test('the reward for a wave: one card, other cards for videos, or all of them', async () => {
  const picked = vi.fn();
  const show = async (cards = SoulCardMrg.ins.genRandCards()) => {
    UIMrg.show('SoulCardPanel', new SoulCardVo(cards, picked, world));
    await world.until(() => UIMrg.isShowPanel('SoulCardPanel'));
    world.game.run(1);
    return cards;
  };
  const node = (path: string) => UIMrg.getPanel('SoulCardPanel')!.getNode(path)!;
  const text = (path: string) => node(path).getComponent(Label)!.text;

  const cards = await show();
  tap(node('root/layout').children[1]);
  tap(node('root/layout'));
  expect([picked.mock.calls, UIMrg.isShowPanel('SoulCardPanel')]).toEqual([[[[cards[1]]]], false]);

  picked.mockClear();
  const tips = vi.spyOn(GeneralTips, 'show').mockReturnValue();
  await show();
  const left: string[] = [];
  for (let refresh = 0; refresh < 4; refresh++) {
    left.push(text('root/btnRefresh/time/txtTime'));
    tap(node('root/btnRefresh'));
    world.game.run(1);
  }
  expect([left, tips.mock.calls]).toEqual([['3次', '2次', '1次', '0次'], [['刷新次数已用完']]]);
  expect(text('root/btnGainAll/time/txtTime')).toBe('2次');
  tap(node('root/btnGainAll'));
  expect(picked.mock.calls.map(([all]) => all.length)).toEqual([3]);
  expect([AdMrg.ins.getRemainSoulTimes(), UIMrg.isShowPanel('SoulCardPanel')]).toEqual([1, false]);

  picked.mockClear();
  await show([]);
  expect(picked.mock.calls, 'with nothing to pick the battle goes on').toEqual([[[]]]);
});

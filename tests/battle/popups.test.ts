import { beforeEach, expect, test, vi } from 'vitest';
import { UIMrg } from '#core/Manager/UIMrg';
import { GameSDK } from '#core/Sdks/GameSDK';
import { Label } from '#engine/Widgets/Label';
import '#game/modules';
import { ActionOpenCfg } from '#game/Config/ActionOpenCfg';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { ChapterType } from '#game/Config/Ids/ChapterType';
import { Constant } from '#game/Config/Ids/Constant';
import { StrongerCfg } from '#game/Config/StrongerCfg';
import { AdMrg } from '#game/Manager/AdMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { BuyMoneyVo } from '#game/Module/Battle/Vo/BuyMoneyVo';
import { openScreen, tap } from '#kit/screen';
import { loadTables } from '../../server/tables';

loadTables('build/resources');
const { game } = openScreen();
AdMrg.ins.reset(ChapterCfg.ins.getData(1)!);

/** Answers the video that is being watched. */
let answer: (isWatched: boolean) => void = () => {};
vi.spyOn(GameSDK, 'showVideoAd').mockImplementation((callback, target) => {
  answer = isWatched => callback.call(target, isWatched);
});

beforeEach(() => UIMrg.closeAll());

test('sunlight comes for videos that were watched to their end, while the popup is open', () => {
  const won: number[] = [];
  const amount = ConstantCfg.ins.getValue(Constant.MoneyForVideo);
  const left = AdMrg.ins.getRemainMoneyTimes();
  UIMrg.show('BuyMoneyPanel', new BuyMoneyVo(ChapterType.Main, money => won.push(money)));
  game.run(0.5);
  const panel = UIMrg.getPanel('BuyMoneyPanel')!;
  const buy = () => tap(panel.getNode('root/btnBuy')!);
  buy();
  answer(false);
  expect(won).toEqual([]);
  buy();
  answer(true);
  expect(won).toEqual([amount]);
  expect(panel.getComponent(Label, 'root/time/txtTime')!.text).toBe(`${left - 1}次`);
  buy();
  UIMrg.close(panel);
  answer(true);
  expect([won, AdMrg.ins.getRemainMoneyTimes()]).toEqual([[amount], left - 1]);
});

test('a way to become stronger opens as soon as its feature does', () => {
  const rows = StrongerCfg.ins.getSortList();
  const opens = rows.map(row => ActionOpenCfg.ins.getOpenLevel(row.actionId));
  const openAt = (chapter: number) => {
    vi.spyOn(PlayerMrg.ins, 'chapter', 'get').mockReturnValue(ChapterCfg.ins.getData(chapter)!);
    UIMrg.show('StrongerPanel');
    game.run(0.5);
    const list = UIMrg.getPanel('StrongerPanel')!.getNode('root/scrollView/view/content')!;
    const states = list.children.map(row => row.find('go')!.active);
    UIMrg.close('StrongerPanel');
    return states;
  };
  for (const chapter of [1, 5, 12]) expect(openAt(chapter)).toEqual(opens.map(level => level < chapter));
});

import { expect, onTestFinished, test } from 'vitest';
import type { PanelName } from '#core/Manager/UIMrg';
import { GuideId } from '#game/Config/Ids/GuideId';
import { GameSite } from '#kit/browser/GameSite';
import { chineseWords } from '#kit/reading/chineseWords';

test('on an English device the game is English from its first screen through a battle into the shop', async () => {
  const site = await GameSite.open();
  onTestFinished(() => site.close());
  const visitor = await site.visit('me', await site.newDevice('en-GB'));
  const chinese: string[] = [];
  const read = async (panel: PanelName, path = '') => {
    await visitor.see(panel, path);
    chinese.push(...chineseWords(await visitor.read(panel, '')).map(words => `${panel}: ${words}`));
  };
  await read('NoticePanel');
  await visitor.press('NoticePanel');
  await read('LoginPanel');
  await visitor.press('LoginPanel', 'btnLogin');
  await read('ChapterPanel', 'bottom/btnBattle');
  await visitor.press('ChapterPanel', 'bottom/btnBattle');
  await visitor.followGuide(GuideId.FirstBattle);
  await read('BattlePanel');
  await visitor.playBattle();
  await visitor.see('BattleResultPanel', 'root/bottom/btnReceive');
  await read('BattleResultPanel');
  await visitor.press('BattleResultPanel', 'root/bottom/btnReceive');
  await visitor.skipGuides();
  await visitor.press('MainPanel', 'bottomCom/layout/btnStore');
  await read('StorePanel');
  expect(chinese).toEqual([]);
  expect(site.server.world.present[0].role.profile.name).toMatch(/^[\w ]+$/);
  expect(visitor.errors).toEqual([]);
});

import { expect, onTestFinished, test } from 'vitest';
import { GuideId } from '#game/Config/Ids/GuideId';
import { GameSite } from '#kit/browser/GameSite';
import { mainChapter } from '../../server/world/mainChapter';

/** Higher levels can only be reached by merging. */
const MOST_OFFERED = 3;

const NEW_SLOT = 'battles/layout/3';

test('a new player follows the hand through the first lessons, wins two chapters and goes on alone', async () => {
  const site = await GameSite.open();
  onTestFinished(() => site.close());
  const visitor = await site.visit('me');
  await visitor.logIn();
  await visitor.press('ChapterPanel', 'bottom/btnBattle');
  await visitor.until(() => site.server.world.present[0]?.role.progress.entered === 1, 'the battle');

  // A player who leaves in the middle of a lesson has to start it again.
  const { logins } = visitor;
  await visitor.page.reload();
  await visitor.until(() => visitor.logins > logins, 'the login');
  await visitor.press('LoginPanel', 'btnLogin');
  await visitor.followGuide(GuideId.FirstBattle);
  await visitor.press('BattlePanel', 'top/btnPause');
  await visitor.press('PausePanel', 'root/btnContinue');
  const levels = await visitor.playBattle();
  expect(Math.max(...levels)).toBeGreaterThan(MOST_OFFERED);

  const [{ role }] = site.server.world.present;
  const { list } = role.progress.lastEnd!;
  await visitor.see('BattleResultPanel', `root/layout/container/${list.length - 1}`);
  await visitor.press('BattleResultPanel', 'root/bottom/btnReceive');
  await visitor.followGuide(GuideId.Cards);
  expect(
    role.cards.some(({ lv }) => lv > 1),
    'a hero has been raised',
  ).toBe(true);

  await visitor.followGuide(GuideId.Land);
  await visitor.playBattle();
  await visitor.press('BattleResultPanel', 'root/bottom/btnReceive');
  expect(mainChapter(role)).toBe(3);

  // The win has opened a slot, and brought the hero for it.
  await visitor.press('MainPanel', 'bottomCom/layout/btnCard');
  await visitor.press('CardPanel', NEW_SLOT);
  await visitor.press('CardInfoPanel', 'level/btnUpgrade');
  await visitor.until(() => role.cards.length > 3, 'the fourth hero');
  await visitor.press('CardInfoPanel', 'bottom/btnExit');
  await visitor.press('CardPanel', NEW_SLOT);
  await visitor.until(() => role.cards.filter(({ slot }) => slot > 0).length === 4, 'the full line-up');
  await visitor.press('MainPanel', 'bottomCom/layout/btnBattle');
  await visitor.press('ChapterPanel', 'bottom/btnBattle');
  await visitor.see('BattlePanel', 'bottom/btnSummon');
  await visitor.playBattle();
  expect(role.progress.lastEnd!.sid).toBe(3);
  expect(visitor.errors).toEqual([]);
});

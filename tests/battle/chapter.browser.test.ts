import { expect, onTestFinished, test } from 'vitest';
import { mainChapter } from '../../server/world/mainChapter';
import { GameSite } from '../kit/GameSite';

/** Beyond this level heroes come by merging alone. */
const MOST_OFFERED = 3;

test('a new player summons, merges, picks soul cards and wins the first chapter', async () => {
  const site = await GameSite.open();
  onTestFinished(() => site.close());
  const visitor = await site.visit('me');
  await visitor.press('NoticePanel');
  await visitor.press('LoginPanel', 'btnLogin');
  await visitor.press('ChapterPanel', 'bottom/btnBattle');
  await visitor.see('BattlePanel', 'bottom/btnSummon');
  const levels = await visitor.playBattle();
  expect(Math.max(...levels)).toBeGreaterThan(MOST_OFFERED);

  const [{ role }] = site.server.world.present;
  const { list } = role.progress.lastEnd!;
  await visitor.see('BattleResultPanel', `root/layout/container/${list.length - 1}`);
  await visitor.press('BattleResultPanel', 'root/bottom/btnReceive');
  await visitor.see('ChapterPanel', 'bottom/btnBattle');
  expect(await visitor.read('ChapterPanel', 'chapter/txtChapter')).toEqual(['第2章']);
  expect(mainChapter(role)).toBe(2);
  expect(visitor.errors).toEqual([]);
});

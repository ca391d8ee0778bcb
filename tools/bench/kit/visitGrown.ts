import { ChapterCfg } from '#game/Config/ChapterCfg';
import type { GameSite } from '#kit/browser/GameSite';
import type { Visitor } from '#kit/browser/Visitor';
import { grow, open } from '../../tables/balance/grow';

/** Logs a player in who has come to a chapter with the planned growth, and stands at home before it. */
export async function visitGrown(site: GameSite, chapter: number): Promise<Visitor> {
  const visitor = await site.visit('bench');
  await visitor.logIn();
  await visitor.skipGuides();
  const { world } = site.server;
  const [{ role }] = world.present;
  grow(role, chapter, chapter, world);
  open(role, ChapterCfg.ins.getData(chapter)!, chapter, world);
  const { logins } = visitor;
  await visitor.page.reload();
  await visitor.until(() => visitor.logins > logins, 'the login');
  await visitor.press('LoginPanel', 'btnLogin');
  await visitor.see('ChapterPanel', 'bottom/btnBattle');
  return visitor;
}

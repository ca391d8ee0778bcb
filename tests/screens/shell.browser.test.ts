import { afterAll, beforeAll, expect, test } from 'vitest';
import { Command } from '#core/Net/Command';
import { ItemId } from '#game/Config/Ids/ItemId';
import { GameSite } from '#kit/browser/GameSite';
import type { Visitor } from '#kit/browser/Visitor';
import { progress } from '../../server/features/battle/progress';
import { cards } from '../../server/features/growth/cards';
import type { Call } from '../../server/world/Call';
import { mainChapter } from '../../server/world/mainChapter';

/** Tabs and their screens. */
const TABS = [
  ['btnStore', 'StorePanel'],
  ['btnHero', 'HeroPanel'],
  ['btnCard', 'CardPanel'],
  ['btnPet', 'PetPanel'],
  ['btnBattle', 'ChapterPanel'],
] as const;

let site: GameSite;

beforeAll(async () => {
  site = await GameSite.open();
});

afterAll(() => site.close());

/** Testers open their console with three taps in the corner. */
async function order(visitor: Visitor, cmd: string): Promise<void> {
  for (let taps = 0; taps < 3; taps++) await visitor.page.mouse.click(350, 40);
  await visitor.type('NetCmdPanel', 'root/txtGM', cmd);
  await visitor.press('NetCmdPanel', 'root/btnGM');
  await visitor.press('NetCmdPanel', 'root/btnClose');
}

/** Opens the arena and the second floor of the first dungeon, and has a hero in each place of the line-up. */
function advance(call: Call): void {
  for (const chapter of ['6', '4002']) progress.orders!['chapter'](call, [chapter]);
  cards.orders!['cards'](call, ['1']);
  for (const upId of [110, 111]) {
    call.push(Command.CardBattleResp, cards.commands![Command.CardBattleReq]!(call, { upId, downId: 0 })!);
  }
  call.purse.grant([[ItemId.ArenaTicket, 1]], { quiet: true });
  // Else the first lost battle brings the offer of a first recharge.
  call.role.firstRecharge.isPaid = true;
  call.push(Command.PayInfoResp, { pay: call.world.describe(call.role).pay });
}

/** Gives up the battle that has begun. */
async function quitBattle(visitor: Visitor): Promise<void> {
  await visitor.press('BattlePanel', 'top/btnPause');
  await visitor.press('PausePanel', 'root/btnExit');
  await visitor.press('BattleResultPanel', 'root/bottom/btnExit');
}

test('a player goes through the tabs, makes the game their own, and finds it so again', async () => {
  const device = await site.newDevice();
  const visitor = await site.visit('me', device);
  await visitor.logIn();
  await visitor.skipGuides();
  await visitor.see('ChapterPanel', 'property/head');
  const { role } = site.server.world.present[0];
  site.server.world.happen(role, ({ purse }) => purse.grant([[2, 1000]], { quiet: true }));

  await order(visitor, 'chapter 5');
  await visitor.until(() => mainChapter(role) === 5, 'the order');
  for (const [tab, screen] of TABS) {
    await visitor.press('MainPanel', `bottomCom/layout/${tab}`);
    await visitor.see(screen);
  }

  await visitor.press('ChapterPanel', 'property/head');
  await visitor.press('SettingPanel', 'root/musicSwitch/btnSwitch/no');
  await visitor.press('SettingPanel', 'root/player/btnRename');
  await visitor.type('RenamePanel', 'root/txtEditBox', 'Archibald');
  await visitor.press('RenamePanel', 'root/btnSelect');
  await visitor.until(() => role.profile.name === 'Archibald', 'the new name');
  await visitor.press('SettingPanel', 'root/player/head');
  await visitor.press('HeadPanel', 'root/scrollView/view/content/1');
  await visitor.press('HeadPanel', 'root/btnSelect');
  await visitor.until(() => role.profile.head === 2, 'the new head');
  await visitor.press('HeadPanel', 'root/btnClose');
  await visitor.press('SettingPanel', 'root/btnClose');

  const { v } = role.power;
  await visitor.press('ChapterPanel', 'property/pwoerVal');
  await visitor.press('BuyVitPanel', 'root/btnDiamond');
  await visitor.until(() => role.power.v > v, 'the stamina');
  await visitor.until(async () => (await visitor.readSave())?.['SettingMrg'].music === false, 'the save');

  const { logins } = visitor;
  await visitor.page.reload();
  await visitor.until(() => visitor.logins > logins, 'the login');
  await visitor.press('LoginPanel', 'btnLogin');
  await visitor.press('ChapterPanel', 'property/head');
  await visitor.see('SettingPanel', 'root/musicSwitch/btnSwitch/off');
  expect(await visitor.read('SettingPanel', 'root/player/txtName')).toEqual(['Archibald']);
  expect(visitor.errors).toEqual([]);
});

test('from the home screen ways lead into a chapter, a dungeon and the arena, and back each time', async () => {
  const visitor = await site.visit('traveller');
  await visitor.logIn();
  await visitor.skipGuides();
  await visitor.see('ChapterPanel', 'bottom/btnBattle');
  const role = site.server.world.allRoles.at(-1)!;
  site.server.world.happen(role, advance);
  const battles = () => role.progress.lastEnd?.sid;

  await visitor.press('ChapterPanel', 'bottom/btnBattle');
  await quitBattle(visitor);
  await visitor.press('StrongerPanel', 'root/txtClose');
  await visitor.press('ChapterPanel', 'btnDungeons');
  expect(battles()).toBe(6);

  await visitor.press('DungeonsPanel', 'scrollView/view/content/0');
  await visitor.press('DungeonInfoPanel', 'layout/btnSweep');
  await visitor.see('GainPanel', 'txtTips');
  // A popup that has only just opened stays.
  await visitor.page.waitForTimeout(300);
  await visitor.press('GainPanel', 'txtTips');
  await visitor.press('DungeonInfoPanel', 'layout/btnBattle');
  await quitBattle(visitor);
  await visitor.press('DungeonInfoPanel', 'bottom/btnExit');
  await visitor.press('DungeonsPanel', 'bottom/btnExit');
  expect(battles()).toBe(4002);

  await visitor.press('ChapterPanel', 'bottom/btnPvp');
  await visitor.press('ArenaPanel', 'bottom/btnBattle');
  await visitor.press('ArenaMatchingPanel', 'root/layout/Item0/btnBattle');
  await visitor.press('ArenaConfirmPanel', 'root/layout/self/btnConfirm');
  await quitBattle(visitor);
  await visitor.press('ArenaPanel', 'bottom/btnExit');
  await visitor.see('ChapterPanel', 'bottom/btnBattle');
  expect(battles()).toBe(6001);
  expect(visitor.errors).toEqual([]);
});

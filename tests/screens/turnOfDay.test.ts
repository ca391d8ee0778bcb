import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { type DataOf, type PanelName, UIMrg } from '#core/Manager/UIMrg';
import '#game/modules';
import { seen } from '#kit/reading/seen';
import { clearScreen } from '#kit/showSample';
import { tap } from '#kit/visit/tap';
import { expectAgreement } from '../player/agreement';
import { Player } from '../player/Player';
import { day } from '../player/steps/day';
import { guilds } from '../player/steps/guild';
import { payments } from '../player/steps/payments';
import { shops } from '../player/steps/shops';

const DAY = 24 * 3600_000;
const GOLD = 2;

/** The screens that show what can be had or done in a day, a week or an event, with what they are shown with and their tabs. */
const screens: readonly { name: PanelName; data?: DataOf<PanelName>; tabs?: string }[] = [
  { name: 'StorePanel', data: GOLD, tabs: 'tabs' },
  { name: 'RecruitShopPanel' },
  { name: 'WelfarePanel', tabs: 'mask/bottom/layout' },
  { name: 'DiscountPanel', tabs: 'mask/bottom/layout' },
  { name: 'TaskPanel', tabs: 'root/bottom' },
  { name: 'CarnivalPanel' },
  { name: 'OnlinePanel' },
  { name: 'PatrolPanel' },
  { name: 'SignInPanel' },
  { name: 'BuyVitPanel' },
  { name: 'SevenDayGoalPanel' },
  { name: 'ArenaShopPanel' },
  { name: 'GangPanel' },
  { name: 'GangBargainPanel' },
  { name: 'GangBossPanel' },
  { name: 'GangContributePanel' },
  { name: 'GangShopPanel' },
  { name: 'GangTaskPanel' },
];

let player: Player;

beforeAll(async () => {
  player = await Player.enter();
  vi.mocked(UIMrg.show).mockRestore();
});
afterAll(() => player.world.close());

/** Opens all of them at once, each newly made. */
async function open(): Promise<void> {
  clearScreen();
  for (const { name, data = null } of screens) {
    UIMrg.show(name, data);
    await player.world.until(() => UIMrg.isShowPanel(name), name);
    // So that the next panel does not replace it.
    UIMrg['placed'].clear();
  }
  await player.wait(1);
}

/** Opens all their pages, and returns the texts of each. */
async function read(): Promise<Map<string, string[]>> {
  const pages = new Map<string, string[]>();
  const viewOf = (name: PanelName) => UIMrg.getPanel(name)!.view;
  for (const { name, tabs } of screens) {
    for (const other of screens) viewOf(other.name).active = other.name === name;
    for (const tab of tabs ? viewOf(name).find(tabs)!.children : [null]) {
      if (tab) tap(tab);
      await player.wait(1);
      pages.set(tab ? `${name} ${tab.name}` : name, seen(viewOf(name)));
    }
  }
  for (const { name } of screens) viewOf(name).active = true;
  return pages;
}

// Counted from the server's first day, a Friday. After twelve weeks all events end at once.
test.each([
  ['a week', 2, ['DiscountPanel btnJijing', 'CarnivalPanel']],
  ['every event', 83, ['RecruitShopPanel', 'SevenDayGoalPanel']],
])('%s ends while screens are open, and they say what new ones say', async (_, last, lasting) => {
  const { clock, common } = player.world.server.world;
  await player.world.pass((last - clock.day() + clock.day(common.openedAt)) * DAY);
  await player.play([...shops, ...payments, ...day, ...guilds]);
  await open();
  const evening = await read();
  await player.order('clock midnight');
  await player.wait(110);
  const morning = await read();
  await open();
  for (const [page, words] of await read()) expect([page, morning.get(page)]).toEqual([page, words]);
  expectAgreement(player.world);
  const isSame = (page: string) => String(morning.get(page)) === String(evening.get(page));
  expect([...morning.keys()].filter(isSame)).toEqual(lasting);
});

import { beforeAll, expect, test, vi } from 'vitest';
import { UIMrg } from '#core/Manager/UIMrg';
import { ItemId } from '#game/Config/Ids/ItemId';
import '#game/modules';
import { wordsOf } from '#kit/reading/words';
import { panelOf, samples } from '#kit/samples';
import odd from '#kit/samples/Odd';
import { clearScreen, showSample } from '#kit/showSample';
import { tap } from '#kit/visit/tap';
import { TestWorld } from '#kit/world';

let world: TestWorld;
beforeAll(async () => {
  world = await TestWorld.open();
  // Inhabitants would change guilds between two looks.
  vi.spyOn(world.server.world, 'random').mockReturnValue(0.5);
  return () => world.close();
});

/** Screens before the game, in battles, and tools: they are not open during a login, or are closed by it. */
const ELSEWHERE =
  /^(Alert|Battle|Blocking|BuyMoney|Cadpa|GM|Gain|Health|Loading|Login|NetCmd|Notice|Pause|Revive|ServerList|Shade|Soul|StoreRecruit|TimeScale|Upgrade|VideoAd)/;
/** Screens with contents from the time when they were opened, choices, random values or running times. */
const OF_THE_MOMENT =
  /^PayLimitPackPanel:chosen|^(ArenaConfirm|ArenaMatching|AttrDetails|BoxProbability|BuyLevel|Chat|EffectTips|Invitation|Matching|Patrol)Panel/;

/** Odd people are known to the screen alone, which hears of others when it asks anew. */
const names = Object.keys(samples).filter(
  name =>
    samples[name].role !== 'new' && !ELSEWHERE.test(name) && !OF_THE_MOMENT.test(name) && !(name in odd),
);

/** Increases with every change, so that each screen gets a different state. */
let day = 0;

/** Changes on the server of which the client is not told. */
function changeEverything(): void {
  day++;
  const { world: place } = world.server;
  const { role } = world;
  const presence = vi.spyOn(place, 'presenceOf').mockReturnValue(null);
  const orders = new Map(place.features.flatMap(feature => Object.entries(feature.orders ?? {})));
  for (const order of [
    `king ${5 + (day % 20)} 1 ${1 + (day % 3)}`,
    `cards ${2 + (day % 5)}`,
    `pets ${2 + (day % 5)}`,
  ]) {
    const [name, ...words] = order.split(' ');
    place.happen(role, call => orders.get(name)!(call, words));
  }
  const { Gold, Diamond, Jade, GuildCoin, ExchangeCoin, SweepTicket } = ItemId;
  const gifts = [Gold, Diamond, Jade, GuildCoin, ExchangeCoin, SweepTicket].map(id => [id, 1000 + day]);
  place.happen(role, ({ purse }) => purse.grant(gifts, { quiet: true }));
  place.happen(role, call => call.note('spendPower', 1));
  for (const type of role.progress.types) type.sweep = day % 2;
  for (const good of [...role.store.t1, ...role.store.t3]) good.c = day % 2;
  // More than comes back by itself.
  role.power.v = 200 + (day % 9);
  role.teamToken.c = day % 2;
  role.arena.points = 200 + 13 * (day % 5);
  presence.mockRestore();
}

/** All texts of a screen, except clocks and messages of others. */
function read(name: string): string[] {
  const { view } = UIMrg.getPanel(panelOf(name))!;
  const line = view.find('bottom/chatMsg');
  if (line) line.active = false;
  return wordsOf(view).filter(words => !/\d:\d\d|\d(秒|分)/.test(words));
}

async function rest(): Promise<void> {
  world.game.run(1.5);
  await world.settle();
}

test.each(names)('%s is up to date after a lost connection, as if it were opened then', async name => {
  await showSample(name, world);
  const panel = panelOf(name);
  const data = UIMrg.getPanel(panel)!.getData();
  await rest();
  changeEverything();
  await world.reconnect();
  await rest();
  const kept = read(name);
  UIMrg.closeAll();
  UIMrg.show(panel, data as never);
  await world.settle();
  for (const path of samples[name].taps ?? []) {
    tap(UIMrg.getPanel(panel)!.getNode(path)!);
    await world.settle();
  }
  await rest();
  const opened = read(name);
  clearScreen();
  expect(kept).toEqual(opened);
});

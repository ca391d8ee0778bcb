import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { type DataOf, type PanelName, UIMrg } from '#core/Manager/UIMrg';
import type { Node } from '#engine/Scene/Node';
import { CarnivalCfg } from '#game/Config/CarnivalCfg';
import { ItemId } from '#game/Config/Ids/ItemId';
import '#game/modules';
import { StorePanel } from '#game/Module/Store/StorePanel';
import { seen } from '#kit/reading/seen';
import { toldTips } from '#kit/reading/told';
import { clearScreen } from '#kit/showSample';
import { tap } from '#kit/visit/tap';
import { PAYING, Visit } from '#kit/visit/Visit';
import { TestWorld } from '#kit/world';
import type { Role } from '../../server/world/Role';

const HOUR = 3600_000;

const GENERAL = 'general/scrollView/view/content';
const [OFFERS, DAILY, TOTAL] = ['btnTehui', 'btnChongzhi', 'btnHaoli'].map(
  tab => `mask/bottom/layout/${tab}`,
);

/** Where something is bought or taken. */
interface Place {
  panel: PanelName;
  data?: DataOf<PanelName>;
  /** The tab of its page. */
  tab?: string;
  scroll?: () => void;
  /** The way to the button; a row is given by its number in the list before it. */
  button: readonly (string | number)[];
  /** The button that counts, if another panel asks first. */
  confirm?: readonly [panel: PanelName, path: string];
  /** A new screen goes on to the next one. */
  isLast?: boolean;
  /** What has to be done before. */
  ready?: () => unknown;
}

let world: TestWorld;
let visit: Visit;
/** The player before he has bought anything. */
let start: Role;
const said = toldTips();

beforeAll(async () => {
  world = await TestWorld.open();
  visit = new Visit(world);
  await world.order('chapter 8');
  await world.order('pass 3');
  const wealth = [
    ItemId.Gold,
    ItemId.Diamond,
    ItemId.ExchangeCoin,
    ItemId.RecruitTicket,
    ItemId.GoldenTicket,
  ];
  await world.give(wealth.map(id => [id, 9000]));
  // Long enough to fill the patrol.
  await world.pass(20 * HOUR);
  await world.pass(PAYING);
  start = structuredClone(world.role);
});
afterAll(() => world.close());

/** Restores the state at the beginning, including the random numbers. */
async function begin({ ready }: Place): Promise<void> {
  Object.assign(world.role, structuredClone(start));
  vi.spyOn(world.server.world, 'random').mockReturnValue(0.3);
  await ready?.();
  await world.reconnect();
  said.splice(0);
}

async function enter({ panel, data = null, tab, scroll }: Place): Promise<void> {
  clearScreen();
  await visit.show(panel, data);
  if (tab) await visit.pressIn(panel, tab);
  scroll?.();
  world.game.run(0.5);
}

/** The button that counts; null if the player is not even asked. */
async function find({ panel, button, confirm }: Place): Promise<Node | null> {
  const first = button.reduce<Node>(
    (node, step) => (typeof step === 'number' ? node.children[step] : node.find(step)!),
    UIMrg.getPanel(panel)!.view,
  );
  if (!confirm) return first;
  await visit.press(first);
  return UIMrg.isShowPanel(confirm[0]) ? visit.node(...confirm) : null;
}

/** The player's possessions and the texts on the screen, which must be the same on a newly opened one. */
async function outcomeAt(place: Place) {
  const words = seen(UIMrg.getPanel(place.panel)!.view);
  await enter(place);
  if (!place.isLast) expect(words).toEqual(seen(UIMrg.getPanel(place.panel)!.view));
  return { belongings: structuredClone(world.role.belongings), words };
}

const own = (change: (role: Role) => void) => () => change(world.role);
const order = (text: string) => () => world.order(text);

const free: Record<string, Place> = {
  'a pack for nothing': {
    panel: 'WelfarePanel',
    button: ['root/libao/scrollView/view/content', 0, 'btnFree'],
  },
  'a pack for a video': {
    panel: 'WelfarePanel',
    button: ['root/libao/scrollView/view/content', 1, 'btnAdsFree'],
  },
  'the free offer': {
    panel: 'WelfarePanel',
    tab: OFFERS,
    button: ['root/tehui/scrollView/view/content', 0, 'bottom/btnFree'],
  },
  "the gift for a day's recharge": {
    panel: 'WelfarePanel',
    tab: DAILY,
    ready: order('paid 7003'),
    button: ['root/chongzhi/scrollView/view/content', 0, 'btnReceive'],
  },
  'the gift for all recharges': {
    panel: 'WelfarePanel',
    tab: TOTAL,
    ready: order('paid 7003'),
    button: ['root/haoli/scrollView/view/content', 0, 'btnReceive'],
  },
  "the first recharge's gift": {
    panel: 'FirstRechargePanel',
    ready: order('paid 3001'),
    button: ['root/btnReceive'],
  },
  "a card's gift": {
    panel: 'DiscountPanel',
    data: 1,
    ready: order('paid 2002'),
    button: ['root/yueka/card1/btnReceive'],
  },
  'levels of the battle pass': {
    panel: 'DiscountPanel',
    data: 2,
    button: ['root/zhanliing/bottom/btnOrdinary'],
  },
  'a day of the week': {
    panel: 'DiscountPanel',
    data: 3,
    button: ['root/qiandao/scrollView/view/content', 0, 'btnSignin'],
  },
  'chapters of the fund': { panel: 'DiscountPanel', data: 4, button: ['root/jijing/bottom/btnOrdinary'] },
  'a task': { panel: 'TaskPanel', button: ['root/panes/dayTask/scrollView/view/content', 0, 'btnReceive'] },
  'a goal of the first days': {
    panel: 'SevenDayGoalPanel',
    ready: order('task 4101'),
    button: ['root/scrollView/view/content', 0, 'btnReceive'],
  },
  'goals of the carnival': {
    panel: 'CarnivalPanel',
    ready: own(({ carnival }) => Object.assign(carnival, { am: 100 })),
    // Also where it shows what it brings.
    button: ['carnival/scrollView/view/content', 0, 'items/ItemCom'],
  },
  'a round of the carnival': {
    panel: 'CarnivalPanel',
    ready: own(({ carnival }) => {
      const goals = CarnivalCfg.ins.list.filter(({ round }) => round === 1);
      Object.assign(carnival, { am: goals.at(-1)!.amount, rwIds: goals.map(({ id }) => id) });
    }),
    button: ['carnival/round'],
  },
  'time in the game': {
    panel: 'OnlinePanel',
    ready: own(({ profile }) => Object.assign(profile, { onlineTime: 500_000 })),
    button: ['root/scroll/view/content', 0, 'btnReceive'],
  },
  'the sign-in': { panel: 'SignInPanel', button: ['root/layout', 0] },
  'the sign-in for a video': {
    panel: 'SignInPanel',
    ready: own(({ signIn }) => Object.assign(signIn, { day: 1, status: 1, time: world.game.now })),
    button: ['root/layout', 0],
  },
  'what a patrol has found': { panel: 'PatrolPanel', button: ['root/bottom/btnReceive'] },
};

const sold: Record<string, Place> = {
  'a good of the day': {
    panel: 'StorePanel',
    scroll: () => StorePanel.scrollToDay(),
    button: [`${GENERAL}/type1/goods`, 2],
  },
  gold: { panel: 'StorePanel', data: 2, button: [`${GENERAL}/type3/goods`, 1] },
  "a chapter's pack": {
    panel: 'StorePanel',
    scroll: () => StorePanel.scrollToChapter(),
    button: [`${GENERAL}/chapter/pack/btnBuy`],
    isLast: true,
    confirm: ['AlertPanel', 'root/bottom/btnConfirm'],
  },
  'a hero': { panel: 'StorePanel', button: [`${GENERAL}/recruit/New Node/content`, 0, 'bottom/btnOne'] },
  'ten great heroes': {
    panel: 'StorePanel',
    button: [`${GENERAL}/recruit/New Node/content`, 1, 'bottom/btnTen'],
  },
  'shards for coins': {
    panel: 'RecruitShopPanel',
    button: ['root/scrollView/view/content', 0],
    confirm: ['BuyItemPanel', 'root/btnBuy'],
  },
  'a pack for diamonds': {
    panel: 'WelfarePanel',
    button: ['root/libao/scrollView/view/content', 2, 'btnReceive'],
  },
  'a level of the battle pass': {
    panel: 'DiscountPanel',
    data: 2,
    button: ['root/zhanliing/title2/progressBar/btnAdd'],
    confirm: ['BuyLevelPanel', 'root/bottom/btnBuy'],
  },
  'a quick patrol': { panel: 'PatrolPanel', button: ['root/bottom/btnFree'] },
};

/** For money. */
const ordered: Record<string, Place> = {
  diamonds: {
    panel: 'StorePanel',
    scroll: () => StorePanel.scrollToBottom(),
    button: [`${GENERAL}/type4/goods`, 0],
  },
  'a pack of heroes': {
    panel: 'StorePanel',
    tab: 'tabs/tab1',
    button: ['salepack/scrollView/view/content', 0, 'btnBuy'],
  },
  'an offer of the day': {
    panel: 'WelfarePanel',
    tab: OFFERS,
    button: ['root/tehui/scrollView/view/content', 1, 'bottom/btnPay'],
  },
  'the first recharge': { panel: 'FirstRechargePanel', button: ['root/btnRecharge'] },
  'a card': { panel: 'DiscountPanel', data: 1, button: ['root/yueka/card0/btnRecharge'] },
  'the advanced battle pass': {
    panel: 'DiscountPanel',
    data: 2,
    button: ['root/zhanliing/bottom/btnAdvance'],
  },
  'the luxury one': { panel: 'DiscountPanel', data: 2, button: ['root/zhanliing/bottom/btnLuxury'] },
  'the week card': { panel: 'DiscountPanel', data: 3, button: ['root/qiandao/title2/btnReceive'] },
  'the fund': { panel: 'DiscountPanel', data: 4, button: ['root/jijing/bottom/btnAdvance'] },
};

test.each(Object.entries(ordered))(
  '%s: ordered, and well whatever becomes of the payment',
  async (_, place) => {
    const press = async () => {
      await visit.press((await find(place))!);
      await world.pass(PAYING);
    };
    const ways = {
      paid: press,
      pressedTwice: async () => {
        await visit.pressTwice((await find(place))!);
        await world.pass(PAYING);
      },
      left: async () => {
        tap((await find(place))!);
        await world.until(() => world.role.payments.order !== null, 'the order');
        clearScreen();
        await world.reconnect();
        await world.pass(PAYING);
        await enter(place);
      },
      unpaid: async () => {
        await world.order('unpaid');
        await press();
        await world.order('unpaid');
        expect(world.role.belongings).toEqual(start.belongings);
        await press();
      },
      refused: async () => {
        await world.refuseNext();
        await press();
        expect([world.role.belongings, said.splice(0).length]).toEqual([start.belongings, 1]);
        await press();
      },
    };
    const outcomes: Record<string, unknown> = {};
    for (const [name, go] of Object.entries(ways)) {
      await begin(place);
      await enter(place);
      await go();
      outcomes[name] = await outcomeAt(place);
    }
    for (const [name, outcome] of Object.entries(outcomes))
      expect([name, outcome]).toEqual([name, outcomes['paid']]);
    expect(world.role.payments.total).toBeGreaterThan(start.payments.total);
    expect(said).toEqual([]);
  },
);

test.each(Object.entries({ ...free, ...sold }))(
  '%s: had once, whatever happens to finger and connection',
  async (_, place) => {
    const ways = [
      (button: Node) => visit.press(button),
      (button: Node) => visit.pressTwice(button),
      (button: Node) => visit.pressAndLose(button),
    ];
    const outcomes = [];
    for (const press of ways) {
      await begin(place);
      const before = structuredClone(world.role.belongings);
      await enter(place);
      await press((await find(place))!);
      await world.settle();
      outcomes.push(await outcomeAt(place));
      expect(outcomes.at(-1)!.belongings).not.toEqual(before);
    }
    const [once, twice, lost] = outcomes;
    expect(twice).toEqual(once);
    expect(lost).toEqual(once);
    expect(said).toEqual([]);
  },
);

test.each(Object.entries(sold))('%s: not for the poor', async (_, place) => {
  const takeAll = ({ belongings, power }: Role) => {
    for (const id of Object.keys(belongings.currencies)) belongings.currencies[Number(id)] = 0;
    belongings.bag = [];
    power.v = 0;
  };
  await begin({ ...place, ready: own(takeAll) });
  const before = structuredClone(world.role.belongings);
  await enter(place);
  const words = seen(UIMrg.getPanel(place.panel)!.view);
  const button = await find(place);
  if (button) await visit.press(button);
  expect(await outcomeAt(place)).toEqual({ belongings: before, words });
});

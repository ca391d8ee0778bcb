import { afterAll, beforeAll, expect, test } from 'vitest';
import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import type { Node } from '#engine/Scene/Node';
import { Button } from '#engine/Widgets/Button';
import { ScrollView } from '#engine/Widgets/ScrollView';
import { ChapterRoundCfg } from '#game/Config/ChapterRoundCfg';
import { ChapterType } from '#game/Config/Ids/ChapterType';
import { CardMrg } from '#game/Manager/CardMrg';
import '#game/modules';
import { toldTips } from '#kit/reading/told';
import { wordsOf } from '#kit/reading/words';
import { Visit } from '#kit/visit/Visit';
import { TestWorld } from '#kit/world';

const HOME = ['ChapterPanel', 'MainPanel'] as const;
const LEFT = 'leftIcons/scrollView/view/content';
/** The labels of buttons that give something, or lead to it. */
const GIFT = /^(领取|一键领取|免费(\(\d+\))?|签到|补签|砍价|同意|信息|升级)$/;

/** Dots, the glow of chests, and the arrows for possible upgrades. */
const SIGNS = ['reddot', 'imgRedDot', 'effect', 'upArrow'];

let world: TestWorld;
let visit: Visit;
const said = toldTips();

beforeAll(async () => {
  world = await TestWorld.open();
  visit = new Visit(world);
  await world.order('chapter 7');
  await world.pass(20 * 3600_000);
});
afterAll(() => world.close());

function* visible(node: Node): Generator<Node> {
  if (!node.active) return;
  yield node;
  for (const child of node.children) yield* visible(child);
}

/** What a node invites the player to press: itself if it gives something, or the element with the sign. */
function promiseOf(node: Node): Node | null {
  if (SIGNS.includes(node.name)) return node.parent;
  const isOpen = node.getComponent(Button)?.interactable ?? false;
  return isOpen && wordsOf(node).some(words => GIFT.test(words)) ? node : null;
}

function top() {
  const shown = [...UIMrg['panels'].values()].filter(
    panel => panel.isShow && panel.layer !== UILayer.MainLayer,
  );
  return shown.reduce((highest, panel) => (panel.layer >= highest.layer ? panel : highest));
}

/** Scrolls on to what is out of sight. */
function scrollOn(view: Node): boolean {
  const lists = [...visible(view)].flatMap(node => node.getComponent(ScrollView) ?? []);
  return lists.some(list => list.turnWheel(0, 400));
}

/** Follows the dots and takes everything, until the one on the home screen disappears. */
async function follow(isLit: () => boolean, home: Node): Promise<string[]> {
  const way: string[] = [];
  const tried = new Set<Node>();
  for (let steps = 0; steps < 150 && isLit(); steps++) {
    UIMrg.close('GainPanel');
    const { view, layer } = top();
    if (view === home) break;
    const target = [...visible(view)].map(promiseOf).find(node => node && !tried.has(node));
    if (target) {
      const before = JSON.stringify(world.role.belongings);
      way.push(`${target.name}:${wordsOf(target)[0]}`);
      await visit.press(target);
      if (JSON.stringify(world.role.belongings) === before) tried.add(target);
      else tried.clear();
    } else if (scrollOn(view)) {
      tried.clear();
    } else if (layer === UILayer.BackLayer) {
      break;
    } else {
      UIMrg.close(top());
    }
  }
  return way;
}

const order =
  (...orders: string[]) =>
  async () => {
    for (const text of orders) await world.order(text);
  };

/** Boxes of chapters that the player has passed. */
async function leaveBoxes(): Promise<void> {
  world.role.progress.maxRound = ChapterRoundCfg.ins.getDataByChapter(3).at(-1)!.id;
  await world.reconnect();
}

/** Points of the carnival. */
async function recruit(): Promise<void> {
  world.server.world.happen(world.role, call => call.note('recruit', 5, 1));
  await world.settle();
}

/** Everything of a guild that needs no battle. */
async function joinGuild(): Promise<void> {
  await order('chapter 7', 'guild 3', 'applicants 2')();
  world.role.progress.types.find(({ t }) => t === ChapterType.GuildBoss)!.times = 99;
  await world.reconnect();
}

test.each<[home: (typeof HOME)[number], icon: string, light: () => Promise<void>]>([
  ['MainPanel', 'bottomCom/layout/btnHero', order('additem 1 100')],
  [
    'MainPanel',
    'bottomCom/layout/btnCard',
    () => world.give(CardMrg.ins.items.find(({ own }) => own)!.levelUp),
  ],
  ['MainPanel', 'bottomCom/layout/btnPet', order('pets 1', 'additem 207 100')],
  ['MainPanel', 'bottomCom/layout/btnStore', order()],
  ['ChapterPanel', 'btnPatrol', order()],
  ['ChapterPanel', `${LEFT}/btnFirstRecharge`, order('paid 3001')],
  ['ChapterPanel', `${LEFT}/btnDiscount`, order('paid 2002', 'pass 3')],
  ['ChapterPanel', `${LEFT}/btnWelfare`, order('paid 7003')],
  ['ChapterPanel', `${LEFT}/btn7Day`, order('task 4101')],
  ['ChapterPanel', `${LEFT}/btnCarnival`, recruit],
  ['ChapterPanel', 'rightIcons/btnTask', order('task 103', 'task 104')],
  ['ChapterPanel', 'rightIcons/btnMail', order('mail hello')],
  ['ChapterPanel', 'btnGang', joinGuild],
  // Last, since its screen shows the dots of all others.
  ['MainPanel', 'bottomCom/layout/btnBattle', leaveBoxes],
])('the dot of %s/%s leads to what waits, and is out once that is taken', async (home, icon, light) => {
  await light();
  UIMrg.closeAll();
  for (const panel of HOME) await visit.show(panel);
  const node = visit.node(home, icon);
  const isLit = () => [...visible(node)].some(({ name }) => name === 'reddot');
  expect(isLit()).toBe(true);
  await visit.press(node);
  const way = await follow(isLit, UIMrg.getPanel(home)!.view);
  expect([way, isLit()]).toEqual([way, false]);
  expect(said.filter(text => !text.endsWith('加入了公会'))).toEqual([]);
});

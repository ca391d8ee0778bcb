import { vi } from 'vitest';
import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { ResMrg } from '#core/Manager/ResMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { GameSDK } from '#core/Sdks/GameSDK';
import { ComUtils } from '#core/Utils/ComUtils';
import type { Node } from '#engine/Scene/Node';
import { TouchType } from '#engine/Touch/SceneTouch';
import { EditBox } from '#engine/Widgets/EditBox';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { ScrollView } from '#engine/Widgets/ScrollView';
import { Sprite } from '#engine/Widgets/Sprite';
import { PRE_LOADS, register } from '#game/loadLists';
import { LoginMrg } from '#game/Manager/LoginMrg';
import { SceneMrg } from '#game/Manager/SceneMrg';
import { TeamMrg } from '#game/Manager/TeamMrg';
import { StorePanel } from '#game/Module/Store/StorePanel';
import type { CenterLoginData } from '#game/Protocol/LoginCentre';
import '#game/modules';
import { TIME } from '#kit/reading/seen';
import { GROWTH, panelOf, samples } from '#kit/samples';
import odd from '#kit/samples/Odd';
import { openSample } from '#kit/showSample';
import { tap } from '#kit/visit/tap';
import { TestWorld } from '#kit/world';
import { World } from '../../server/world/World';

// They are there before anybody opens them.
register(PRE_LOADS, ResMrg.addPreLoad);

const SUCCESSOR = 'successor';

/** Screens on the way into the game, within a battle, tools, and one that proposes people by chance. */
const ELSEWHERE = /^(Battle|BuyMoney|GM|Invitation|Loading|Login|NetCmd|Pause|Revive|ServerList|Soul)/;
/** What happens by itself: who talks, and who walks about. */
const BY_CHANCE = /^(chatMsg|scene|KuafuChannel)$/;
const names = Object.keys(samples).filter(name => !ELSEWHERE.test(name) && !(name in odd));

/** Goes through all screens as a rich player who touches, types and scrolls wherever that is possible. */
export async function useEverything(): Promise<TestWorld> {
  const world = await TestWorld.open();
  // The player does not enter battles.
  const ways = [vi.spyOn(SceneMrg.ins, 'enterScene'), vi.spyOn(LoginMrg.ins, 'switchAccount')];
  for (const way of ways) way.mockImplementation(() => {});
  for (const order of GROWTH) await world.order(order);
  for (const name of names) {
    for (const order of samples[name].orders ?? []) await world.order(order);
    await openSample(name, world);
    await touchAll(name, world);
  }
  for (const way of ways) way.mockRestore();
  // His time ends in the middle of a battle, for which he leaves the room of a sample.
  TeamMrg.ins.dissolve();
  await openSample('BattlePanel', world);
  world.game.run(2);
  return world;
}

async function touchAll(name: string, world: TestWorld): Promise<void> {
  const panel = UIMrg.getPanel(panelOf(name))!;
  for (const node of ComUtils.getNodeList(panel.view)) {
    if (node === panel.view || !node.live || !node.hasListener(TouchType.End)) continue;
    UIMrg.closeAll([panelOf(name)]);
    tap(node);
    world.game.step();
    if (!panel.isShow) await openSample(name, world);
  }
  await world.settle();
  for (const field of ComUtils.getAllComponents(EditBox, panel.view)) field.text = 'mine';
  for (const list of ComUtils.getAllComponents(ScrollView, panel.view)) list.scrollToBottom();
}

/** The next player comes, on the same page. */
export async function handOver(world: TestWorld): Promise<void> {
  leaveNothingToChance();
  let isIn = false;
  GlobalEventMrg.once(GlobalEvent.LoginSuccess, () => {
    isIn = true;
  });
  GlobalEventMrg.once(GlobalEvent.LOGIN_CENTER, (data: CenterLoginData) =>
    LoginMrg.ins.loginToGame(data.server),
  );
  GameSDK.sdk!.uid = SUCCESSOR;
  LoginMrg.ins.switchAccount();
  await world.until(() => isIn, 'the next login');
  await world.settle();
}

/** The next player comes, on a page of his own, to what the server knows now. */
export function openPage(past: TestWorld): Promise<TestWorld> {
  leaveNothingToChance();
  return TestWorld.open({ uid: SUCCESSOR, past });
}

function leaveNothingToChance(): void {
  vi.spyOn(World.prototype, 'random').mockReturnValue(0.4);
  vi.spyOn(World.prototype, 'tick').mockImplementation(() => {});
}

/** What the next player finds in each screen: at the very beginning, and when all is open to him. */
export async function lookAround(world: TestWorld): Promise<Record<string, string[]>> {
  const found: Record<string, string[]> = {};
  const look = async (name: string, when: string) => {
    UIMrg.closeAll(['MainPanel']);
    await openSample(name, world);
    world.game.run(1);
    found[`${name} ${when}`] = contentsOf(UIMrg.getPanel(panelOf(name))!.view);
  };
  UIMrg.show('MainPanel');
  StorePanel.scrollToGold();
  await world.until(() => UIMrg.isShowPanel('StorePanel'), 'the store');
  world.game.run(1);
  await world.settle();
  found['gold in the store'] = contentsOf(UIMrg.getPanel('StorePanel')!.view);
  for (const name of names)
    if (samples[name].role === 'new' && !samples[name].orders) await look(name, 'at first');
  for (const order of GROWTH) await world.order(order);
  for (const name of names) {
    if (samples[name].event || (name.includes(':') && !samples[name].taps)) continue;
    for (const order of samples[name].orders ?? []) await world.order(order);
    await look(name, 'later');
  }
  await openSample('BattlePanel', world);
  world.game.run(2);
  return found;
}

/** Texts without running times, pictures, hidden nodes, and the positions of lists. */
function contentsOf(node: Node, path = ''): string[] {
  if (!node.active || BY_CHANCE.test(node.name)) return [];
  const text = node.getComponent(Label) ?? node.getComponent(RichText) ?? node.getComponent(EditBox);
  const list = node.getComponent(ScrollView);
  const content = list && node.find(list.content);
  const own = [
    text?.text.replace(TIME, '#'),
    node.getComponent(Sprite)?.frame?.name,
    node.opacity === 0 && 'unseen',
    content && `at ${Math.round(content.x)}, ${Math.round(content.y)}`,
  ];
  const here = `${path}/${node.name}`;
  return [
    [here, ...own.filter(Boolean)].join(' '),
    ...node.children.flatMap(child => contentsOf(child, here)),
  ];
}

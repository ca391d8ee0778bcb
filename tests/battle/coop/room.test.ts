import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { deployment } from '#core/deployment';
import { TeamMrg } from '#game/Manager/TeamMrg';
import { FriendType } from '#game/Protocol/Friend';
import { TestWorld } from '#kit/world';
import { CoopPlayer, type CoopView } from './CoopPlayer';
import { OtherDevice } from './OtherDevice';

/** Frames in one player's turn. */
const TURN = 6;
const MATCH = 'scrollView/view/content/ItemCom/title/btnMatching';
const FIRST_FRIEND = 'root/scrollView/view/content/Item1/btnInvitation';
const FIRST_INVITATION = 'root/scrollView/view/content/Item2/btnAccept';

let world: TestWorld;
let own: CoopPlayer;
let other: OtherDevice;

beforeAll(async () => {
  world = await TestWorld.open();
  own = new CoopPlayer(world);
  const rid = await own.prepare();
  other = await OtherDevice.open(deployment.serverHosts[0], 'partner');
  const otherRid = await other.ask('prepare');
  await own.fillSlots();
  await other.ask('fillSlots');
  const { world: country } = world.server;
  for (const [role, friend] of [
    [rid, otherRid],
    [otherRid, rid],
  ]) {
    country.findRole(role)!.friends.ties[friend] = { t: FriendType.Friend, favor: 0, gc: 0, rgc: 0, sgc: 0 };
  }
  // No computer player interferes.
  vi.spyOn(country, 'random').mockReturnValue(0.5);
}, 120_000);

afterAll(async () => {
  other.close();
  await world.close();
});

/** What both see in their rooms: the captain, the partner, and the way out. */
async function rooms() {
  const places = ['root/self/txtName', 'root/team/txtName', 'root/btnCancel/Background/Label'];
  const seen = places.map(place => own.read('MatchingPanel', place));
  await other.ask('go', 1);
  return [seen, await Promise.all(places.map(place => other.ask('read', 'MatchingPanel', place)))];
}

/** Both continue in turns until a condition holds for both. */
async function go(isSo: (view: CoopView) => boolean) {
  for (let turns = 0; turns < 3000; turns++) {
    if (isSo(own.look()) && isSo(await other.ask('look'))) return;
    await own.go(TURN);
    await other.ask('go', TURN);
  }
  throw new Error(`not in time: ${isSo}`);
}

test('two players find each other by invitation, fight, come back, and meet again by a notice', async () => {
  await other.ask('show', 'MainPanel');
  own.show('JointPanel');
  await own.press('JointPanel', MATCH);
  await own.press('MatchingPanel', 'root/btnInvitation');
  await own.press('InvitationPanel', 'root/tabs/tab1');
  await own.press('InvitationPanel', FIRST_FRIEND);
  expect(own.isShown('InvitationPanel')).toBe(false);
  await other.ask('hear');
  await other.ask('press', 'MainPanel', 'btnCooperationTips');
  await other.ask('press', 'InvitationPanel', FIRST_INVITATION);
  await own.hear();
  const [captain, partner] = TeamMrg.ins.data!.members.map(({ name }) => name);
  expect(await rooms()).toEqual([
    [captain, partner, '取消'],
    [captain, partner, '退队'],
  ]);
  expect(await other.ask('isShown', 'InvitationPanel')).toBe(false);

  await own.press('MatchingPanel', 'root/btnBattle');
  await go(({ isOpen }) => isOpen);
  own.play();
  await other.ask('play');
  await go(({ isFighting, monsters }) => isFighting && monsters > 0);
  own.quit();
  await other.ask('quit');
  await go(({ won }) => won !== null);
  await own.closeBattle();
  await other.ask('closeBattle');
  expect([own.isShown('JointPanel'), await other.ask('isShown', 'JointPanel')]).toEqual([true, true]);

  // This time the other one leads, and tells everybody.
  await other.ask('press', 'JointPanel', MATCH);
  await other.ask('press', 'MatchingPanel', 'root/btnInvitation');
  await other.ask('press', 'InvitationPanel', 'root/bottom/btnRecruit');
  await own.hear();
  await own.answerRecruit();
  await other.ask('hear');
  expect(await rooms()).toEqual([
    [partner, captain, '退队'],
    [partner, captain, '取消'],
  ]);
  await other.ask('press', 'MatchingPanel', 'root/team/btnLeave');
  await own.hear();
  expect([own.isShown('MatchingPanel'), TeamMrg.ins.data]).toEqual([false, null]);
}, 120_000);

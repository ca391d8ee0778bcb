import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { type DataOf, type PanelName, UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import '#game/modules';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { Constant } from '#game/Config/Item/Constant';
import { TeamMrg } from '#game/Manager/TeamMrg';
import { InvitationMode } from '#game/Module/Chat/Vo/InvitationMode';
import { tap } from '../kit/tap';
import { TestWorld } from '../kit/world';

let world: TestWorld;
const said: string[] = [];

beforeAll(async () => {
  world = await TestWorld.open();
  vi.spyOn(GeneralTips, 'show').mockImplementation(text => void said.push(text));
  vi.spyOn(world.server.world, 'random').mockReturnValue(0.5);
  return () => world.close();
});

beforeEach(() => {
  UIMrg.closeAll();
  said.length = 0;
});

async function open<Name extends PanelName>(panel: Name, data: DataOf<Name> | null = null) {
  UIMrg.show(panel, data);
  await world.until(() => UIMrg.isShowPanel(panel), panel);
  world.game.run(0.3);
}

const at = (panel: PanelName, path: string) => UIMrg.getPanel(panel)!.getNode(path)!;

async function press(panel: PanelName, path: string): Promise<void> {
  tap(at(panel, path));
  await world.settle();
  world.game.run(0.3);
}

const rows = () => at('InvitationPanel', 'root/scrollView/view/content').children.length;

test('chapters open one after the other, each with its reason while it waits', async () => {
  const reasons = () =>
    at('JointPanel', 'scrollView/view/content').children.map(card => {
      const lock = card.find('title/lock')!;
      expect(card.find('title/btnMatching')!.active).toBe(!lock.active);
      return lock.active ? lock.find('txtLock')!.getComponent(Label)!.text : '';
    });
  await world.order('chapter 3');
  await open('JointPanel');
  expect(reasons().slice(0, 2)).toEqual(['通关主线第3章后开放', '通关主线第5章后开放']);
  await world.order('chapter 6');
  expect(reasons().slice(0, 3)).toEqual(['', '通关上一个副本后开放', '通关主线第7章后开放']);

  await press('JointPanel', 'scrollView/view/content/ItemCom/title/btnMatching');
  expect([said, UIMrg.isShowPanel('MatchingPanel')], 'a slot of the line-up is free').toEqual([
    ['还有空着的出战位，先派英雄上阵吧'],
    false,
  ]);
});

test('the tokens of the day are taken one by one, each when its time has come', async () => {
  const most = ConstantCfg.ins.getValue(Constant.CoopTokens, 3);
  const button = 'shangdiantu/btnToken';
  const look = () => {
    const time = at('JointPanel', `${button}/txtTime`);
    const count = at('JointPanel', `${button}/txtCount`).getComponent(RichText)!.text;
    const isReady = at('JointPanel', `${button}/Background/redot`).active;
    return [isReady, time.active ? time.getComponent(Label)!.text : count.match(/>(\d+)</)![1]];
  };
  await open('JointPanel');
  TeamMrg.ins['onToken']({ teamToken: { c: 0, nt: world.game.now + 3_725_000 } });
  expect(look()).toEqual([false, '01:02:05']);
  await press('JointPanel', button);
  world.game.now += 3_724_000;
  world.game.run(1);
  for (let left = most; left > 0; left--) {
    expect(look()).toEqual([true, String(left)]);
    await press('JointPanel', button);
    UIMrg.close('GainPanel');
  }
  expect(look()).toEqual([false, '0']);
  expect(world.role.teamToken.c).toBe(most);
});

test('a list of partners holds those of its tab only, however late the answers come', async () => {
  await open('InvitationPanel', InvitationMode.Invite);
  tap(at('InvitationPanel', 'root/tabs/tab1'));
  await world.settle();
  expect([rows(), at('InvitationPanel', 'root/empty').active], 'nobody of the other tab').toEqual([0, true]);
  await press('InvitationPanel', 'root/tabs/tab0');
  const people = rows();
  expect(people).toBeGreaterThan(0);

  // Asked for twice, everybody is there once.
  UIMrg.close('InvitationPanel');
  await open('InvitationPanel', InvitationMode.Invite);
  UIMrg.close('InvitationPanel');
  await open('InvitationPanel', InvitationMode.Invite);
  await world.settle();
  expect(rows()).toBe(people);

  await press('InvitationPanel', 'root/bottom/btnRecruit');
  expect([said, UIMrg.isShowPanel('InvitationPanel')], 'without a team nothing is announced').toEqual([
    [],
    false,
  ]);
});

test('invitations are shown once, and leave one by one', async () => {
  await world.order('invite');
  await world.order('invite');
  await open('InvitationPanel', InvitationMode.Received);
  expect([rows(), TeamMrg.ins.invitations.length]).toEqual([2, 0]);
  await press('InvitationPanel', 'root/scrollView/view/content/Item2/btnRefuse');
  expect([rows(), UIMrg.isShowPanel('InvitationPanel')]).toEqual([1, true]);
  await press('InvitationPanel', 'root/scrollView/view/content/Item2/btnRefuse');
  expect(UIMrg.isShowPanel('InvitationPanel')).toBe(false);
});

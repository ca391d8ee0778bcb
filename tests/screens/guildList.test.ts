import { beforeAll, beforeEach, expect, test } from 'vitest';
import { LanguageEnum } from '#core/LanguageEnum';
import { UIMrg } from '#core/Manager/UIMrg';
import { EditBox } from '#engine/Widgets/EditBox';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { Constant } from '#game/Config/Ids/Constant';
import { ItemId } from '#game/Config/Ids/ItemId';
import { BagMrg } from '#game/Manager/BagMrg';
import { GangMrg } from '#game/Manager/GangMrg';
import '#game/modules';
import { toldTips } from '#kit/reading/told';
import { wordsOf } from '#kit/reading/words';
import { tap } from '#kit/visit/tap';
import { Visit } from '#kit/visit/Visit';
import { TestWorld } from '#kit/world';
import { CROWD_RID, RANKS } from '../../server/features/battle/ladder';
import { inTongue } from '../../server/world/tongues';

const SECOND = 1000;
const HOUR = 3600 * SECOND;
const ROWS = 'list/scrollView/view/content';

let world: TestWorld;
let visit: Visit;
const said = toldTips();

beforeAll(async () => {
  world = await TestWorld.open();
  visit = new Visit(world);
  return () => world.close();
});
beforeEach(async () => {
  await world.order('guild none');
  world.role.guild.qt = 0;
  await world.reconnect();
  UIMrg.closeAll();
  await visit.show('GangListPanel');
});

const rows = () => visit.node('GangListPanel', ROWS).children;
const names = () => rows().map(row => wordsOf(row)[1]);
const button = (index: number) => wordsOf(rows()[index].find('btnApply')!)[0];
const type = (panel: 'GangListPanel' | 'GangCreatePanel', path: string, text: string) => {
  visit.node(panel, path).getComponent(EditBox)!.text = text;
};

test('guilds are found by name and number, whatever was asked before', async () => {
  expect(names().length).toBeGreaterThan(5);
  UIMrg.close('GangListPanel');
  UIMrg.show('GangListPanel');
  type('GangListPanel', 'list/search/txtEditBox', '大力');
  await visit.pressIn('GangListPanel', 'list/search/btnFind');
  expect(names()).toEqual(['大力出奇迹']);
  expect(visit.node('GangListPanel', 'list/search/txtEditBox').getComponent(EditBox)!.text).toBe('');
  type('GangListPanel', 'list/search/txtEditBox', 'nobody');
  await visit.pressIn('GangListPanel', 'list/search/btnFind');
  expect([names(), visit.node('GangListPanel', 'list/empty').active]).toEqual([[], true]);
  await visit.pressIn('GangListPanel', 'bottom/btnJoin');
  expect([GangMrg.ins.isMember, said]).toEqual([false, []]);

  // The question is lost with the connection, and asked again.
  tap(visit.node('GangListPanel', 'list/search/btnFind'));
  await world.reconnect();
  expect(names().length).toBeGreaterThan(5);
});

test('an application rests for half a minute, and leads into the guild when it is accepted', async () => {
  const closed = world.server.world.common.guilds.find(({ approve }) => approve === 0)!;
  const index = names().indexOf(inTongue(LanguageEnum.Chinese, closed.name));
  // A card tells more, but not under the button.
  await visit.press(rows()[index].find('btnApply')!);
  expect([button(index), UIMrg.isShowPanel('GangInfoPanel'), closed.applicants.length]).toEqual([
    '已申请',
    false,
    1,
  ]);
  closed.applicants.length = 0;
  world.game.run(31);
  expect(button(index)).toBe('申请');
  await visit.press(rows()[index].find('imgIcon')!);
  expect(visit.text('GangInfoPanel', 'root/txtName')).toBe(names()[index]);
  UIMrg.close('GangInfoPanel');

  await visit.press(rows()[index].find('btnApply')!);
  await world.pass(6 * SECOND);
  expect([GangMrg.ins.id, UIMrg.isShowPanel('GangListPanel')]).toEqual([closed.gid, false]);
});

test('nobody waits at a door where too many do; a founder waits at none', async () => {
  const [first, second] = world.server.world.common.guilds.filter(({ approve }) => approve === 0);
  first.applicants = Array.from({ length: 50 }, (_, index) => CROWD_RID + RANKS - index);
  const row = (name: string) => rows()[names().indexOf(inTongue(LanguageEnum.Chinese, name))];
  await visit.press(row(first.name).find('btnApply')!);
  expect([said, wordsOf(row(first.name).find('btnApply')!)]).toEqual([['申请人数已满'], ['申请']]);
  first.applicants = [];
  GangMrg.ins.apply([second.gid]);
  await world.give([[ItemId.Diamond, 1000]]);
  expect(second.applicants).toEqual([world.role.rid]);
  GangMrg.ins.create('门外', 1, false, '');
  await world.settle();
  expect(second.applicants).toEqual([]);
});

test.each([
  ['joined', () => visit.pressAndLose(visit.node('GangListPanel', 'bottom/btnJoin'))],
  [
    'founded',
    async () => {
      await world.give([[ItemId.Diamond, 1000]]);
      await visit.pressIn('GangListPanel', 'bottom/btnCreate');
      await visit.see('GangCreatePanel');
      type('GangCreatePanel', 'root/txtName', '断线');
      await visit.pressAndLose(visit.node('GangCreatePanel', 'root/btnCreate'));
    },
  ],
])('whoever has %s a guild comes into its hall, though the answer was lost', async (_how, enter) => {
  await enter();
  const screens = ['GangListPanel', 'GangCreatePanel', 'GangPanel'] as const;
  expect(screens.map(name => UIMrg.isShowPanel(name))).toEqual([false, false, true]);
});

test('who has left a guild waits for an hour', async () => {
  await visit.pressIn('GangListPanel', 'bottom/btnJoin');
  expect(GangMrg.ins.isMember).toBe(true);
  GangMrg.ins.leave();
  await world.settle();
  await visit.show('GangListPanel');
  said.splice(0);
  await visit.pressIn('GangListPanel', 'bottom/btnJoin');
  await visit.press(rows()[0].find('btnApply')!);
  expect([GangMrg.ins.isMember, new Set(said)]).toEqual([
    false,
    new Set(['退出公会不足1小时，不能申请加入公会']),
  ]);
  await world.pass(HOUR);
  await visit.pressIn('GangListPanel', 'bottom/btnJoin');
  expect(GangMrg.ins.isMember).toBe(true);
});

test('a guild is paid once, and founded with the flag and the words that were chosen', async () => {
  const [, price] = ConstantCfg.ins.getValues(Constant.GuildFounding)!;
  const diamonds = () => BagMrg.ins.getCount(ItemId.Diamond);
  await visit.pressIn('GangListPanel', 'bottom/btnCreate');
  await visit.see('GangCreatePanel');
  await world.own(ItemId.Diamond, 0);
  await visit.pressIn('GangCreatePanel', 'root/btnCreate');
  await world.give([[ItemId.Diamond, price * 2]]);
  const refusals = ['', '七个字的公会名', 'thirteenchars'];
  for (const name of refusals) {
    type('GangCreatePanel', 'root/txtName', name);
    await visit.pressIn('GangCreatePanel', 'root/btnCreate');
  }
  expect(said).toEqual([
    expect.stringContaining('数量不足'),
    '请输入公会名',
    '公会名字长度不能超过6字',
    '公会名字长度不能超过6字',
  ]);

  const flags = () => visit.node('GangIconPanel', 'root/scrollView/view/content').children;
  for (const flag of [4, 0, 7]) {
    await visit.pressIn('GangCreatePanel', 'root/btnIcon');
    await visit.see('GangIconPanel');
    await visit.press(flags()[flag]);
    await visit.pressIn('GangIconPanel', 'root/btnUse');
    expect(UIMrg.isShowPanel('GangIconPanel')).toBe(false);
  }
  type('GangCreatePanel', 'root/txtName', '<u>12345678');
  await visit.pressTwiceIn('GangCreatePanel', 'root/btnCreate');
  const guild = world.server.world.common.guilds.at(-1)!;
  expect([guild.name, guild.icon, guild.notice, guild.members.length]).toEqual([
    '<u>12345678',
    8,
    '欢迎加入，你就是众仙的未来',
    1,
  ]);
  expect([diamonds(), GangMrg.ins.id]).toEqual([price, guild.gid]);
  expect(
    ['GangCreatePanel', 'GangListPanel'].map(name => UIMrg.isShowPanel(name as 'GangListPanel')),
  ).toEqual([false, false]);
});

import { beforeAll, expect, test } from 'vitest';
import { UIMrg } from '#core/Manager/UIMrg';
import { ItemId } from '#game/Config/Ids/ItemId';
import { BagMrg } from '#game/Manager/BagMrg';
import { MailMrg } from '#game/Manager/MailMrg';
import '#game/modules';
import { toldTips } from '#kit/reading/told';
import { wordsOf } from '#kit/reading/words';
import { Visit } from '#kit/visit/Visit';
import { TestWorld } from '#kit/world';

const ROWS = 'root/scrollView/view/content';

let world: TestWorld;
let visit: Visit;
const said = toldTips();

beforeAll(async () => {
  world = await TestWorld.open();
  visit = new Visit(world);
  return () => world.close();
});

const gold = () => BagMrg.ins.getCount(ItemId.Gold);
const titles = () => visit.node('MailPanel', ROWS).children.map(row => wordsOf(row)[0]);
const dots = () => visit.node('MailPanel', ROWS).children.map(row => row.find('imgIcon/redDot')!.active);
const reader = (path: string) => visit.node('ReadMailPanel', `root/${path}`);

test('letters come, are read, give what is in them once, and go', async () => {
  UIMrg.closeAll();
  await visit.show('MailPanel');
  world.server.world.write(world.role, {
    mailId: 1,
    params: { name: '<size=90>{rank}&lt;' },
    items: [[1, 70]],
  });
  await world.settle();
  expect([titles().length, dots(), MailMrg.ins.redDotState]).toEqual([2, [true, true], true]);

  const before = gold();
  await visit.pressIn('MailPanel', `${ROWS}/MailItem`);
  await visit.see('ReadMailPanel');
  expect(visit.text('ReadMailPanel', `${ROWS}/txtContent`)).toContain('&lt;size=90&gt;{rank}&amp;lt;');
  await visit.pressTwiceIn('ReadMailPanel', 'root/btnReceive');
  expect([gold() - before, reader('btnReceive').active, reader('ndReceived').active]).toEqual([
    70,
    false,
    true,
  ]);
  await world.reconnect();
  expect([reader('ndReceived').active, dots()]).toEqual([true, [false, true]]);
  UIMrg.close('ReadMailPanel');

  await visit.pressTwiceIn('MailPanel', 'root/bottom/btnReceive');
  expect([UIMrg.isShowPanel('GainPanel'), dots(), MailMrg.ins.redDotState]).toEqual([
    true,
    [false, false],
    false,
  ]);
  await world.order('mail hello');
  await visit.pressTwiceIn('MailPanel', 'root/bottom/btnDelete');
  expect([titles(), said]).toEqual([['GM'], []]);
  await visit.pressIn('MailPanel', 'root/bottom/btnReceive');
  await visit.pressIn('MailPanel', 'root/bottom/btnDelete');
  expect(['empty', 'bottom'].map(name => visit.node('MailPanel', `root/${name}`).active)).toEqual([
    true,
    false,
  ]);
});

test('a letter that comes into a full mailbox takes the place of the oldest', async () => {
  for (let count = 0; count < 101; count++)
    world.server.world.write(world.role, { title: `${count}`, text: '' });
  await world.settle();
  expect(MailMrg.ins.list!.map(({ id }) => id)).toEqual(world.role.mails.map(({ id }) => id));
  expect(MailMrg.ins.list).toHaveLength(100);
  world.role.mails = [];
  await world.reconnect();
});

test('what a letter brings is not lost with the connection', async () => {
  await world.order('mail <color=#f00>open');
  await visit.show('MailPanel');
  await visit.pressIn('MailPanel', `${ROWS}/MailItem`);
  await visit.see('ReadMailPanel');
  const before = gold();
  MailMrg.ins.extract(MailMrg.ins.list![0].id);
  await world.reconnect();
  if (reader('btnReceive').active) await visit.pressIn('ReadMailPanel', 'root/btnReceive');
  expect([gold() - before, reader('ndReceived').active]).toEqual([500, true]);
});

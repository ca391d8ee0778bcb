import { beforeEach, expect, test } from 'vitest';
import { Command } from '#core/Net/Command';
import { MrgEvent } from '#game/Manager/Event/MrgEvent';
import { MailMrg } from '#game/Manager/MailMrg';
import { type MailInfo, MailState } from '#game/Protocol/Mail';
import { TestModel } from '#kit/model';

const model = new TestModel({});
const mail = MailMrg.ins;
const { Unread, Read, Taken } = MailState;

const events: string[] = [];
mail.on(MrgEvent.MailChange, () => events.push('mails'), events);
mail.on(MrgEvent.RedDotStateChange, () => events.push(`dot ${mail.redDotState}`), events);
const takeEvents = () => events.splice(0);

const letter = (id: number, st = Unread, ah: number[] = []): MailInfo => ({
  id,
  sid: 0,
  ti: '',
  ct: '',
  pl: {},
  time: 0,
  st,
  ah,
});
const tellList = (...l: MailInfo[]) => model.tell(Command.MailListResp, { l });
const states = () => mail.list?.map(({ id, st }) => [id, st]);

beforeEach(() => {
  mail.init();
  tellList();
  model.takeRequests();
  takeEvents();
});

test('new mails come to the front, and the next list replaces all', () => {
  tellList(letter(1, Read));
  model.tell(Command.NewMailNotifyResp, { mail: letter(2) });
  expect(states()).toEqual([
    [2, Unread],
    [1, Read],
  ]);
  tellList(letter(3, Read));
  expect(states()).toEqual([[3, Read]]);
  expect(takeEvents()).toEqual(['mails', 'dot true', 'mails', 'dot false', 'mails']);
});

test('items in a read mail keep the red dot until they are taken', () => {
  tellList(letter(1, Read, [1, 100]), letter(2, Taken, [1, 100]));
  mail.extract(1);
  model.tell(Command.ExtractAttachResp, { info: { id: 1, st: Taken } });
  expect(takeEvents()).toEqual(['dot true', 'mails', 'dot false', 'mails']);
});

test('only unread mails are opened, and one reply is heard for a request', () => {
  tellList(letter(1), letter(2), letter(3, Read));
  for (const info of mail.list!) mail.openMail(info);
  expect(model.takeRequests()).toEqual([1, 2].map(id => [Command.OpenMailReq, { id }]));
  model.tell(Command.OpenMailResp, { info: { id: 2, st: Read } });
  model.tell(Command.OpenMailResp, { info: { id: 1, st: Read } });
  expect(states()).toEqual([
    [1, Unread],
    [2, Read],
    [3, Read],
  ]);
});

test('everything is taken at once and shown; what is done with is deleted', () => {
  tellList(letter(1, Read, [1, 5]), letter(2, Read, [2, 5]), letter(3));
  takeEvents();
  mail.extractAll();
  const list = [1, 2, 99].map(id => ({ id, st: Taken }));
  model.tell(Command.ExtractAllhResp, { list, items: [[1, 5]] });
  mail.extractAll();
  model.tell(Command.ExtractAllhResp, { list: [], items: [] });
  expect(model.takePanels()).toEqual([['GainPanel', [[1, 5]]]]);
  mail.deleteAll();
  model.tell(Command.DelMailResp, { ids: [1, 2] });
  mail.deleteAll();
  model.tell(Command.DelMailResp, { ids: [1, 2] });
  expect(states()).toEqual([[3, Unread]]);
  expect(takeEvents()).toEqual(['mails', 'mails']);
});

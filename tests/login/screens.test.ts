import { beforeEach, expect, test, vi } from 'vitest';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { type PanelRef, UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { engine } from '#engine/Engine';
import { Label } from '#engine/Widgets/Label';
import { LabelOutline } from '#engine/Widgets/LabelOutline';
import { Sprite } from '#engine/Widgets/Sprite';
import { LoginMrg } from '#game/Manager/LoginMrg';
import { CadpaPanel } from '#game/Module/Loading/CadpaPanel';
import { LoginPanel } from '#game/Module/Login/LoginPanel';
import { NoticePanel } from '#game/Module/Login/NoticePanel';
import { ServerListPanel } from '#game/Module/Login/ServerListPanel';
import type { CenterLoginData, LoginNotice, ServerEntry } from '#game/Protocol/LoginCentre';
import { openScreen, tap } from '#kit/screen';
import { loadTables } from '../../server/tables';

loadTables('build/resources');
const { game } = openScreen();

/** The results of the presses. */
let heard: string[] = [];
vi.spyOn(GeneralTips, 'show').mockImplementation(text => void heard.push(text));
vi.spyOn(SoundMrg, 'click').mockImplementation(() => void heard.push('click'));
vi.spyOn(LoginMrg.ins, 'loginToGame').mockImplementation(({ name }) => void heard.push(`to ${name}`));

const server = (status: number): ServerEntry => ({ id: status, name: `S${status}`, status, host: '' });

function show(proposed: ServerEntry, notice?: LoginNotice): void {
  const lists = {
    server_name_list: [],
    my_server_list: [3, 6, 2].map(server),
    server_list: [1, 2, 3, 4, 5, 6, 7, 9].map(server),
  };
  const data: CenterLoginData = {
    user_id: 'me',
    account: 'mine',
    token: '',
    server: proposed,
    notice,
    ...lists,
  };
  UIMrg.show(LoginPanel, data);
  game.run(0.2);
}

const at = (panel: PanelRef, path: string) => UIMrg.getPanel(panel)!.getNode(path)!;

function press(panel: PanelRef, path: string): string[] {
  tap(at(panel, path));
  game.run(0.2);
  return heard.splice(0);
}

beforeEach(() => {
  UIMrg.closeAll();
  heard = [];
});

test.each([
  [1, '维护', '#a7b9d3', '#044496', ['click', '服务器维护中']],
  [2, '爆满', '#fd7655', '#bd3c1f', ['click', '服务器已爆满']],
  [3, '流畅', '#a9fb7f', '#367d2d', ['click', 'to S3']],
])('the login screen proposes a server in state %d', (status, text, color, outline, told) => {
  show(server(status));
  const txtState = at(LoginPanel, 'server/layout/txtState');
  expect([
    at(LoginPanel, 'server/txtName').getComponent(Label)!.text,
    txtState.getComponent(Label)!.text,
    txtState.color.toHex(),
    txtState.getComponent(LabelOutline)!.color.toHex(),
    at(LoginPanel, 'server/layout/imgState').getComponent(Sprite)!.frame?.name,
  ]).toEqual([`S${status}`, text, color, outline, `state${status}`]);
  expect(press(LoginPanel, 'btnLogin')).toEqual(told);
});

test('a server in a state without words is shown by its name, and cannot be entered', () => {
  show(server(7));
  expect(at(LoginPanel, 'server/layout').active).toBe(false);
  expect(press(LoginPanel, 'btnLogin')).toEqual(['click']);
});

test('each notice opens by itself once', () => {
  const isOpen = () => UIMrg.isShowPanel(NoticePanel);
  const text = () => at(NoticePanel, 'root/scrollView/view/content/notice').getComponent(Label)!.text;
  const seen = [5, 5, 6].map(id => {
    show(server(3), { id, content: `news ${id}` });
    const opened = isOpen() && text();
    UIMrg.closeAll();
    return opened;
  });
  expect(seen).toEqual(['news 5', false, 'news 6']);

  show(server(3));
  expect(isOpen()).toBe(false);
  press(LoginPanel, 'btnNotice');
  expect(text()).toBe('暂无公告');
});

test('a long notice can be read to its end before a touch closes it', () => {
  show(server(3), { id: 7, content: 'news\n'.repeat(60) });
  const content = at(NoticePanel, 'root/scrollView/view/content');
  const { y } = content;
  const centre = engine.stage.toWorld({ x: 0, y: 0 });
  engine.touch.start(1, centre);
  for (let step = 1; step <= 10; step++) {
    engine.touch.move(1, { x: centre.x, y: centre.y + step * 20 });
    game.step();
  }
  engine.touch.end(1, { x: centre.x, y: centre.y + 200 });
  expect(content.y - y).toBeGreaterThan(100);
  expect(UIMrg.isShowPanel(NoticePanel)).toBe(true);
  // A touch on a list that still moves only stops it.
  game.run(2);
  tap({ x: 0, y: 0 });
  expect(UIMrg.isShowPanel(NoticePanel)).toBe(false);
});

test('the list shows the servers of the player and all others, in their order', () => {
  for (let round = 0; round < 2; round++) {
    show(server(3));
    expect(press(LoginPanel, 'server')).toEqual(['click']);
    const rows = (list: string) =>
      at(ServerListPanel, `root/${list}Scroll/view/content`).children.map(row => {
        const icon = row.find('imgState')!;
        const name = row.find('txtName')!.getComponent(Label)!.text;
        const mark = row.find('xinfu')!.active ? ' new' : '';
        return `${name} ${icon.active && icon.getComponent(Sprite)!.frame?.name}${mark}`;
      });
    expect(rows('cur')).toEqual(['S3 state3', 'S2 state1']);
    const all = [
      'S1 state1',
      'S2 state1',
      'S3 state3',
      'S4 state2',
      'S5 state2',
      'S7 state3 new',
      'S9 false',
    ];
    expect(rows('all')).toEqual(all);
    if (round === 0) UIMrg.closeAll();
  }

  const isShown = () => ['cur', 'all'].map(list => at(ServerListPanel, `root/${list}Scroll`).active);
  expect(isShown()).toEqual([true, false]);
  press(ServerListPanel, 'root/toggles/all');
  expect(isShown()).toEqual([false, true]);
  const answers = at(ServerListPanel, 'root/allScroll/view/content').children.map(row => {
    tap(row);
    return heard.splice(0).slice(1);
  });
  expect(answers).toEqual([['服务器维护中'], ['服务器已爆满'], ['to S3'], [], [], [], []]);

  expect(press(ServerListPanel, 'root/btnClose')).toEqual(['click']);
  expect(UIMrg.isShowPanel(ServerListPanel)).toBe(false);
});

test('the age rating opens from its badge, and closes by its button or any touch', () => {
  show(server(3));
  for (const close of [() => press(CadpaPanel, 'root/btnClose'), () => tap({ x: 0, y: 0 })]) {
    press(LoginPanel, 'cadpa');
    expect(UIMrg.isShowPanel(CadpaPanel)).toBe(true);
    close();
    expect(UIMrg.isShowPanel(CadpaPanel)).toBe(false);
  }
});

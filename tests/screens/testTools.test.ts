import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { LangCfg } from '#core/Config/LangCfg';
import { LanguageEnum } from '#core/LanguageEnum';
import { UIMrg } from '#core/Manager/UIMrg';
import { GameClient } from '#core/Net/GameClient';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { engine } from '#engine/Engine';
import { EditBox } from '#engine/Widgets/EditBox';
import { Toggle } from '#engine/Widgets/Toggle';
import { BagMrg } from '#game/Manager/BagMrg';
import { ComboBoxCom } from '#game/Module/Coms/Choice/ComboBoxCom';
import { ComboBoxData } from '#game/Module/Coms/Choice/ComboBoxData';
import { GMHotCom } from '#game/Module/GM/Com/GMHotCom';
import '#game/modules';
import { elementNode } from '#kit/element';
import { chineseWords } from '#kit/reading/chineseWords';
import { toldTips } from '#kit/reading/told';
import { wordsOf } from '#kit/reading/words';
import { tap } from '#kit/visit/tap';
import { TestWorld } from '#kit/world';
import { ComboBox } from '#view';

let world: TestWorld;
const said = toldTips();

beforeAll(async () => {
  world = await TestWorld.open();
  GMHotCom.create(UIMrg.root);
  return () => world.close();
});
beforeEach(() => {
  UIMrg.closeAll();
});

const at = (path: string) => UIMrg.getPanel('NetCmdPanel')!.getNode(path)!;

async function openConsole(): Promise<void> {
  UIMrg.show('NetCmdPanel');
  await world.until(() => UIMrg.isShowPanel('NetCmdPanel'));
}

test.each([
  ['three quick taps', [0, 300, 700], true],
  ['a pause before the third', [0, 300, 900], false],
])('the corner after %s', async (_case, times, opens) => {
  const { width, height } = engine.stage;
  const start = (world.game.now += 10_000);
  for (const time of times) {
    world.game.now = start + time;
    tap({ x: width / 2 - 20, y: height / 2 - 20 });
    tap({ x: 0, y: 0 });
  }
  await world.settle();
  world.game.run(0.2);
  expect(UIMrg.isShowPanel('NetCmdPanel')).toBe(opens);
});

test.each([
  ['0x0C01', '', [[3073, {}]]],
  [' 3073abc', '{"a":[1]}', [[3073, { a: [1] }]]],
  ['abc', '', '输入合法指令'],
  ['3073', '{a', null],
])('the console sends "%s" with "%s"', async (command, parameters, result) => {
  await openConsole();
  const send = vi.spyOn(GameClient.ins, 'send').mockReturnValue(0);
  const [txtCMD, txtParam] = ['txtCMD', 'txtParam'].map(name => at(`root/${name}`).getComponent(EditBox)!);
  at('root/toggle1').getComponent(Toggle)!.checked = true;
  txtCMD.text = command;
  txtParam.text = parameters;
  tap(at('root/btnSend'));
  const sent = send.mock.calls.map(call => [...call]);
  send.mockRestore();
  expect([sent, said]).toEqual([
    Array.isArray(result) ? result : [],
    typeof result === 'string' ? [result] : [],
  ]);
  expect([txtCMD.text, txtParam.text]).toEqual([command, sent.length > 0 ? '' : parameters]);
});

test('orders reach the server from test channels alone', async () => {
  await openConsole();
  const order = async () => {
    const before = BagMrg.ins.getCount(1);
    // Not as a double tap.
    world.game.run(0.5);
    at('root/txtGM').getComponent(EditBox)!.text = 'additem 1 70';
    tap(at('root/btnGM'));
    await world.settle();
    return BagMrg.ins.getCount(1) - before;
  };
  expect(await order()).toBe(70);
  const { channel } = world.role;
  Object.defineProperty(world.role, 'channel', { value: 'shop', configurable: true });
  expect([await order(), said]).toEqual([0, ['无权使用GM指令']]);
  Object.defineProperty(world.role, 'channel', { value: channel, configurable: true });
});

test('a combo box tells of every pick; its menu closes at a touch beside it', () => {
  const view = elementNode(ComboBox({ name: 'combo' }));
  UIMrg.root.addChild(view);
  const box = ComboBoxCom.create(view);
  let changes = 0;
  box.on(UIEvent.Changed, () => changes++, box);
  const seen = () => [box.data?.text ?? null, changes];
  box.items = ['a', 'b', 'c'].map(text => new ComboBoxData(text));
  expect(seen()).toEqual(['a', 1]);
  box.index = 2;
  box.index = 5;
  expect(seen()).toEqual(['c', 2]);

  const menu = () => UIMrg.root.children.find(node => node.name === 'menu') ?? null;
  tap(view);
  world.game.run(0.3);
  const lines = menu()!.find('root/view/content')!.children;
  expect(lines.map(node => node.name)).toEqual(['Item', 'Line', 'Item', 'Line', 'Item']);
  tap(lines[4]);
  expect([...seen(), menu()]).toEqual(['c', 3, null]);
  // The second tap on the box closes the menu, and does not open it again.
  for (const _ of [1, 2]) {
    tap(view);
    world.game.run(0.3);
  }
  expect(menu()).toBe(null);

  box.items = [new ComboBoxData('only')];
  tap(view);
  expect(menu()!.find('root/view/content')!.children).toHaveLength(1);
  box.items = [];
  expect(seen()).toEqual([null, 4]);
  box.destroy();
});

test('the console changes the language of all screens, by a pick only', async () => {
  const heroes = async () => {
    UIMrg.show('CardPanel');
    await world.until(() => UIMrg.isShowPanel('CardPanel'), 'the heroes');
    const words = wordsOf(UIMrg.getPanel('CardPanel')!.view);
    UIMrg.closeAll();
    return chineseWords(words).length;
  };
  LangCfg.setLang(LanguageEnum.TW);
  expect(await heroes()).toBeGreaterThan(0);
  await openConsole();
  world.game.step();
  tap(at('root/lang'));
  world.game.run(0.3);
  const menu = UIMrg.root.children.find(node => node.name === 'menu')!;
  tap(menu.find('root/view/content')!.children[2]);
  expect([LangCfg.isLang(LanguageEnum.English), await heroes()]).toEqual([true, 0]);
  LangCfg.setLang(LanguageEnum.Chinese);
});

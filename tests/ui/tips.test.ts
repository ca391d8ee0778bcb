import { beforeAll, beforeEach, expect, test } from 'vitest';
import { UIMrg } from '#core/Manager/UIMrg';
import { AlertPanel } from '#core/Module/Alert/AlertPanel';
import { AlertType, AlertVO } from '#core/Module/Alert/AlertVO';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { RuleTips } from '#core/Module/Tips/RuleTips';
import { ScrollTips } from '#core/Module/Tips/ScrollTips';
import { Node } from '#engine/Scene/Node';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { openScreen, tap } from '#kit/screen';

const { game, root } = openScreen();

// The game loads both panels first, since only the first text would be shown while a panel is loading.
beforeAll(() => {
  GeneralTips.show('');
  ScrollTips.show('');
  game.run(5);
});

beforeEach(() => {
  UIMrg.closeAll();
  game.run(10);
});

function ask(content: string, type: AlertType, answers: string[]): AlertVO {
  const vo = new AlertVO<string>();
  return Object.assign(vo, {
    content,
    type,
    data: content,
    confirm: (data: string | null) => answers.push(`yes ${data}`),
    cancel: (data: string | null) => answers.push(`no ${data}`),
  });
}

const button = (name: string) => UIMrg.getPanel(AlertPanel)!.getNode(`root/bottom/${name}`)!;

test('a dialog shows the buttons of its type and calls the answer that was pressed', () => {
  const answers: string[] = [];
  UIMrg.show(AlertPanel, ask('one', AlertType.Confirm, answers));
  game.step(3);
  expect([button('btnConfirm').active, button('btnCancel').active, button('btnConfirm').x]).toEqual([
    true,
    false,
    0,
  ]);
  expect(button('btnConfirm').find('Background/txtLabel')!.getComponent(Label)!.text).toBe('确定');
  tap(button('btnConfirm'));

  UIMrg.show(AlertPanel, ask('two', AlertType.ConfirmAndCancel, answers));
  const width = UIMrg.getPanel(AlertPanel)!.getNode('root')!.width;
  expect(button('btnConfirm').x).toBeCloseTo(0.197 * width);
  tap(button('btnCancel'));
  expect(answers).toEqual(['yes one', 'no two']);
  expect(UIMrg.isShowPanel(AlertPanel)).toBe(false);
});

test('a dialog always shows what its buttons do', () => {
  const answers: string[] = [];
  const first = ask('first', AlertType.Confirm, answers);
  const second = ask('second', AlertType.Confirm, answers);
  UIMrg.show(AlertPanel, first);
  game.step(3);
  // Asked from outside, the new question takes the old one's place with its texts.
  UIMrg.show(AlertPanel, Object.assign(second, { confirmLabel: 'OK', title: '?' }));
  expect(button('btnConfirm').find('Background/txtLabel')!.getComponent(Label)!.text).toBe('OK');
  // Asked by an answer, it stays open.
  second.confirm = () => UIMrg.show(AlertPanel, first);
  tap(button('btnConfirm'));
  expect(UIMrg.isShowPanel(AlertPanel)).toBe(true);
  game.run(0.5);
  tap(button('btnConfirm'));
  expect(answers).toEqual(['yes first']);
});

test('toasts come one after the other, five at most, and the panel goes with the last', () => {
  for (let i = 0; i < 10; i++) GeneralTips.show(`${i}`);
  game.step(3);
  const panel = UIMrg.getPanel(GeneralTips)!;
  const counts: number[] = [];
  for (let i = 0; i < 6; i++) {
    game.run(0.22);
    counts.push(panel.coms.length);
  }
  expect(counts).toEqual([2, 3, 4, 5, 5, 5]);
  const [oldest, next] = panel.coms;
  expect(oldest.view.y - next.view.y).toBeGreaterThan(0);
  game.run(6);
  expect([panel.coms.length, panel.isShow]).toEqual([0, false]);
});

test('a long toast stays on its band', () => {
  GeneralTips.show('Only a leader who is gone for over 2 days can be impeached!');
  game.step(3);
  const band = UIMrg.getPanel(GeneralTips)!.coms[0].getNode('root')!;
  expect(band.find('txtTips')!.worldBox().width).toBeLessThan(band.width);
  game.run(5);
});

test('a toast closes an open dialog without an answer, and waits while a dialog is open', () => {
  const answers: string[] = [];
  GeneralTips.show('a');
  UIMrg.show(AlertPanel, ask('q', AlertType.Confirm, answers));
  game.step(3);
  expect(UIMrg.isShowPanel(GeneralTips)).toBe(false);
  GeneralTips.show('b');
  game.run(0.5);
  expect([UIMrg.isShowPanel(AlertPanel), UIMrg.getPanel(GeneralTips)!.coms.length, answers]).toEqual([
    false,
    2,
    [],
  ]);
});

test('an answer that fails is reported, and the dialog closes all the same', () => {
  const vo = ask('q', AlertType.Confirm, []);
  vo.confirm = () => {
    throw new Error('broken answer');
  };
  UIMrg.show(AlertPanel, vo);
  game.step(3);
  tap(button('btnConfirm'));
  expect([UIMrg.isShowPanel(AlertPanel), game.takeErrors()]).toEqual([false, ['broken answer']]);
});

test('a toast that a dialog has hidden goes on where it stood', () => {
  // Those of other tests go first.
  GeneralTips.show('');
  game.run(5);
  GeneralTips.show('a');
  game.run(0.8);
  const [toast] = UIMrg.getPanel(GeneralTips)!.coms;
  UIMrg.show(AlertPanel, ask('q', AlertType.Confirm, []));
  game.run(2);
  expect(toast.isValid).toBe(true);
  GeneralTips.show('b');
  expect(toast.getNode('root')!.opacity).toBe(255);
  game.run(0.8);
  expect([toast.isValid, UIMrg.getPanel(GeneralTips)!.coms.length]).toEqual([false, 1]);
});

test('texts of the marquee keep their distance and leave to the left', () => {
  ScrollTips.show('the first text of all');
  ScrollTips.show('the second');
  game.step(3);
  const panel = UIMrg.getPanel(ScrollTips)!;
  const strip = panel.getNode('root')!.width;
  while (panel.coms.length < 2) game.step();
  const [first, second] = panel.coms.map(item => item.view);
  expect(strip - (first.x + first.width)).toBeGreaterThanOrEqual(ScrollTips.SpaceX);
  expect(second.x).toBeGreaterThan(strip - 10);
  game.run((strip + 1000) / ScrollTips.Speed);
  expect(panel.isShow).toBe(false);
});

test('rules stand below their button, and the touch that closes them reaches the control beneath', () => {
  const button = new Node('button');
  button.setSize(100, 80);
  button.setPosition(0, 300);
  let pressed = 0;
  button.on(TouchType.End, () => pressed++);
  root.insertChild(button, 0);
  RuleTips.show(button, '', 'Rules');
  game.run(0.5);
  const panel = UIMrg.getPanel(RuleTips)!;
  expect(panel.getNode('root')!.y).toBeCloseTo(250);
  expect(panel.getNode('root/txtTitle')!.getComponent(Label)!.text).toBe('规则');
  tap(button);
  expect([panel.isShow, pressed]).toEqual([false, 1]);
  button.destroy();
});

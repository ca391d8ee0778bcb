import { describe, expect, it } from 'vitest';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Button } from '#engine/Widgets/Button';
import { EditBox } from '#engine/Widgets/EditBox';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { Toggle } from '#engine/Widgets/Toggle';
import { device, finger, show } from './scene';

describe('a button', () => {
  const button = { width: 100, height: 50, scaleX: -2, parts: [{ type: 'Button', zoom: 0.5 }] };

  it('gives way under the finger and always gets its own size back', () => {
    const node = show(button);
    finger.press(0, 0);
    device.run(0.2);
    expect([node.scaleX, node.scaleY]).toEqual([-1, 0.5]);
    finger.move([400, 0]);
    device.run(0.2);
    expect([node.scaleX, node.scaleY]).toEqual([-2, 1]);
    finger.move([0, 0]);
    device.run(0.2);
    node.removeFromParent();
    expect([node.scaleX, node.scaleY]).toEqual([-2, 1]);
  });

  it('does not fight a motion that scales it', () => {
    const node = show(button);
    finger.press(0, 0);
    node.scale = 3;
    finger.release(0, 0);
    device.run(0.2);
    expect(node.scaleX).toBe(3);
  });

  it('keeps its touch from its ancestors only while it is interactable', () => {
    const view = show({ width: 200, height: 200, children: [button] });
    let ends = 0;
    view.on(TouchType.End, () => ends++);
    finger.tap(0, 0);
    expect(ends).toBe(0);
    view.children[0].getComponent(Button)!.interactable = false;
    finger.tap(0, 0);
    expect(ends).toBe(1);
  });
});

it('toggles tell of a player, not of the code, and one of a group is on', () => {
  const tab = (x: number, checked: boolean) => ({
    x,
    width: 50,
    height: 50,
    parts: [{ type: 'Toggle', checkMark: 'mark', checked }],
    children: [{ name: 'mark' }],
  });
  const group = show({ parts: [{ type: 'ToggleGroup' }], children: [tab(-100, true), tab(100, false)] });
  const toggles = group.children.map(node => node.getComponent(Toggle)!);
  const heard: unknown[] = [];
  for (const { node } of toggles) node.on(Toggle.Changed, toggle => heard.push(toggles.indexOf(toggle)));
  const marks = () => group.children.map(node => node.children[0].active);

  expect(marks()).toEqual([true, false]);
  finger.tap(100, 0);
  finger.tap(100, 0);
  expect([marks(), heard]).toEqual([[false, true], [1]]);
  toggles[0].checked = true;
  expect([marks(), heard]).toEqual([[true, false], [1]]);
  toggles[1].interactable = false;
  finger.tap(100, 0);
  expect(marks()).toEqual([true, false]);
});

describe('an edit box', () => {
  const box = { width: 300, height: 60, parts: [{ type: 'EditBox', maxLength: 6 }] };

  it('takes what a player types, which a handler may cut', () => {
    const node = show(box);
    const edit = node.getComponent(EditBox)!;
    const heard: string[] = [];
    for (const event of [EditBox.Began, EditBox.TextChanged, EditBox.Return, EditBox.Ended]) {
      node.on(event, () => heard.push(`${event.replace('edit-box-', '')} ${edit.text}`));
    }
    node.on(EditBox.TextChanged, () => (edit.text = edit.text.slice(0, 4)));
    edit.text = '国';
    finger.tap(0, 0);
    device.textInput.type('王陛下万岁万岁');
    device.step();
    device.textInput.type('!');
    device.textInput.enter();
    device.step();
    expect(heard).toEqual([
      'began 国',
      'text-changed 国王陛下万岁',
      'text-changed 国王陛下!',
      'return 国王陛下',
      'ended 国王陛下',
    ]);
    expect(device.textInput.isOpen).toBe(false);
  });

  it('ends the typing when its view goes away', () => {
    const node = show(box);
    finger.tap(0, 0);
    node.removeFromParent();
    expect(device.textInput.isOpen).toBe(false);
  });
});

describe('text sizes', () => {
  it('are right as soon as the text is set', () => {
    const label = show({ parts: [{ type: 'Label', fontSize: 20 }] }).getComponent(Label)!;
    label.text = '一二三';
    expect([label.node.width, label.node.height]).toEqual([60, 25]);
    label.fontSize = 40;
    expect(label.node.width).toBe(120);
    label.overflow = 'height';
    label.node.width = 80;
    expect([label.node.width, label.node.height]).toEqual([80, 100]);

    const rich = show({ parts: [{ type: 'RichText', fontSize: 20 }] }).getComponent(RichText)!;
    rich.text = '<b>一二<size=40>三</size></b>';
    expect([rich.node.width, rich.node.height]).toEqual([80, 50]);
    rich.maxWidth = 60;
    expect([rich.node.width, rich.node.height]).toEqual([40, 75]);
  });
});

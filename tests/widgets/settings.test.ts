import { expect, it } from 'vitest';
import { picture } from '#engine/Draw/picture';
import { componentClass } from '#engine/Scene/Component';
import type { Node } from '#engine/Scene/Node';
import { device, show, type ViewData } from './scene';

const cell = (name: string): ViewData => ({ name, width: 40, height: 40 });
const xOf = (path: string) => (node: Node) => node.find(path)!.x;
const width = (node: Node) => node.width;

it.each<[part: string, first: object, change: object, read: (node: Node) => number, after: number]>([
  ['Layout', { direction: 'horizontal' }, { spacingX: 10 }, xOf('b'), -30],
  ['Layout', { direction: 'horizontal' }, { backward: true }, xOf('b'), 40],
  ['Layout', { direction: 'horizontal' }, { resize: 'container' }, width, 80],
  ['ScrollView', { content: 'a/content' }, { horizontal: true }, xOf('a/content'), 30],
  ['Label', { text: 'ab', fontSize: 20 }, { text: '' }, width, 0],
  ['ProgressBar', { bar: 'a', progress: 0.5 }, { length: 100 }, node => node.find('a')!.width, 50],
  ['Toggle', { checkMark: 'a' }, { checkMark: 'b' }, node => Number(node.find('b')!.active), 0],
])('a change of a setting shows in the next frame: %s %o %o', (type, first, change, read, after) => {
  const content = { ...cell('content'), width: 100, x: 70 };
  const children = [{ ...cell('a'), children: [content] }, cell('b')];
  const node = show({ width: 200, height: 100, parts: [{ type, ...first }], children });
  expect(read(node)).not.toBe(after);
  Object.assign(node.getComponent(componentClass(type))!, change);
  device.step();
  expect(read(node)).toBe(after);
});

it.each([
  ['Sprite', { mode: 'sliced' }],
  ['Sprite', { fillStart: 0.5 }],
  ['Sprite', { blend: 'add' }],
  ['Mask', { inverted: true }],
  ['EditBox', { fontSize: 30 }],
  ['LabelOutline', { width: 5 }],
  ['RichText', { align: 'right' }],
])('a picture is drawn anew for a changed setting, and only then: %s %o', (type, change) => {
  const node = show({ width: 50, height: 50, parts: [{ type }] });
  const component = node.getComponent(componentClass(type))!;
  const versions = [0, 1, 2].map(round => {
    if (round > 0) Object.assign(component, change);
    device.step();
    return picture.version;
  });
  expect([versions[1] > versions[0], versions[2] > versions[1]]).toEqual([true, false]);
});

import { describe, expect, it } from 'vitest';
import { engine } from '#engine/Engine';
import type { Node } from '#engine/Scene/Node';
import { cloneNode } from '#engine/Scene/Prefab';
import { Label } from '#engine/Widgets/Label';
import { Layout } from '#engine/Widgets/Layout';
import { ProgressBar } from '#engine/Widgets/ProgressBar';
import { device, show, type ViewData } from './scene';

const cell = (width: number, height: number): ViewData => ({ width, height });
const placesOf = (node: Node) => node.children.map(child => [child.x, child.y]);

describe('a layout', () => {
  const cells = [cell(20, 10), cell(40, 30), cell(20, 10)];

  it.each<[string, object, number[], number[][]]>([
    [
      'stands in a row',
      { direction: 'horizontal', spacingX: 10, paddingLeft: 5 },
      [200, 100],
      [
        [-85, 0],
        [-45, 0],
        [-5, 0],
      ],
    ],
    [
      'begins at the other end',
      { direction: 'horizontal', backward: true, paddingRight: 5 },
      [200, 100],
      [
        [85, 0],
        [55, 0],
        [25, 0],
      ],
    ],
    [
      'closes around a column, which runs downwards',
      { direction: 'vertical', resize: 'container', spacingY: 5, paddingTop: 10, align: 'start' },
      [200, 70],
      [
        [-90, 20],
        [-80, -5],
        [-90, -30],
      ],
    ],
    [
      'shares its length',
      { direction: 'horizontal', resize: 'children', align: 'end' },
      [200, 100],
      [
        [-200 / 3, -45],
        [0, -35],
        [200 / 3, -45],
      ],
    ],
    [
      'breaks rows where they are full, and stands in the middle as a block',
      { direction: 'grid', resize: 'container', columns: 2, spacingX: 10, spacingY: 10, align: 'center' },
      [70, 50],
      [
        [-25, 20],
        [15, 10],
        [-25, -20],
      ],
    ],
  ])('%s', (_name, fields, size, places) => {
    const node = show({ width: 200, height: 100, parts: [{ type: 'Layout', ...fields }], children: cells });
    expect([node.width, node.height]).toEqual(size);
    placesOf(node).forEach(([x, y], at) => {
      expect(x).toBeCloseTo(places[at][0]);
      expect(y).toBeCloseTo(places[at][1]);
    });
  });

  it('follows what becomes of its children, in the frame in which it happens', () => {
    const row = { type: 'Layout', direction: 'horizontal', resize: 'container' };
    const node = show({ parts: [row], children: [cell(10, 10), cell(20, 10), cell(30, 10)] });
    const [first, second] = node.children;
    const widthAfter = (change: () => void) => {
      change();
      device.step();
      return node.width;
    };
    expect(widthAfter(() => {})).toBe(60);
    expect(widthAfter(() => (second.active = false))).toBe(40);
    expect(widthAfter(() => (first.width = 15))).toBe(45);
    expect(widthAfter(() => second.removeFromParent())).toBe(45);
    expect(widthAfter(() => (second.width = 500))).toBe(45);
    expect(widthAfter(() => (node.getComponent(Layout)!.paddingLeft = 5))).toBe(50);
    widthAfter(() => (first.siblingIndex = 1));
    expect(first.x).toBeGreaterThan(node.children[0].x);
  });

  it('settles nested ones from the inside, on the first frame and on demand', () => {
    const column = { type: 'Layout', direction: 'vertical', resize: 'container' };
    const text = { type: 'Label', text: '一二三四五六', fontSize: 20, overflow: 'height' };
    const node = show({
      parts: [column],
      children: [{ parts: [column], children: [{ width: 60, parts: [text] }, cell(10, 10)] }, cell(10, 10)],
    });
    expect(node.height).toBe(70);
    const label = node.children[0].children[0].getComponent(Label)!;
    label.text = '一';
    for (const item of [node.children[0], node]) item.getComponent(Layout)!.updateLayout();
    expect(node.height).toBe(45);
  });

  it('acts only on demand when it is disabled', () => {
    const layout = { type: 'Layout', direction: 'vertical', resize: 'container', enabled: false };
    const node = show({ parts: [layout], children: [cell(10, 10), cell(10, 10)] });
    expect(node.height).toBe(0);
    node.getComponent(Layout)!.updateLayout();
    node.children[0].active = false;
    device.step();
    expect(node.height).toBe(20);
  });
});

describe('an alignment', () => {
  it.each<[string, object, number[]]>([
    ['stretches', { left: 10, right: 30, top: 0, bottom: 20 }, [-10, 10, 360, 180]],
    ['pins to a corner', { right: 10, top: 20 }, [165, 60, 50, 40]],
    ['centres with an offset', { centerX: 5, bottom: 0 }, [5, -80, 50, 40]],
  ])('%s', (_name, fields, place) => {
    const child = { ...cell(50, 40), parts: [{ type: 'Alignment', ...fields }] };
    const { x, y, width, height } = show({ width: 400, height: 200, children: [child] }).children[0];
    expect([x, y, width, height]).toEqual(place);
  });

  it('follows the window through several levels, also when it changed while the view was away', () => {
    const pinned = { type: 'Alignment', left: 0, right: 0, top: 0, bottom: 0 };
    const view = show({ parts: [pinned], children: [{ parts: [pinned] }] });
    const inner = view.children[0];
    expect(inner.height).toBe(1280);
    engine.stage.fit(720, 1500);
    device.step();
    expect(inner.height).toBe(1500);
    view.removeFromParent();
    engine.stage.fit(720, 1280);
    engine.stage.addChild(view);
    device.step();
    expect(inner.height).toBe(1280);
  });

  it('leaves alone what a layout places', () => {
    const stretched = { type: 'Alignment', left: -5, right: -5, top: 0 };
    const row = { type: 'Layout', direction: 'horizontal', resize: 'container', paddingLeft: 10 };
    const node = show({ height: 40, parts: [row], children: [{ ...cell(50, 20), parts: [stretched] }] });
    expect([node.width, node.children[0].y]).toEqual([60, 10]);
  });

  it('reports a size that depends on itself, once, and lets the frame go on', () => {
    const stretched = { type: 'Alignment', top: 0, bottom: 0 };
    const column = { type: 'Layout', direction: 'vertical', resize: 'container' };
    show({ name: 'circle', parts: [stretched, column], children: [cell(10, 10)] });
    expect(device.takeErrors()).toEqual(['the size of "circle" depends on itself']);
    device.step();
  });
});

it('a bar keeps its full length through copies', () => {
  const bar = { name: 'bar', width: 80, height: 10, anchorX: 0 };
  const node = show({ parts: [{ type: 'ProgressBar' }], children: [bar] });
  const progress = node.getComponent(ProgressBar)!;
  const widthAt = (share: number) => {
    progress.progress = share;
    return node.children[0].width;
  };
  expect([0.25, 3, -1, Number.NaN].map(widthAt)).toEqual([20, 80, 0, 0]);
  widthAt(0.5);
  const copy = cloneNode(node);
  expect(copy.children[0].width).toBe(40);
  copy.getComponent(ProgressBar)!.progress = 1;
  expect(copy.children[0].width).toBe(80);
});

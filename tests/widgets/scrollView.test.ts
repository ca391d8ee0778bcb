import { describe, expect, it } from 'vitest';
import { engine } from '#engine/Engine';
import type { Node } from '#engine/Scene/Node';
import { TouchType } from '#engine/Touch/SceneTouch';
import { ScrollView } from '#engine/Widgets/ScrollView';
import { turnWheel } from '#engine/Widgets/turnWheel';
import { device, finger, show, type ViewData } from './scene';

/** A list 200 wide and 300 high whose ten rows of 100 stand in a column. */
function list(fields: object = {}, rows: ViewData[] = Array.from({ length: 10 }, () => ({}))): ViewData {
  return {
    name: 'list',
    width: 200,
    height: 300,
    parts: [{ type: 'ScrollView', ...fields }],
    children: [
      {
        name: 'view',
        width: 200,
        height: 300,
        children: [
          {
            name: 'content',
            width: 200,
            anchorY: 1,
            y: 150,
            parts: [{ type: 'Layout', direction: 'vertical', resize: 'container' }],
            children: rows.map(row => ({ width: 200, height: 100, ...row })),
          },
        ],
      },
    ],
  };
}

function open(data: ViewData) {
  const node = show(data);
  const scroll = node.getComponent(ScrollView)!;
  const content = node.find('view/content')!;
  const taps: string[] = [];
  content.children.forEach((row, at) => {
    row.on(TouchType.End, () => taps.push(`tap ${at}`));
    row.on(TouchType.Cancel, () => taps.push(`cancel ${at}`));
  });
  return { node, scroll, content, taps };
}

/** How far the list is scrolled. */
const scrolled = (content: Node) => Math.round(content.y - 150);

describe('a drag', () => {
  it('moves the content, takes the touch from the row under the finger, and glides on to the end', () => {
    const { node, content, taps } = open(list());
    const events: string[] = [];
    node.on(ScrollView.Scrolling, () => events.push('scrolling'));
    node.on(ScrollView.Ended, () => events.push('ended'));
    finger.press(0, 0);
    finger.move([0, 10]);
    expect(scrolled(content)).toBe(0);
    finger.move([0, 40], [0, 80], [0, 120]);
    expect(scrolled(content)).toBe(110);
    finger.release(0, 120);
    expect(taps).toEqual(['cancel 1']);
    device.run(3);
    expect(scrolled(content)).toBe(700);
    expect(events.at(-1)).toBe('ended');
    expect(events.filter(event => event === 'ended')).toHaveLength(1);
  });

  it('never brings the content aside, however slanting the finger leaves it', () => {
    const { content } = open(list());
    finger.press(0, 0);
    finger.move([10, 40], [40, 80], [80, 120]);
    finger.release(80, 120);
    device.run(3);
    expect([content.x, scrolled(content)]).toEqual([0, 700]);
  });

  it('leaves a trembling tap to the row, and a touch on gliding content only stops it', () => {
    const { content, taps } = open(list());
    finger.press(0, 0);
    finger.move([0, 8]);
    finger.release(0, 8);
    expect(taps.splice(0)).toEqual(['tap 1']);
    finger.press(0, 0);
    finger.move([0, 30], [0, 60]);
    finger.release(0, 60);
    device.step(3);
    taps.length = 0;
    finger.tap(0, 0);
    const stopped = scrolled(content);
    device.run(1);
    expect(scrolled(content)).toBe(stopped);
    expect(taps).toEqual([expect.stringContaining('cancel')]);
  });

  it('pulls beyond the ends and comes back, or does not, as the view wants', () => {
    const elastic = open(list());
    finger.press(0, 0);
    finger.move([0, -40], [0, -100]);
    expect(scrolled(elastic.content)).toBe(-40);
    finger.release(0, -100);
    device.run(1);
    expect(scrolled(elastic.content)).toBe(0);
    elastic.node.destroy();

    const stiff = open(list({ elastic: false, inertia: false }));
    finger.press(0, 0);
    finger.move([0, -40], [0, -100], [0, 20]);
    expect(scrolled(stiff.content)).toBe(120);
    finger.release(0, 20);
    device.run(1);
    expect(scrolled(stiff.content)).toBe(120);
  });

  it('ends where the list is switched off under the finger', () => {
    const { scroll, content, taps } = open(list());
    content.children[1].on(TouchType.Start, () => (scroll.enabled = false));
    finger.press(0, 0);
    finger.move([0, 40], [0, 80]);
    expect(scrolled(content)).toBe(0);
    scroll.enabled = true;
    finger.move([0, 120]);
    finger.release(0, 20);
    expect([scrolled(content), ...taps]).toEqual([0, 'tap 1']);
  });
});

describe('lists within lists', () => {
  const sideways = { horizontal: true, vertical: false };

  it('divide the drags by their direction', () => {
    const strip: ViewData = {
      ...list(sideways),
      height: 100,
      children: [
        {
          name: 'view',
          width: 200,
          height: 100,
          children: [{ name: 'content', width: 500, height: 100, anchorX: 0, x: -100 }],
        },
      ],
    };
    const { content } = open(list({}, [{}, strip, {}, {}]));
    const inner = content.children[1].find('view/content')!;
    finger.press(0, 0);
    finger.move([-30, 5], [-60, 40]);
    expect([inner.x, scrolled(content)]).toEqual([-160, 0]);
    finger.release(-60, 40);
    device.run(2);
    finger.press(0, 0);
    finger.move([5, 30], [40, 60]);
    expect(scrolled(content)).toBe(60);
    finger.release(40, 60);
  });

  it('leave the drag to the outer one where the inner has nowhere to go', () => {
    const { content } = open(list({}, [{}, list({}, [{}]), {}, {}]));
    finger.press(0, 0);
    finger.move([0, 30], [0, 60]);
    expect(scrolled(content)).toBe(60);
    finger.release(0, 60);
  });
});

describe('scrolling by code', () => {
  it('goes to a place at once or over time, and counts rows that were added a moment ago', () => {
    const { scroll, content } = open(list());
    content.addChild(content.children[0]);
    content.children[0].height = 300;
    scroll.scrollToBottom();
    expect(scrolled(content)).toBe(900);
    scroll.scrollToVertical(0.5, 0.2);
    device.run(0.1);
    expect(scrolled(content)).toBeLessThan(900);
    expect(scrolled(content)).toBeGreaterThan(450);
    device.run(0.1);
    expect(scrolled(content)).toBe(450);
    scroll.scrollToVertical(Number.NaN);
    scroll.scrollToVertical(-7);
    expect(scrolled(content)).toBe(900);
    scroll.scrollToTop(0.2);
    scroll.stopScroll();
    device.run(1);
    expect(scrolled(content)).toBe(900);
  });

  it('keeps the place while the view is away, and brings a list back that has become shorter', () => {
    const { node, scroll, content } = open(list());
    scroll.scrollToBottom();
    node.removeFromParent();
    device.step();
    engine.stage.addChild(node);
    device.step();
    expect(scrolled(content)).toBe(700);
    for (const row of content.children.slice(5)) row.destroy();
    device.step();
    expect(scrolled(content)).toBe(200);
  });
});

it('the wheel turns the innermost list that can move', () => {
  const { content } = open(list({}, [{}, list({}, [{}, {}, {}, {}]), {}, {}, {}]));
  const inner = content.children[1].find('view/content')!;
  const middle = engine.stage.toWorld();
  for (let turn = 0; turn < 3; turn++) turnWheel(middle, 0, 60);
  expect([scrolled(inner), scrolled(content)]).toEqual([100, 60]);
});

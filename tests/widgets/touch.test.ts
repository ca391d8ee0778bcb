import { describe, expect, it } from 'vitest';
import { engine } from '#engine/Engine';
import type { Node } from '#engine/Scene/Node';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { device, finger, show } from './scene';

/** Records the touch events of the named nodes, as "name phase". */
function listen(...nodes: Node[]): string[] {
  const heard: string[] = [];
  for (const node of nodes) {
    for (const phase of Object.values(TouchType)) {
      node.on(phase, () => heard.push(`${node.name} ${phase.replace('touch-', '')}`));
    }
  }
  return heard;
}

const box = (name: string, children?: Parameters<typeof show>[0][]) => ({
  name,
  width: 100,
  height: 100,
  children,
});

describe('a touch', () => {
  it('goes to the topmost listening node, then up, until one stops it', () => {
    const under = show(box('under'));
    const view = show(box('view', [box('cell', [box('deaf')])]));
    const [cell] = view.children;
    const heard = listen(under, view, cell);
    finger.tap(0, 0);
    expect(heard.splice(0)).toEqual(['cell start', 'view start', 'cell end', 'view end']);
    cell.on(TouchType.End, (touch: SceneTouch) => touch.stopPropagation());
    finger.tap(0, 0);
    expect(heard).toEqual(['cell start', 'view start', 'cell end']);
  });

  it('reaches the nodes beneath when the start handler lets it through, also by a view that goes away', () => {
    const under = show(box('under'));
    const menu = show(box('menu'));
    const heard = listen(under, menu);
    menu.on(TouchType.Start, () => {
      menu.swallowTouches = false;
      menu.removeFromParent();
    });
    finger.tap(0, 0);
    expect(heard).toEqual(['menu start', 'under start', 'under end', 'menu cancel']);
  });

  it('tells ancestors once, where a node and one beneath it both take the touch', () => {
    const view = show(box('view', [box('low'), box('high')]));
    const [low, high] = view.children;
    const heard = listen(view, low, high);
    high.swallowTouches = false;
    finger.tap(0, 0);
    expect(heard).toEqual(['high start', 'view start', 'low start', 'high end', 'view end', 'low end']);
  });

  it('stays with its node wherever the finger goes, and is cancelled outside', () => {
    const node = show(box('node'));
    const heard = listen(node);
    finger.press(0, 0);
    finger.move([300, 0]);
    finger.release(300, 0);
    finger.press(0, 0);
    finger.move([300, 0]);
    finger.release(40, 0);
    expect(heard).toEqual([
      ...['node start', 'node move', 'node cancel'],
      ...['node start', 'node move', 'node end'],
    ]);
  });

  it('reaches the children of a mask only where they are seen', () => {
    const masked = { ...box('mask', [box('cell')]), width: 40 };
    const heardAt = (mask: object) => {
      const view = show({ ...masked, parts: [{ type: 'Mask', ...mask }] });
      const heard = listen(view.children[0]);
      const places = [0, 18, 30].filter(x => {
        finger.tap(x, 44);
        return heard.splice(0).length > 0;
      });
      view.destroy();
      return places;
    };
    expect(heardAt({})).toEqual([0, 18]);
    expect(heardAt({ inverted: true })).toEqual([30]);
    expect(heardAt({ shape: 'ellipse' })).toEqual([0]);
    expect(heardAt({ shape: 'polygon', points: [10, 0, 40, 0, 40, 50, 10, 50] })).toEqual([18, 30]);
  });

  it('ends when its node is destroyed on the way, and another finger is not disturbed', () => {
    const [first, second] = [show({ ...box('first'), x: -100 }), show({ ...box('second'), x: 100 })];
    const heard = listen(first, second);
    engine.touch.start(2, engine.stage.toWorld({ x: 100, y: 0 }));
    finger.press(-100, 0);
    first.destroy();
    finger.release(-100, 0);
    engine.touch.end(2, engine.stage.toWorld({ x: 100, y: 0 }));
    expect(heard).toEqual(['second start', 'first start', 'second end']);
  });

  it('that pays takes the second half of a double tap for its own, but not the rest of a series', () => {
    const till = show(box('till'));
    const other = show({ ...box('other'), x: 100 });
    const paid: string[] = [];
    for (const node of [till, other]) {
      node.on(TouchType.End, () => {
        engine.touch.ignoreSecondTap();
        paid.push(node.name);
      });
    }
    const taps = (...places: number[]) => {
      for (const x of places) finger.tap(x, 0);
      return paid.splice(0);
    };
    const heard = listen(till);
    expect(taps(0, 5)).toEqual(['till']);
    expect(heard, 'nor is its start heard, or a cancel').toEqual(['till start', 'till end']);
    expect(taps(0, 0), 'whoever goes on means it').toEqual(['till', 'till']);
    expect(taps(100)).toEqual(['other']);
    device.run(0.5);
    expect(taps(100, 100)).toEqual(['other']);

    device.run(0.5);
    finger.tap(0, 0);
    heard.length = 0;
    finger.press(0, 0);
    finger.move([0, 40], [0, 80]);
    finger.release(0, 80);
    expect(heard, 'a swipe is no tap').toEqual(['till start', 'till move', 'till cancel']);
  });
});

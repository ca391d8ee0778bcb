import { type PanelName, UIMrg } from '#core/Manager/UIMrg';
import { frameQueue } from '#engine/Base/FrameQueue';
import { engine } from '#engine/Engine';
import type { Vec2 } from '#engine/Math/Vec2';
import type { Node } from '#engine/Scene/Node';
import { Button } from '#engine/Widgets/Button';
import { wordsOf } from '../reading/words';
import { skipGuides } from '../visit/skipGuides';
import { followGuide } from './followGuide';
import { isBattleOpen, playBattle, playToWave, watchWave } from './playBattle';
import { toPage } from './toPage';
import { textureBytes } from './videoMemory';

/*
 * What a visitor knows of the running game, on the page of browser tests alone: `GameSite` adds this module to it.
 */

declare global {
  interface Window {
    eyes: typeof eyes;
  }
}

const eyes = {
  /** Where on the page a node can be pressed; null while it is missing, hidden, covered or moving. */
  async find(panel: PanelName, path: string): Promise<Vec2 | null> {
    const before = reachable(panel, path);
    // The queue is delivered during a frame; this waits for the end of that frame.
    await new Promise<void>(resolve => frameQueue.post(resolve));
    const now = reachable(panel, path);
    return before && now && Math.hypot(now.x - before.x, now.y - before.y) < 1 ? toPage(now) : null;
  },

  /** What can be read there. */
  read(panel: PanelName, path: string): string[] {
    const node = nodeAt(panel, path);
    return node ? wordsOf(node) : [];
  },

  isBattleOpen,
  playBattle,
  playToWave,
  watchWave,
  textureBytes,
  followGuide,

  /** From now on, every frame is drawn, as on a player's device. */
  showAllFrames(): void {
    window.requestAnimationFrame = requestAnimationFrame;
  },

  /** Ends the tutorial; returns false if it has not begun yet. */
  skipGuides(): boolean {
    if (!UIMrg.isShowPanel('GuidePanel')) return false;
    skipGuides();
    UIMrg.close('GuidePanel');
    return true;
  },
};

window.eyes = eyes;

/** Milliseconds between two drawn frames, since drawing without a graphics card takes most of the time. */
const SHOWN = 80;
const { requestAnimationFrame } = window;
window.requestAnimationFrame = draw => Number(setTimeout(() => requestAnimationFrame(draw), SHOWN));

function reachable(panel: PanelName, path: string): Vec2 | null {
  const node = nodeAt(panel, path);
  if (!node?.live || isFaded(node) || node.getComponent(Button)?.interactable === false) return null;
  const { x, y, width, height } = node.worldBox();
  const middle = { x: x + width / 2, y: y + height / 2 };
  const [taker] = engine.touch.nodesUnder(middle);
  const isTaken = taker && (taker === node || taker.isAncestorOf(node) || node.isAncestorOf(taker));
  return isTaken ? middle : null;
}

function nodeAt(panel: PanelName, path: string): Node | null {
  const view = UIMrg.isShowPanel(panel) ? UIMrg.getPanel(panel)!.view : null;
  if (!view || !path) return view;
  return path.split('/').reduce<Node | null>(childOf, view);
}

function isFaded(node: Node): boolean {
  return node.opacity === 0 || (node.parent !== null && isFaded(node.parent));
}

/** Rows of a list have the same name, so they are given by number. */
function childOf(node: Node | null, name: string): Node | null {
  return (/^\d+$/.test(name) ? node?.children[Number(name)] : node?.find(name)) ?? null;
}

import { reportError, runSafely } from '../Base/reportError';
import { stages } from '../Base/Steps';
import { Component } from '../Scene/Component';
import type { Node } from '../Scene/Node';

/**
 * A component whose node or children take their places from the sizes around them. It says when something
 * changed and is arranged once before the frame is drawn.
 */
export abstract class Arranged extends Component {
  /**
   * The order of a pass: nodes are aligned to their parents from the outside in, then layouts close around
   * their children from the inside out, then scroll views look at what they have got.
   */
  abstract readonly turn: 'align' | 'lay out' | 'scroll';
  private stale = true;
  private busy = false;

  protected abstract arrange(): void;

  override onLive(): void {
    if (this.stale) waiting.add(this);
  }

  override onIdle(): void {
    waiting.delete(this);
  }

  protected override refresh(): void {
    this.invalidate();
  }

  protected invalidate(): void {
    if (this.busy) return;
    this.stale = true;
    if (this.node?.live && this.enabled) waiting.add(this);
  }

  /** Arranges at once. What the component changes itself does not count as a change. */
  arrangeNow(): void {
    waiting.delete(this);
    this.stale = false;
    this.busy = true;
    try {
      this.arrange();
    } finally {
      this.busy = false;
    }
  }
}

/** One change may call for others; a scene that is still moving after so many passes goes in circles. */
const MAX_PASSES = 50;
const TURNS = ['align', 'lay out', 'scroll'] as const;

const waiting = new Set<Arranged>();

/** Arranges everything in the running scene that has changed since the last time. */
export function settle(): void {
  for (let pass = 0; waiting.size > 0; pass++) {
    if (pass === MAX_PASSES) {
      const [stuck] = waiting;
      waiting.clear();
      reportError(new Error(`the size of "${stuck.node.name}" depends on itself`));
      return;
    }
    for (const item of nextTurn()) {
      if (waiting.has(item)) runSafely(() => item.arrangeNow());
    }
  }
}

function nextTurn(): Arranged[] {
  for (const turn of TURNS) {
    const items = [...waiting].filter(item => item.turn === turn);
    if (items.length === 0) continue;
    const depths = new Map(items.map(item => [item, depthOf(item.node)]));
    const inwards = turn === 'align' ? 1 : -1;
    return items.sort((a, b) => (depths.get(a)! - depths.get(b)!) * inwards);
  }
  return [];
}

function depthOf(node: Node): number {
  let depth = 0;
  for (let up = node.parent; up; up = up.parent) depth++;
  return depth;
}

stages.layout.add({ step: settle });

import type { Vec2 } from '#engine/Math/Vec2';
import type { Finger } from '../battle/Beginner';
import type { Pointer } from '../browser/Follower';
import { toPage } from './toPage';

/** Functions that the visitor provides to the page. */
declare global {
  interface Window {
    movePointer(phase: keyof Pointer, at: Vec2): Promise<void>;
  }
}

const phase = (name: keyof Pointer) => (at: Vec2) => window.movePointer(name, toPage(at));

/** The visitor's pointer, in world coordinates. */
export const pointer: Finger & Pointer = {
  press: phase('press'),
  move: phase('move'),
  lift: phase('lift'),
  async tap(at) {
    await pointer.press(at);
    await pointer.lift(at);
  },
  async drag(from, to) {
    await pointer.press(from);
    await pointer.move(to);
    await pointer.lift(to);
  },
};

import { frameQueue } from './Base/FrameQueue';
import { stages } from './Base/Steps';
import type { Node } from './Scene/Node';
import { Stage } from './Scene/Stage';
import { translation } from './Text/translation';
import { TouchDispatcher } from './Touch/TouchDispatcher';

/** The longest step in seconds, so that nothing is skipped on a slow display. */
const LONGEST_STEP = 0.05;
/** If a frame takes more seconds than this, the page was hidden, and the scene goes on where it was. */
const LONGEST_FRAME = 0.5;

/**
 * The running scene and its one way forward in time. The browser steps it on its animation frames, a test
 * in a loop; nothing else moves it.
 */
class Engine {
  readonly stage = new Stage();
  readonly touch = new TouchDispatcher(this.stage);

  constructor() {
    translation.onChange = () => tellLanguage(this.stage);
  }

  /** Outside answers, the game, motion, layout, in this order. Drawing comes afterwards. */
  step(dt: number): void {
    frameQueue.deliver();
    stages.game.step(dt);
    stages.motion.step(dt);
    stages.layout.step(dt);
  }

  /** Advances by the duration of a frame on the display; a long one takes several steps. */
  stepFrame(seconds: number): void {
    // The time of the first frame can be earlier than the start.
    const time = seconds > LONGEST_FRAME ? 0 : Math.max(0, seconds);
    const steps = Math.max(1, Math.ceil(time / LONGEST_STEP));
    for (let step = 0; step < steps; step++) this.step(time / steps);
  }
}

function tellLanguage(node: Node): void {
  for (const component of node.components) component.onLanguage();
  for (const child of node.children) tellLanguage(child);
}

export const engine = new Engine();

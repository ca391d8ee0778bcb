import { frameQueue } from './Base/FrameQueue';
import { stages } from './Base/Steps';
import { Stage } from './Scene/Stage';
import { TouchDispatcher } from './Touch/TouchDispatcher';

/**
 * The running scene and its one way forward in time. The browser steps it on its animation frames, a test
 * in a loop; nothing else moves it.
 */
class Engine {
  readonly stage = new Stage();
  readonly touch = new TouchDispatcher(this.stage);

  /** Outside answers, the game, motion, layout, in this order. Whoever draws does so afterwards. */
  step(dt: number): void {
    frameQueue.deliver();
    stages.game.step(dt);
    stages.motion.step(dt);
    stages.layout.step(dt);
  }
}

export const engine = new Engine();

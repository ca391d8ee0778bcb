import { device } from '#engine/Device/Device';
import { engine } from '#engine/Engine';
import { seededRandom } from '#engine/Math/seededRandom';
import { hear } from '../hear';

declare global {
  interface Window {
    /** Lets seconds pass on the server as well, so that its time is that of the page. Returns the new time. */
    passTime(seconds: number): Promise<number>;
  }
}

const FRAME = 1 / 60;

/**
 * Plays with controlled game time, which does not wait for the display. So tests are short, and run the same way on
 * every machine.
 */
export async function hurry<T>(play: (wait: (seconds: number) => Promise<void>) => Promise<T>): Promise<T> {
  const { now, random } = device.nature;
  let time = await window.passTime(0);
  engine.stepFrame = () => {};
  device.nature.now = () => time;
  device.nature.random = seededRandom(1);
  try {
    return await play(async seconds => {
      const end = await window.passTime(seconds);
      for (let frames = Math.round(seconds / FRAME); frames > 0; frames--) {
        time = end - (frames - 1) * FRAME * 1000;
        engine.step(FRAME);
      }
      await hear();
    });
  } finally {
    // Also after an error, which would leave the page standing still.
    Reflect.deleteProperty(engine, 'stepFrame');
    const lead = time - now();
    Object.assign(device.nature, { now: () => now() + lead, random });
  }
}

import { TestPage } from '../../tests/kit/browser';
import type { Result } from './frame/page';

/**
 * Compares a frame of our scene graph, from the change of the scene to the last call of WebGL, with the same
 * picture drawn with bare PixiJS in the ways that it offers. All take turns on one page.
 */
const tab = await TestPage.open('tools/bench/frame/page.html');
try {
  await tab.page.waitForFunction(() => 'result' in window, null, { timeout: 300_000 });
  const results = await tab.page.evaluate(() => (window as unknown as { result: Result[] }).result);
  console.log(
    'milliseconds of the main thread for a frame, the middle of many; ratio to the fastest of PixiJS',
  );
  for (const { scene, ours, bare, difference } of results) {
    const ratio = ours / Math.min(...Object.values(bare));
    const others = Object.entries(bare).map(([way, time]) => `${way} ${time.toFixed(3)}`);
    console.log(`${scene}: ratio ${ratio.toFixed(2)}`);
    console.log(`  ours ${ours.toFixed(3)}, PixiJS: ${others.join(', ')}`);
    if (difference > 0.1) throw new Error(`the pictures differ by ${(difference * 100).toFixed(0)} %`);
  }
} finally {
  for (const error of tab.errors) console.error(error);
  await tab.close();
}

import { TestPage } from '#kit/browser/TestPage';
import type { Result } from './frame/page';

/** Milliseconds; a busy machine draws some frames a second. */
const PATIENCE = 900_000;

/**
 * Compares a frame of our scene graph, from the change of the scene to the last WebGL call, with the same picture drawn
 * by plain PixiJS in several ways. All take turns on one page.
 */
const tab = await TestPage.open('tools/bench/frame/page.html');
try {
  await tab.page.waitForFunction(() => 'result' in window, null, { timeout: PATIENCE });
  const results = await tab.page.evaluate(() => (window as unknown as { result: Result[] }).result);
  console.log(
    'milliseconds of the main thread for a frame, the middle of many; × is the share that ours takes',
  );
  for (const { scene, ours, bare, differences } of results) {
    console.log(`${scene}: ours ${ours.toFixed(3)}`);
    for (const [way, time] of Object.entries(bare)) {
      const difference = `the picture differs by ${(differences[way] * 100).toFixed(0)} %`;
      console.log(`  PixiJS, ${way}: ${time.toFixed(3)}  × ${(ours / time).toFixed(2)}  (${difference})`);
    }
  }
} finally {
  for (const error of tab.errors) console.error(error);
  await tab.close();
}

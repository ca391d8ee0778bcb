import { UIMrg } from '#core/Manager/UIMrg';
import { engine } from '#engine/Engine';
import { GROWTH, panelOf, type Sample, samples } from './samples';
import { tap } from './visit/tap';

/** The parts of the running game that samples need. */
export interface SampleGame {
  order(cmd: string): Promise<void>;
  until(isDone: () => boolean, what: string): Promise<void>;
  settle(): Promise<void>;
}

let isGrown = false;

/** Whether the player has been turned into an advanced one. */
export function hasGrown(): boolean {
  return isGrown;
}

/** Shows a panel with its sample on an empty screen. `own` replaces parts of the sample. */
export async function showSample(name: string, game: SampleGame, own: Sample = {}): Promise<void> {
  const sample = { ...samples[name], ...own };
  if (sample.role !== 'new' && !isGrown) {
    isGrown = true;
    for (const cmd of GROWTH) await game.order(cmd);
    // Its view is loaded for the first reward, so it may appear after the answers.
    await game.until(() => UIMrg.isShowPanel('GainPanel'), 'the reward');
  }
  for (const cmd of sample.orders ?? []) await game.order(cmd);
  await game.settle();
  // Closes whatever the commands have opened, such as a reward.
  clearScreen();
  await openSample(name, game, sample);
}

/** Shows a panel on the screen as it is. */
export async function openSample(name: string, game: SampleGame, sample = samples[name]): Promise<void> {
  const panel = panelOf(name);
  UIMrg.show(panel, sample.data?.() ?? null);
  await game.until(() => UIMrg.isShowPanel(panel), panel);
  await game.settle();
  for (const path of sample.taps ?? []) {
    const node = UIMrg.getPanel(panel)?.getNode(path);
    if (!node) throw new Error(`${name} has no "${path}"`);
    engine.step(1 / 30);
    tap(node);
    await game.settle();
  }
  sample.event?.();
}

/** Leaves an empty screen, with panels that will be created again. */
export function clearScreen(): void {
  // Some panels open others when they close.
  for (let times = 0; times < 2; times++) UIMrg.closeAll();
  UIMrg.dropClosed();
}

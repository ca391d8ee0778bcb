import { UIMrg } from '#core/Manager/UIMrg';
import { engine } from '#engine/Engine';
import type { Rect } from '#engine/Math/Rect';

/** The height of three lines, which is enough in all languages. */
const MOST_HEIGHT = 180;
const NEAR = 60;

/** What is wrong with the bubble of the tutorial's current step. */
export function bubbleFaults(): string[] {
  const panel = UIMrg.getPanel('GuidePanel')!;
  const { guide, staging } = panel['script']!;
  if (!guide!.tips) return [];
  const tips = panel.getNode('tips')!;
  if (!tips.live) return ['nothing is seen of it'];
  const words = panel.getNode('tips/msg')!.worldBox();
  const whole = tips.fullWorldBox();
  const window = engine.stage.worldBox();
  const faults: string[] = [];
  if (!isWithin(whole, window)) faults.push('it leaves the window');
  if (words.height > MOST_HEIGHT) faults.push('it has too many lines');

  const control = panel['control'];
  const goal = staging.to && !control?.isAncestorOf(staging.to.view) ? staging.to.view : null;
  for (const node of [control, goal])
    if (node?.worldBox().intersects(words)) faults.push(`it covers ${node.name}`);
  if (control && guide!.site > 0 && distance(words, control.worldBox()) > NEAR) faults.push('it is far away');
  const lowest = Math.min(...(staging.draws ?? []).map(({ y }) => y));
  if (whole.y + whole.height > lowest) faults.push('it covers what is lit');
  return faults;
}

function isWithin(box: Rect, room: Rect): boolean {
  const right = room.x + room.width;
  const top = room.y + room.height;
  return box.x >= room.x && box.y >= room.y && box.x + box.width <= right && box.y + box.height <= top;
}

function distance(a: Rect, b: Rect): number {
  const x = Math.max(a.x - (b.x + b.width), b.x - (a.x + a.width), 0);
  const y = Math.max(a.y - (b.y + b.height), b.y - (a.y + a.height), 0);
  return Math.hypot(x, y);
}

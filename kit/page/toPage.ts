import { engine } from '#engine/Engine';
import type { Vec2 } from '#engine/Math/Vec2';

/** From the scene's pixels to the page's. */
export function toPage({ x, y }: Vec2): Vec2 {
  const box = document.querySelector('canvas')!.getBoundingClientRect();
  const zoom = box.width / engine.stage.width;
  return { x: box.left + x * zoom, y: box.bottom - y * zoom };
}

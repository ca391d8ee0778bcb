import type { Vec2 } from '#engine/Math/Vec2';
import type { Node } from '#engine/Scene/Node';
import { MathUtils } from '../Utils/MathUtils';

/** Shakes the picture by moving its root. */
export class CameraMrg {
  /** The share of the strength that is applied in each direction. */
  static readonly ShakSpeed = { x: 0.2, y: 0.2 };

  private static _root: Node | null = null;
  private static origin: Vec2 | null = null;
  private static rest = 0;
  private static strength = 0;

  static init(root: Node): void {
    CameraMrg._root = root;
  }

  static get root(): Node | null {
    return CameraMrg._root;
  }

  /** Duration in seconds. */
  static shake(duration = 0.5, strength = 0.5): void {
    if (!CameraMrg._root) return;
    // A shake that starts during another one must not mistake the shaken position for the original one.
    CameraMrg.origin ??= CameraMrg._root.position;
    CameraMrg.rest = duration;
    CameraMrg.strength = strength;
  }

  static update(dt: number): void {
    const { _root: root, origin } = CameraMrg;
    if (!root || !origin) return;
    if (CameraMrg.rest <= 0) {
      root.setPosition(origin.x, origin.y);
      CameraMrg.origin = null;
      return;
    }
    const offset = MathUtils.randomFloat(CameraMrg.strength);
    root.setPosition(origin.x + CameraMrg.ShakSpeed.x * offset, origin.y + CameraMrg.ShakSpeed.y * offset);
    CameraMrg.rest -= dt;
  }
}

/*
 * Builds a fresh plain point on each call, with omitted coordinates set to zero.
 */
import type { Vec2 } from '#engine/Math/Vec2';

export interface Vec3 extends Vec2 {
  z: number;
}

export class ApiUtils {
  static v2(x = 0, y = 0): Vec2 {
    return { x, y };
  }

  static v3(x = 0, y = 0, z = 0): Vec3 {
    return { x, y, z };
  }
}

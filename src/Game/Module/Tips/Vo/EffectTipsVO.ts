import type { Vec2 } from '#engine/Math/Vec2';

/** An effect to show in front of the darkened game. */
export class EffectTipsVO {
  constructor(
    /** Path of the effect's prefab. */
    readonly url: string,
    /** How dark the game becomes, up to 255. */
    readonly opacity = 128,
    readonly showContinue = true,
    readonly location: Vec2 = { x: 0, y: 0 },
  ) {}
}

import { Color } from '#engine/Math/Color';

/** An amount that the player has, and one that he is still short of. */
export const ENOUGH = Color.fromHex('#96e35a');
export const SHORT = Color.fromHex('#ff7b6b');

import type { BoxProps, ViewNode } from '../node.ts';
import { Picture } from './Picture.ts';

/** Light that turns behind what the player has won. */
export function Rays({ size = 640, ...box }: BoxProps & { size?: number }): ViewNode {
  return <Picture frame="Texture/Glory/rays" width={size} height={size} plays="Clip/Glory/turn" {...box} />;
}

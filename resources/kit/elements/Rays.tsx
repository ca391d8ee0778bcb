import type { BoxProps, ViewNode } from '../node.ts';
import { Picture } from './Picture.ts';

/** Rotating light behind a prize. */
export function Rays({ size = 640, ...box }: BoxProps & { size?: number }): ViewNode {
  return <Picture frame="Texture/Glory/rays" width={size} height={size} plays="Clip/Glory/turn" {...box} />;
}

import type { BannerName } from '../../Art/occasions.ts';
import type { BoxProps, ViewNode } from '../node.ts';
import { Banner } from './Banner.tsx';
import { Rays } from './Rays.tsx';

export interface TriumphProps extends BoxProps {
  /** A name from `Art/occasions.ts`. */
  banner: BannerName;
  /** The ribbon's height over the middle of the light, where the prize is. */
  rise?: number;
}

/** A special moment: rotating light with a title above it. The prize is placed in front. */
export function Triumph({ banner, rise = 60, ...box }: TriumphProps): ViewNode[] {
  const { x, y = 0 } = box;
  return [
    <Rays size={760} {...box} />,
    <Banner of={banner} width={540} height={225} x={x} y={y + rise} />,
  ].flat();
}

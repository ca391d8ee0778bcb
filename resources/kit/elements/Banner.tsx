import { type BannerName, banners } from '../../Art/occasions.ts';
import type { BoxProps, ViewNode } from '../node.ts';
import { Lettering } from './Lettering.ts';
import { Picture } from './Picture.ts';

/** The picture's own width. */
const WIDTH = 600;

interface BannerProps extends BoxProps {
  /** A name from `Art/occasions.ts`. */
  of: BannerName;
  width: number;
}

/** A ribbon with the words for a special moment. */
export function Banner({ of, children, ...box }: BannerProps): ViewNode {
  const { words, letters } = banners[of];
  const scale = box.width / WIDTH;
  return (
    <Picture frame={`Texture/Banner/${of}`} {...box}>
      <Lettering
        size={words.length > 2 ? 92 : 124}
        metal={letters}
        width={440}
        height={130}
        y={-17 * scale}
        scale={scale}
      >
        {words}
      </Lettering>
      {children}
    </Picture>
  );
}

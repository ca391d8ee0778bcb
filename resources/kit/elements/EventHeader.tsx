import { type HeaderName, headers } from '../../Art/occasions.ts';
import { tones } from '../../Art/style.ts';
import type { BoxProps, ViewNode } from '../node.ts';
import { Lettering } from './Lettering.ts';
import { Picture } from './Picture.ts';

/** The picture's own width. */
const WIDTH = 660;
const METAL = {
  ...tones.gold,
  shine: '#ffffff',
  light: tones.gold.shine,
  base: tones.gold.light,
  dark: tones.gold.base,
};

interface EventHeaderProps extends BoxProps {
  /** A name from `Art/occasions.ts`. */
  event: HeaderName;
  width: number;
}

/** The header of an event or offer in its own colour, with its name in large letters and a hero. */
export function EventHeader({ event, children, ...box }: EventHeaderProps): ViewNode {
  const { words, tone } = headers[event];
  const scale = box.width / WIDTH;
  return (
    <Picture frame={`Texture/Event/${event}`} {...box}>
      <Lettering
        size={words.length > 4 ? 68 : 80}
        metal={METAL}
        rim={tones[tone].dark}
        slant={0.1}
        width={384}
        height={150}
        x={112 * scale}
        scale={scale}
      >
        {words}
      </Lettering>
      {children}
    </Picture>
  );
}

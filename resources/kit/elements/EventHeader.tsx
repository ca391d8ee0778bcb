import type { BoxProps, ViewNode } from '../node.ts';
import { Picture } from './Picture.ts';

/** The head of an event or offer in its own colour, with lettering and a hero: a name from `Art/Event.ts`. */
export function EventHeader({ event, ...box }: BoxProps & { event: string }): ViewNode {
  return <Picture frame={`Texture/Event/${event}`} {...box} />;
}

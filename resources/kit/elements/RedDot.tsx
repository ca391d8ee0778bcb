import type { BoxProps, ViewNode } from '../node.ts';
import { Picture } from './Picture.ts';

/**
 * Shows that something new is waiting. It is hidden until the code shows it, and is in the upper right corner by
 * default. In a `<Button>` it is "Background/reddot".
 */
export function RedDot(props: BoxProps): ViewNode {
  const isPlaced = [props.x, props.y, props.left, props.right, props.top, props.bottom].some(
    place => place !== undefined,
  );
  return (
    <Picture
      name="reddot"
      frame="Atlas/General/reddot"
      active={false}
      {...(!isPlaced && { right: -6, top: -6 })}
      plays="Clip/Motion/pulse"
      {...props}
    />
  );
}

import type { BoxProps, ViewNode } from '../node.ts';
import { Picture } from './Picture.ts';

/** "Something waits here": hidden until the code shows it. */
export function RedDot(props: BoxProps): ViewNode {
  return <Picture name="reddot" frame="Atlas/General/reddot" active={false} {...props} />;
}

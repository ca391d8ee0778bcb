import { Box, Picture, Screen, WINDOW } from '#view';
import { Hand, Tips } from './Advice.tsx';

/** Large enough to cover the window wherever the hole is. */
const DARK = { width: 3 * WINDOW.width, height: 4 * WINDOW.height };

/** The tutorial: a dark cover with a hole, the path of a drag, the hand, and the herald's text. */
export default (
  <Screen name="GuideView">
    <Box name="mask" parts={[{ type: 'Mask', inverted: true, radius: 20 }]}>
      <Picture name="black" frame="Atlas/General/white" color="#150d26" {...DARK} />
    </Box>
    <Box name="line" parts={[{ type: 'Graphics' }]} />
    <Hand />
    <Tips />
    <Box name="hot" {...WINDOW} pin={{ top: 0, bottom: 0, left: 0, right: 0 }} />
  </Screen>
);

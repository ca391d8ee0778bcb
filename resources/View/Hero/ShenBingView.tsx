import { Picture } from '#view';
import { TreasurePage } from './Treasure.tsx';

/** The king's divine weapons. */
export default (
  <TreasurePage name="ShenBingView" background="forge">
    {/* The frame loads the pictures of all weapons together with the view. */}
    <Picture name="imgIcon" frame="Atlas/City/star" width={270} height={270} />
  </TreasurePage>
);

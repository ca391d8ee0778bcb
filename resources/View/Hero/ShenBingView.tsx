import { Picture } from '#view';
import { TreasurePage } from './Treasure.tsx';

/** A divine weapon, fresh from the forge. */
export default (
  <TreasurePage name="ShenBingView" background="forge">
    {/* The frame brings the pictures of all weapons along with the view. */}
    <Picture name="imgIcon" frame="Atlas/City/star" width={270} height={270} />
  </TreasurePage>
);

import { Picture } from '#view';
import { TreasurePage } from './Treasure.tsx';

/** The star charts. The table defines the positions of their stars on the picture. */
export default (
  <TreasurePage name="ZhenFaView" background="night">
    <Picture name="imgIcon" width={400} height={320} y={4}>
      <Picture name="Item" frame="Atlas/City/star" width={54} height={54} />
    </Picture>
  </TreasurePage>
);

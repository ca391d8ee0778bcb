import { Picture } from '#view';
import { TreasurePage } from './Treasure.tsx';

/** A star chart. Its stars stand where the table has them on the picture. */
export default (
  <TreasurePage name="ZhenFaView" background="night">
    <Picture name="imgIcon" width={400} height={320} y={4}>
      <Picture name="Item" frame="Atlas/City/star" width={54} height={54} />
    </Picture>
  </TreasurePage>
);

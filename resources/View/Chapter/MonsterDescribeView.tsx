/*
 * Places a monster's tags above a panel, whose middle, 41 below the popup's, nearly matches the
 * description's y of -40.
 */
import { colors, Picture, Popup, Rich, TagLabels } from '#view';

export default (
  <Popup name="MonsterDescribeView" title="怪物详情" icon="describe" width={560} height={360}>
    <TagLabels name="tag" top={74} />
    <Picture frame="Atlas/General/panel" mode="sliced" width={490} height={190} top={126} />
    <Rich name="txtDesc" size="text" color={colors.brown} maxWidth={440} y={-40} />
  </Popup>
);

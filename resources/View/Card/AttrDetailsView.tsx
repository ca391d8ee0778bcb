import { Attributes, Popup } from '#view';

const TOP = 88;

/** All attributes. The code fits the window to the list. */
export default (
  <Popup name="AttrDetailsView" title="属性详情" tone="blue" width={600} height={400} grows>
    <Attributes name="attrs" anchorY={1} pin={{ top: TOP }} rowWidth={500} />
  </Popup>
);

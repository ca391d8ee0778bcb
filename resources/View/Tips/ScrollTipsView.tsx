import { Picture, Rich, Screen } from '#view';

/** News that scrolls from right to left near the top of the window. */
export default (
  <Screen name="ScrollTipsView">
    <Rich name="TipsItem" size={26} anchorX={0} />
    <Picture
      name="root"
      frame="Atlas/General/dark"
      mode="sliced"
      width={620}
      height={46}
      anchorX={0}
      x={-310}
      pin={{ top: 137, inset: true }}
      parts={[{ type: 'Mask' }]}
    />
  </Screen>
);

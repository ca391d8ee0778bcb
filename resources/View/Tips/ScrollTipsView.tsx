import { Picture, Rich, Screen } from '#view';

/** A strip near the top in which news runs from right to left. */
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

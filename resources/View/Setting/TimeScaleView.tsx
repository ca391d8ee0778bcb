import { Button, colors, Picture, Popup, Rich, Text } from '#view';

/** Faster battles for a video. */
export default (
  <Popup name="TimeScaleView" title="战斗加速" tone="blue" icon="speed" width={580} height={560} close>
    <Text name="txtDesc" size="text" color={colors.brown} y={154} width={480} />
    <Picture frame="Atlas/General/inset" mode="sliced" width={320} height={150} top={160} />
    <Picture frame="Atlas/Feature/speed" width={104} height={104} x={-74} top={183} />
    <Text name="txtTimeScale" size={72} color={colors.gold} outline outlineWidth={5} x={62} top={185}>
      x2
    </Text>
    <Rich name="txtTime" size="text" color={colors.cocoa} align="center" top={334} />
    <Button
      name="btnAd"
      kind="purple"
      icon="Atlas/Feature/video"
      label="观看"
      width={260}
      height={88}
      bottom={54}
    />
  </Popup>
);

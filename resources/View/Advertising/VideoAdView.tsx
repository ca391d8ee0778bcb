import { CloseButton, Screen, Shade, Text } from '#view';

/** Shown instead of a video. */
export default (
  <Screen name="VideoAdView">
    <Shade opacity={255} />
    <Text name="txtLabel" size="title" outline width={640} />
    <CloseButton pin={{ top: 40, right: 30, inset: true }} />
  </Screen>
);

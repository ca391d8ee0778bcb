import { Picture, Rays, Screen, Shade, Text } from '#view';

/** A short message for special moments, which disappears within a second. */
export default (
  <Screen
    name="UpgradeSucceedView"
    parts={[{ type: 'ClipPlayer', clips: 'Clip/Glory', defaultClip: 'toast' }]}
  >
    <Shade name="mask" opacity={120} />
    <Rays name="rays" size={620} y={80} />
    <Picture name="ribbon" frame="Atlas/General/title" mode="sliced" width={480} height={116} y={80} />
    <Text name="tips" size={54} outline="#7a2a12" outlineWidth={5} y={88}>
      升级成功
    </Text>
  </Screen>
);

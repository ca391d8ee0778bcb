import { ItemGrid, List, Picture, Screen, Shade, Text, Triumph } from '#view';

/** What the player has just received. The code sets the height of the list, and the frame adapts to it. */
export default (
  <Screen name="GainView">
    <Shade opacity={200} />
    <Triumph banner="gain" y={170} />
    <Picture
      name="root"
      frame="Atlas/General/dark"
      mode="sliced"
      width={680}
      height={320}
      anchorY={1}
      y={126}
      parts={[
        {
          type: 'Layout',
          direction: 'vertical',
          resize: 'container',
          paddingTop: 20,
          paddingBottom: 20,
          align: 'center',
        },
      ]}
    >
      <List name="scrollView" width={660} height={280} ground="#1d1631" padding={0}>
        <ItemGrid name="container" size={104} gap={18} />
      </List>
    </Picture>
    <Text name="txtTips" size="label" outline y={-240}>
      点击继续
    </Text>
  </Screen>
);

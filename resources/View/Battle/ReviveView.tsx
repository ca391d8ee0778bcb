import { Box, Button, colors, Picture, Screen, Shade, Text } from '#view';

/** Offers to revive the fallen king, for ten seconds. */
export default (
  <Screen name="ReviveView">
    <Shade />
    <Box name="root" width={640} height={860}>
      <Picture name="light" frame="Texture/Glory/rays" width={640} height={640} y={80} />
      <Picture frame="Atlas/Cards/国王" width={240} height={240} y={80} />
      <Text name="txtTitle" size="title" color={colors.gold} outline y={350} width={560} height={56}>
        还没结束！
      </Text>
      <Text name="txtTime" size={72} outline outlineWidth={5} y={-96}>
        10
      </Text>
      <Text name="txtDesc" size="label" outline y={-176} width={540} height={44}>
        国王还能再站起来一次
      </Text>
      <Button
        name="btnRevive"
        kind="purple"
        icon="Atlas/Feature/video"
        label="复活"
        width={280}
        height={100}
        y={-270}
      />
      <Button name="btnCancel" kind="gray" label="不用了" width={200} height={72} y={-376} />
    </Box>
  </Screen>
);

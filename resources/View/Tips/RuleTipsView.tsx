import { colors, Picture, Rich, Screen, Text } from '#view';

/** The rules of a feature, below the button that opens them. The height adapts to the text. */
export default (
  <Screen name="RuleTipsView">
    <Picture
      name="root"
      frame="Atlas/General/menu"
      mode="sliced"
      width={560}
      height={240}
      anchorY={1}
      pin={{ centerX: 0, centerY: 0 }}
      parts={[
        {
          type: 'Layout',
          direction: 'vertical',
          resize: 'container',
          paddingTop: 20,
          paddingBottom: 28,
          spacingY: 14,
          align: 'center',
        },
      ]}
    >
      <Text name="txtTitle" size={30} color={colors.cocoa}>
        规则
      </Text>
      <Rich name="txtTips" size={23} lineHeight={34} maxWidth={500} color={colors.brown} />
    </Picture>
  </Screen>
);

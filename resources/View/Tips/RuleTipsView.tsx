import { colors, Picture, Rich, Screen, Text } from '#view';

/** The rules of a feature, hanging below the button that asked for them. */
export default (
  <Screen name="RuleTipsView">
    <Picture
      name="root"
      frame="Atlas/General/menu"
      mode="sliced"
      width={560}
      height={420}
      anchorY={1}
      y={210}
      pin={{ centerX: 0, centerY: 0 }}
    >
      <Text name="txtTitle" size={30} color={colors.cocoa} top={20}>
        规则
      </Text>
      <Rich name="txtTips" size={23} lineHeight={34} maxWidth={500} color={colors.brown} left={30} top={72} />
    </Picture>
  </Screen>
);

import { Box, colors, Picture, Rich } from '#view';

/** The hand that shows where to tap. Its fingertip is at the node's position. */
export function Hand() {
  return (
    <Picture
      name="hand"
      frame="Model/GuideHand/hand"
      anchorX={0}
      anchorY={1}
      active={false}
      parts={[{ type: 'ClipPlayer', clips: 'Model/GuideHand/clips' }]}
    >
      <Picture name="ring" frame="Model/GuideHand/ring" left={-20} top={-20} opacity={0} />
    </Picture>
  );
}

/** The herald's text in a bubble that adapts to its length, for `GuideTipsCom`. */
export function Tips() {
  return (
    <Box name="tips" active={false}>
      <Picture name="icons" frame="Atlas/Guide/herald" />
      <Picture name="msg" frame="Atlas/General/menu" mode="sliced">
        <Rich name="txtLabel" size="label" color={colors.brown} maxWidth={540} images="Atlas/Inline" />
      </Picture>
      <Picture name="tail" frame="Atlas/Guide/tail" />
      <Picture
        name="arrows"
        frame="Atlas/General/arrow_right"
        width={28}
        height={28}
        plays="Clip/Motion/pulse"
      />
    </Box>
  );
}

/*
 * Builds the sign-in popup from a grid with one day cell, which in turn holds a grid with one
 * `Reward`. The background is pinned to all four sides of the cell and the inner grid to its left
 * and right, so both follow when a cell is made wider. `take`, its label and `again` share the
 * bottom of the cell and are to be shown according to the state of the day. `txtLabel` exists
 * beside `take` and again inside `again`, so look it up through its parent.
 */
import { Box, Grid, Picture, Popup, Text } from '#view';

/**
 * Three cells and two gaps fill the grid exactly: 3 * 194 + 2 * 10 = 602. Change the width, the
 * gap and the grid together.
 */
const DAY = { width: 194, height: 256 } as const;

/** One day's reward, for `SignInItemCom`. */
function Reward() {
  // The width of 184 is what the pins leave of a normal day, 194 - 2 * 5. On a day 602 wide, 592
  // remain, just enough for three rewards with gaps of 20.
  return (
    <Box name="ItemView" width={184} height={80}>
      <Picture name="imgQuality" frame="Atlas/Item/quality1" width={66} height={66} left={4} />
      <Picture name="imgIcon" width={54} height={54} left={10} />
      <Box name="count" width={66} height={26} left={4} bottom={8}>
        <Text name="txtCount" size="note" outline right={1} />
      </Box>
      <Text name="txtName" size="note" lineHeight={22} outline align="left" left={74} width={108} />
    </Box>
  );
}

/** The sign-in for seven days. The last one is as wide as three. */
export default (
  <Popup name="SignInView" title="累计签到7日" icon="signIn" width={680} height={940} close>
    <Grid name="layout" columns={3} width={602} gap={[10, 12]} y={-24}>
      <Box name="ItemComView" {...DAY} parts={[{ type: 'Button', zoom: 0.97 }]}>
        <Picture
          name="Background"
          frame="Atlas/General/card_blue"
          mode="sliced"
          {...DAY}
          pin={{ left: 0, right: 0, top: 0, bottom: 0 }}
        >
          {/* Items are below each other, and side by side on the wide day. */}
          <Grid name="layout" width={184} gap={[20, 4]} align="center" y={32} pin={{ left: 5, right: 5 }}>
            <Reward />
          </Grid>
          <Picture
            name="take"
            frame="Atlas/General/btn_green1"
            mode="sliced"
            width={160}
            height={58}
            bottom={12}
          />
          <Text name="txtLabel" size="label" outline bottom={24} />
          <Picture
            name="again"
            frame="Atlas/General/btn_purple1"
            mode="sliced"
            width={174}
            height={58}
            bottom={12}
          >
            <Picture frame="Atlas/Feature/video" width={44} height={44} left={10} y={3} />
            <Text name="txtLabel" size="text" outline x={24} y={3} width={108} height={36}>
              再领一次
            </Text>
          </Picture>
        </Picture>
        <Picture name="checked" frame="Atlas/General/tick" right={4} bottom={8} />
      </Box>
    </Grid>
  </Popup>
);

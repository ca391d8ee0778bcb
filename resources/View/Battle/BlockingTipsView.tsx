import { Box, CloseButton, colors, Picture, Popup, Rich } from '#view';

/** Explains once that heroes block the monsters' way. */
export default (
  <Popup name="BlockingTipsView" width={600} height={400} title="阻挡道路" icon="info">
    <Picture frame="Atlas/Battle/blocked" width={420} height={130} y={62} />
    <Box name="msg" width={520} height={160} y={-84}>
      <Rich name="txtLabel" size="text" color={colors.brown} align="center" maxWidth={500} />
    </Box>
    <CloseButton right={-14} top={-14} />
  </Popup>
);

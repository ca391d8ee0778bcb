/*
 * Lays out an opened letter: title, scrolling text, a horizontal strip of attachments, and the
 * claim button. The button and the `ndReceived` stamp share the place at the foot, and both are
 * active in this layout.
 */
import { Box, Button, colors, ItemCell, List, Picture, Popup, Rich, Stamp, Text } from '#view';

/**
 * The text wraps at 520, which keeps it inside the list's padding; the title gets 500.
 */
const WIDTH = 540;

/** A letter and its attachments. */
export default (
  <Popup name="ReadMailView" width={640} height={900} close>
    <Box name="title" width={WIDTH} height={84} top={38}>
      <Text name="txtTitle" size="heading" color={colors.cocoa} width={WIDTH - 40} height={80} />
    </Box>
    <Picture frame="Atlas/General/flourish" x={-44} top={128} />
    <Picture frame="Atlas/General/flourish" x={44} top={128} scaleX={-1} />
    <List name="scrollView" width={WIDTH} height={430} top={158} align="start" padding={[10, 6, 10, 6]}>
      <Rich name="txtContent" size="text" lineHeight={38} maxWidth={WIDTH - 20} color={colors.brown} />
    </List>
    <List name="items" direction="horizontal" width={WIDTH} height={116} bottom={162} gap={10} align="center">
      <ItemCell name="MailItem" size={104} />
    </List>
    <Button name="btnReceive" label="领取" width={240} height={88} bottom={52} />
    <Stamp name="ndReceived" bottom={66} scale={1.2} />
  </Popup>
);

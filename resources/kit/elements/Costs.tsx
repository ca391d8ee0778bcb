/*
 * Builds a row with one price cell in one of two styles, chosen by `framed`: a large icon on a
 * quality frame with the amount below it, or a flat plate with the amount beside the icon.
 */
import type { BoxProps, ViewNode } from '../node.ts';
import { Box } from './Box.ts';
import { Row } from './Flow.ts';
import { Picture } from './Picture.ts';
import { Text } from './Text.ts';

/** The price of an upgrade, for `ExpendsCom`: one cell for each item, with the owned and the needed amount. */
export function Costs({ framed, ...box }: BoxProps & { framed?: boolean }): ViewNode {
  // Both styles use the names "imgIcon" and "txtValue", so the same code can fill either;
  // "imgQuality" exists only in the framed one. On the flat plate the icon spans -89 to -43 and so
  // sticks out 4 to the left.
  return (
    <Row height={framed ? 130 : 48} gap={framed ? 24 : 16} align="center" {...box}>
      <Box name="ExpendItem" width={framed ? 100 : 170} height={framed ? 126 : 46}>
        {framed ? (
          <>
            <Picture name="imgQuality" frame="Atlas/Item/quality1" width={92} height={92} y={14} />
            <Picture name="imgIcon" width={74} height={74} y={14} />
            <Text name="txtValue" size={22} outline y={-48} />
          </>
        ) : (
          <>
            <Picture frame="Atlas/General/inset" mode="sliced" width={170} height={42} />
            <Picture name="imgIcon" width={46} height={46} x={-66} />
            <Text name="txtValue" size={22} outline x={18} />
          </>
        )}
      </Box>
    </Row>
  );
}

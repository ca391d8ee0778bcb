/*
 * Builds a popup with a list of arena grades, from one `Item` with its picture, name, progress and
 * rewards. Within the rewards, the box with the ratio follows the item cells in a row, so it moves
 * when their number changes. The claim button and the stamp share the right end, so only one
 * should show.
 */
import { Box, Button, colors, ItemCell, List, Picture, Popup, Progress, Row, Stamp, Text } from '#view';

/**
 * Four rows with gaps of 10 take 734 of the list's 900, so a fifth is partly visible.
 */
const ROW = { width: 604, height: 176 } as const;
/**
 * Starts at 604 - 16 - 424 = 164, just past the grade's picture, which ends at 140.
 */
const AWARD = { width: 424, height: 104 } as const;

/** All grades of the arena along a road, starting at the bottom. */
export default (
  <Popup
    tall
    name="ArenaStageView"
    title="段位"
    icon="arena"
    tone="blue"
    width={680}
    height={1040}
    close
    rule
  >
    <List name="scrollView" width={ROW.width + 8} height={900} y={-24} gap={10}>
      <Picture name="Item" frame="Atlas/General/menu" mode="sliced" {...ROW}>
        <Picture name="imgStage" width={126} height={97} left={14} y={14} />
        <Text
          name="txtName"
          size={26}
          color={colors.brown}
          align="left"
          left={160}
          top={12}
          width={230}
          height={38}
        />
        <Progress name="progressBar" kind="yellow" width={190} height={24} right={20} top={20} />
        <Picture name="items" frame="Atlas/General/row" mode="sliced" {...AWARD} right={16} bottom={14}>
          <Row name="layout" height={84} gap={10} align="center" anchorX={0} left={12}>
            <Row name="items" height={80} gap={8} align="center">
              <ItemCell name="ItemCom" size={76} />
            </Row>
            <Box name="ratio" width={108} height={80}>
              <Text size="note" lineHeight={24} color={colors.cocoa} y={15} width={108}>
                竞技场挂机效率
              </Text>
              <Text name="txtRatio" size={26} color={colors.good} y={-26} />
            </Box>
          </Row>
          <Button
            name="btnReceive"
            kind="green"
            label="领取"
            labelName="Label"
            width={124}
            height={68}
            right={10}
          />
          <Stamp right={12} />
        </Picture>
      </Picture>
    </List>
  </Popup>
);

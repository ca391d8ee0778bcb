import { Box, Button, colors, Empty, ItemCell, List, Picture, Row, Tab, Text, type ViewNode } from '#view';
import { BODY, Body, Paper } from './Body.tsx';
import { LevelSign, SlotCell } from './Equipment.tsx';

const CELL = 118;
/** Five cells and the gaps between them. */
const WIDTH = 5 * CELL + 40;
/** The height of the part with the king's equipment. */
const WORN = 136;
const TOP = WORN + 104;
/** The space for the buttons below the list. */
const BUTTONS = 124;

/** Empty cells behind and below the pieces, enough for the highest window. */
function Places(): ViewNode {
  const [columns, rows] = [5, 9];
  const tiles = { frame: 'Texture/Equip/place', mode: 'tiled', tilingX: columns, tilingY: rows };
  const pitch = CELL + 10;
  return (
    <Box
      width={columns * pitch}
      height={rows * pitch}
      anchorY={1}
      y={5}
      parts={[{ type: 'Sprite', ...tiles }]}
    />
  );
}

function Equipment(): ViewNode {
  return (
    <Box name="bag1" width={WIDTH} height={BODY.height - TOP} pin={{ top: TOP, bottom: 0, centerX: 0 }}>
      <List
        name="bag"
        free
        width={WIDTH}
        height={BODY.height - TOP - BUTTONS}
        pin={{ top: 0, bottom: BUTTONS, centerX: 0 }}
        ground="#d7e7fa"
      >
        <Places />
        <ItemCell name="ItemCom" size={CELL}>
          <LevelSign size={CELL} />
          <Picture
            name="imgArrow"
            frame="Atlas/General/arrow_up"
            width={40}
            height={40}
            right={5}
            bottom={6}
          />
        </ItemCell>
      </List>
      <Empty words="没有装备，协作副本里能打到" icon="equipment" active={false} y={60} />
      <Button name="btnFilter" kind="blue" width={100} height={78} left={0} pin={{ bottom: 32 }}>
        <Picture name="imgIcon" frame="Atlas/FaBao/icon_filter_all" width={54} height={54} y={4} />
      </Button>
      <Picture
        name="btnFenjie"
        frame="Atlas/General/btn_purple1"
        mode="sliced"
        width={180}
        height={78}
        right={0}
        pin={{ bottom: 32 }}
        press
      >
        <Text size={32} outline="#4b1f8c" y={4}>
          分解
        </Text>
        <Picture
          name="fenjieTips"
          frame="Atlas/General/panel"
          mode="sliced"
          width={316}
          height={52}
          anchorX={1}
          x={-104}
        >
          <Text size="note" color={colors.cocoa} left={10} width={296} height={36}>
            多余的装备可分解为材料
          </Text>
        </Picture>
      </Picture>
    </Box>
  );
}

/** The king's equipment, above his bag. */
export function BagPage(): ViewNode {
  return (
    <Body name="bag">
      <Picture
        frame="Atlas/General/btn_feature"
        mode="sliced"
        width={708}
        height={WORN}
        pin={{ top: 4, centerX: 0 }}
      />
      <Row name="fabaoslot" height={104} gap={9} align="center" pin={{ top: 20, centerX: 0 }}>
        <SlotCell />
      </Row>
      <Paper top={WORN + 62} />
      <Row name="layout" height={66} gap={10} pin={{ top: WORN + 10, centerX: 0 }}>
        <Tab label="装备" width={220} />
        <Tab label="材料" width={220} />
      </Row>
      <Equipment />
      <List
        name="bag2"
        columns={5}
        width={WIDTH}
        height={BODY.height - TOP - 30}
        pin={{ top: TOP, bottom: 30, centerX: 0 }}
        gap={10}
      >
        <ItemCell name="ItemCom" size={CELL} />
      </List>
    </Body>
  );
}

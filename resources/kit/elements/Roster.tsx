import type { BoxProps, Children, ViewNode } from '../node.ts';
import { Box } from './Box.ts';
import { Button } from './Button.tsx';
import { CurrencyBar } from './Currency.tsx';
import { Grid, Row } from './Flow.ts';
import { List } from './List.tsx';
import { Heading } from './Marks.tsx';
import { PAGE } from './Page.tsx';
import { Picture } from './Picture.ts';
import { Screen, WINDOW } from './Screen.tsx';
import { Text } from './Text.ts';

/** The minimum height covered by the main tab bar. The list continues beneath its upper edge. */
const TABS = 112;
const WIDTH = 708;
const TITLE = 52;

interface Cell {
  width: number;
  height: number;
}

export interface RosterProps {
  name: string;
  background: string;
  /** The name of the cells' template: "CardItem", "PetItem". */
  item: string;
  columns: number;
  slot: Cell;
  cell: Cell;
  /** The width of the background under the slots, by default that of the screen. */
  lineupWidth?: number;
  /**
   * The templates for deployed, reserve and missing ones, and for candidates. Each has the name that its widget
   * expects.
   */
  fighting: Children;
  waiting: Children;
  missing: Children;
  swapping: Children;
  /** The content of a closed slot. */
  unused?: Children;
  /** Additional elements in the title of the slots. */
  bonus?: Children;
}

/** A main screen that shows all cards or pets, for `AbsRosterPanel`. */
export function Roster(props: RosterProps): ViewNode {
  const { name, background, item, columns, slot, cell, fighting, waiting, missing, swapping, unused } = props;
  const { lineupWidth = WIDTH } = props;
  const battles = TITLE + slot.height + 28;
  const top = PAGE.head + battles + 6;
  const height = WINDOW.height - top - TABS;
  const place = { width: WIDTH, height, y: WINDOW.height / 2 - top - height / 2 };
  const pin = { top, bottom: TABS, centerX: 0, inset: true };
  const section = (path: string, words: string, face: Children) => (
    <Box
      name={path}
      width={WIDTH}
      parts={[{ type: 'Layout', direction: 'vertical', resize: 'container', spacingY: 8, align: 'center' }]}
    >
      <Heading words={words} light />
      <Grid name="layout" columns={columns} width={columns * (cell.width + 16) - 16} gap={[16, 14]}>
        <Box name={item} {...cell} parts={[{ type: 'Button' }]}>
          {face}
        </Box>
      </Grid>
    </Box>
  );
  return (
    <Screen name={name} background={background}>
      <Picture
        name="battles"
        frame="Atlas/General/btn_feature"
        mode="sliced"
        width={lineupWidth}
        height={battles}
        pin={{ top: PAGE.head, centerX: 0, inset: true }}
      >
        <Box name="title" width={lineupWidth} height={TITLE} top={4}>
          <Text name="txtTitle" size="label" outline align="left" left={20} width={140} height={40} />
          <Text name="txtCount" size="label" outline color="#ffe067" left={166} width={60} height={40} />
          {props.bonus}
        </Box>
        <Row name="layout" height={slot.height} gap={4} bottom={18} align="center">
          <Box name={item} {...slot} parts={[{ type: 'Button' }]}>
            <Box name="unused" {...slot}>
              <Picture frame="Atlas/General/card_frame" mode="sliced" {...slot} opacity={120} />
              {unused}
              <Picture
                name="unlock"
                frame="Atlas/General/plus"
                width={52}
                height={52}
                plays="Clip/Motion/pulse"
              />
            </Box>
            {fighting}
          </Box>
        </Row>
      </Picture>
      <List name="scrollView" {...place} pin={pin} gap={12} padding={[0, 10, 0, 56]}>
        {section('acquire', '已获得', waiting)}
        {section('noacquire', '未获得', missing)}
      </List>
      <Box name="swapNode" {...place} pin={pin} active={false}>
        <Heading words="交换" light pin={{ top: 60, centerX: 0 }} />
        <Picture frame="Atlas/General/arrow_up" pin={{ top: 120, centerX: 0 }} plays="Clip/Motion/pulse" />
        {swapping}
      </Box>
      <CurrencyBar />
    </Screen>
  );
}

function Choice({
  name,
  label,
  y,
  kind,
}: BoxProps & { name: string; label: string; kind: 'blue' | 'yellow' | 'red' }) {
  return <Button name={name} kind={kind} label={label} labelName="Label" width={164} height={64} y={y} />;
}

/** The menu with the actions for a card or pet, next to its cell, for `AbsRosterMenu`. */
export function RosterMenu({ name }: { name: string }): ViewNode {
  return (
    <Screen name={name}>
      {/* Slightly wider than its visible part, since the code keeps it within the window. */}
      <Box name="root" width={216} height={160} anchorY={1}>
        <Picture
          name="baikaidi"
          frame="Atlas/General/menu"
          mode="sliced"
          width={196}
          height={160}
          anchorY={1}
        />
        <Choice name="btnInfo" kind="blue" label="信息" y={-46} />
        <Choice name="btnBattle" kind="yellow" label="上阵" y={-114} />
        <Choice name="btnRemove" kind="red" label="移除" y={-114} />
      </Box>
    </Screen>
  );
}

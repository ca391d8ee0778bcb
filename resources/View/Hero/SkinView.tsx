/*
 * Shows the king in a skin with its details at the top, and a window with the grid of skins and
 * the buttons below. The rays, the shadow and the figure share x -170 to leave the right side to
 * the details panel, so they have to move together. In a SkinItem the lock, the "in use" text, the
 * selection frame and the red dot are all present at once, so the code that fills the grid has to
 * hide what does not apply.
 */
import {
  AttributeText,
  Box,
  Button,
  Column,
  Costs,
  colors,
  List,
  PAGE,
  Page,
  Picture,
  Rays,
  RedDot,
  Stars,
  Text,
  WINDOW,
} from '#view';

/**
 * Sets the height of the upper part and, through TOP, the start of the window. Adding 40 here
 * lowers the window by 40 and takes 40 from its list.
 */
const HEAD = { height: 500 } as const;
/**
 * The window starts 4 below the upper part, which itself begins at PAGE.head.
 */
const TOP = PAGE.head + HEAD.height + 4;
/**
 * Takes the height that is left down to PAGE.foot, in line with the window's top and bottom pins.
 * The list is 198 shorter, its pins of 32 and 166. The lower 166 hold the costs and buttons; the
 * tallest reaches 42 + 92 = 134.
 */
const LEVEL = { width: 704, height: WINDOW.height - TOP - PAGE.foot } as const;

/** The king's skins. */
export default (
  <Page name="SkinView" background="throne">
    <Box
      name="dibantu"
      width={WINDOW.width}
      height={HEAD.height}
      pin={{ top: PAGE.head, centerX: 0, inset: true }}
    >
      <Rays size={560} opacity={110} x={-170} />
      <Picture frame="Model/Effect/shadow" width={260} height={56} x={-170} y={-170} />
      <Box name="actor" x={-170} y={-170} scale={1.12} />
      <Picture
        name="details"
        frame="Atlas/General/panel"
        mode="sliced"
        width={344}
        height={270}
        right={16}
        top={110}
      >
        <Text name="txtName" size="heading" color={colors.brown} top={20} width={310} height={48} />
        <Stars name="stars" size={28} top={76} />
        <Column name="attrs" width={310} gap={6} align="center" anchorY={1} top={128}>
          <AttributeText name="Item" />
        </Column>
      </Picture>
    </Box>
    <Picture
      name="level"
      frame="Atlas/General/window_blue"
      mode="sliced"
      {...LEVEL}
      pin={{ top: TOP, bottom: PAGE.foot, centerX: 0, inset: true }}
    >
      <List
        name="scroll"
        width={648}
        height={LEVEL.height - 198}
        pin={{ top: 32, bottom: 166, centerX: 0 }}
        columns={3}
        gap={[14, 12]}
      >
        <Picture name="SkinItem" frame="Atlas/General/row" mode="sliced" width={206} height={176} press>
          <Picture name="imgIcon" width={115} height={138} y={12} />
          <Stars name="stars" size={16} bottom={8} />
          <Picture name="lock" frame="Atlas/General/lock" scale={0.8} right={8} bottom={8} />
          <Text name="txtBattle" size="note" outline color="#96e35a" left={10} top={6}>
            使用中
          </Text>
          <Picture name="select" frame="Atlas/General/selected" mode="sliced" width={206} height={176} />
          <RedDot right={2} top={2} />
        </Picture>
      </List>
      <Costs name="expend" framed x={-190} pin={{ bottom: 32 }} />
      <Button
        name="btnBattle"
        kind="green"
        label="使用"
        width={170}
        height={84}
        x={28}
        pin={{ bottom: 46 }}
      />
      <Button name="btnUpgrade" label="升星" width={190} height={92} x={222} pin={{ bottom: 42 }}>
        <RedDot />
      </Button>
    </Picture>
  </Page>
);

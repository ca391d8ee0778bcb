/*
 * Lays out a full page with the item at the top and a parchment below it that fills the space down
 * to the page's foot. Inside the parchment, fixed bands hold the price, the hint and the totals at
 * the top and the button at the bottom, while the list of members takes what is left. The
 * constants below tie these bands together, so the list grows or shrinks with the window. The
 * buttons for bargaining and buying share one spot, and the second starts inactive, so only one of
 * them should be active at a time.
 */
import {
  Box,
  Button,
  colors,
  Empty,
  ItemCell,
  List,
  PAGE,
  Page,
  Picture,
  Rays,
  Row,
  Text,
  type ViewNode,
  WINDOW,
} from '#view';

/**
 * Shared by the item box and the parchment so that their side edges line up.
 */
const WIDTH = 688;
/** The upper edge of the parchment, below the item of the day. */
const TOP = 372;
/**
 * Must agree with the parchment's pins, which use the same TOP and PAGE.foot. With a window of
 * 1280 and a foot of 100, for example, this gives 1280 - 372 - 100 = 808.
 */
const HEIGHT = WINDOW.height - TOP - PAGE.foot;
/**
 * Where the inset behind the list begins, measured from the top of the parchment. The totals above
 * it end at 168 + 40 = 208, which leaves a gap of 14.
 */
const HEAD = 222;
/**
 * Space kept below the inset for the button, whose upper edge is at 40 + 88 = 128, again leaving
 * 14. The list is 12 shorter than the inset because it is pinned 6 further in at both ends.
 */
const FOOT = 142;
/**
 * The size of a member's row. The width also sets the price box, the totals and the list, and the
 * inset adds 16 to it, which leaves a border of 8 on either side.
 */
const ROW = { width: 612, height: 58 } as const;

/**
 * Draws the currency icon as a square, so one number scales it to the text beside it: 36 by the
 * old price, 46 by the reduced one and 32 in the totals and the rows.
 */
function Diamond({ size }: { size: number }): ViewNode {
  return <Picture frame="Atlas/General/diamond" width={size} height={size} />;
}

/** The guild's item of the day, its price, and the members who have reduced it. */
export default (
  <Page name="GangBargainView" background="guild" title="公会砍价" plain>
    <Rays size={420} pin={{ top: 60, centerX: 0, inset: true }} />
    <Box name="top" width={WIDTH} height={170} pin={{ top: 188, centerX: 0, inset: true }}>
      <ItemCell name="Item" size={164} />
    </Box>
    <Picture
      name="content"
      frame="Atlas/General/window"
      mode="sliced"
      width={WIDTH}
      height={HEIGHT}
      pin={{ top: TOP, bottom: PAGE.foot, centerX: 0, inset: true }}
    >
      <Box name="price" width={ROW.width} height={76} pin={{ top: 40, centerX: 0 }}>
        <Row name="layout" height={44} gap={6} align="center" x={-150}>
          <Diamond size={36} />
          <Text name="txtPrice" size="heading" color={colors.sand}>
            600
          </Text>
        </Row>
        <Picture
          frame="Atlas/General/white"
          color={colors.bad}
          width={130}
          height={5}
          x={-150}
          rotation={8}
        />
        <Picture frame="Atlas/General/arrow_right" width={44} height={44} x={-40} />
        <Picture name="bargain" frame="Atlas/General/slate" mode="sliced" width={250} height={76} x={126}>
          <Row name="layout" height={52} gap={8} align="center">
            <Diamond size={46} />
            <Text name="txtBargain" size="title" outline color={colors.gold}>
              600
            </Text>
          </Row>
        </Picture>
      </Box>
      <Text size={22} color={colors.cocoa} pin={{ top: 126, centerX: 0 }} width={610} height={32}>
        如果将价格砍到0以下，可以获得额外钻石哦~
      </Text>
      <Box name="bargainTotal" width={ROW.width} height={40} pin={{ top: 168, centerX: 0 }}>
        <Row name="layout" height={40} gap={8} align="center">
          <Text size="text" color={colors.brown}>
            当前
          </Text>
          <Text name="txtMemberCount" size="label" color={colors.good}>
            0
          </Text>
          <Text size="text" color={colors.brown}>
            位成员
          </Text>
          <Text size="text" color={colors.brown}>
            累计砍价了
          </Text>
          <Text name="txtBargainTotal" size="label" color={colors.good}>
            0
          </Text>
          <Diamond size={32} />
        </Row>
      </Box>
      <Picture
        frame="Atlas/General/inset"
        mode="sliced"
        width={ROW.width + 16}
        height={HEIGHT - HEAD - FOOT}
        pin={{ top: HEAD, bottom: FOOT, centerX: 0 }}
      />
      <Empty words="还没有人砍价，你来开个头吧" icon="discount" pin={{ top: HEAD + 100, centerX: 0 }} />
      <List
        name="scrollView"
        width={ROW.width}
        height={HEIGHT - HEAD - FOOT - 12}
        pin={{ top: HEAD + 6, bottom: FOOT + 6, centerX: 0 }}
        gap={6}
        ground="#e9cb98"
      >
        <Picture name="MemberItem" frame="Atlas/General/row" mode="sliced" {...ROW}>
          <Text
            name="txtName"
            size="text"
            color={colors.brown}
            align="left"
            left={24}
            width={360}
            height={36}
          />
          <Row name="layout" height={40} gap={6} align="center" anchorX={1} right={24}>
            <Text name="txtBargain" size="text" color={colors.good} />
            <Diamond size={32} />
          </Row>
        </Picture>
      </List>
      <Button name="btnBargain" label="砍价" width={300} height={88} pin={{ bottom: 40, centerX: 0 }} />
      <Button
        name="btnBuy"
        kind="green"
        label="我要购买"
        width={300}
        height={88}
        pin={{ bottom: 40, centerX: 0 }}
        active={false}
      />
    </Picture>
  </Page>
);

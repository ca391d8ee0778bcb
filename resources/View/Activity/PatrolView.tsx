/*
 * Builds the popup that shows collected patrol rewards, as one tree of nodes evaluated when the
 * module loads. The blocks from the banner down to `MonthCard` are placed by fixed offsets from
 * the top, while the row of two buttons is measured from the bottom edge. `Way` draws what both
 * buttons have in common and takes their differing content as children. Time, cost and tips are
 * named text nodes without real values here, so those have to be filled in from outside the tree.
 */
import {
  Box,
  type BoxProps,
  colors,
  Empty,
  EventHeader,
  ItemGrid,
  Picture,
  Popup,
  RedDot,
  Rich,
  Row,
  Text,
  type ViewNode,
} from '#view';

/**
 * Two of these at x -152 and 152 span -290 to -14 and 14 to 290, which leaves 28 between them and
 * stays inside `WIDTH`.
 */
const BUTTON = { width: 276, height: 104 } as const;
/**
 * Must stand above the tree, which reads it while the module loads. The functions below can come
 * later because their declarations are hoisted.
 */
const WIDTH = 616;

/** The rewards of the patrol, with quick patrols beside them. */
export default (
  <Popup name="PatrolView" title="巡逻奖励" icon="patrol" width={690} height={970} close>
    <EventHeader event="patrol" width={WIDTH} height={224} top={58} />
    <Row name="time" height={50} gap={10} align="center" top={296}>
      <Text size="label" color={colors.brown}>
        巡逻时间：
      </Text>
      <Text name="txtCurTime" size="heading" color={colors.good}>
        00:00:00
      </Text>
    </Row>
    <Picture
      name="30mibaidiban"
      frame="Atlas/General/panel"
      mode="sliced"
      width={WIDTH}
      height={232}
      top={352}
    >
      <Picture
        name="30mihuangdiban"
        frame="Atlas/General/inset"
        mode="sliced"
        width={WIDTH - 24}
        height={208}
      >
        <Empty words="暂无可领取的奖励" icon="patrol" scale={0.9} />
        <ItemGrid name="container" size={104} gap={14} />
      </Picture>
    </Picture>
    <MonthCard />
    <Box name="bottom" width={WIDTH} height={220} bottom={36}>
      <Way name="btnFree" color="blue" counted x={-152}>
        <Picture
          name="imgAdVideo"
          frame="Atlas/Feature/video"
          width={58}
          height={58}
          left={12}
          y={4}
          active={false}
        />
        <Text size="label" outline="#173f86" x={20} y={22} width={190} height={40}>
          快速巡逻
        </Text>
        <Row name="expend" height={36} gap={4} align="center" x={20} y={-20}>
          <Picture frame="Atlas/General/stamina" width={36} height={36} />
          <Text name="txtValue" size="text" outline />
        </Row>
      </Way>
      <Way name="btnReceive" color="yellow" x={152}>
        <Text size="heading" outline="#8a4407" y={4} width={240} height={60}>
          领取全部
        </Text>
      </Way>
    </Box>
  </Popup>
);

/** Opens the shop for the card that removes the limit of quick patrols. */
function MonthCard(): ViewNode {
  // The whole card is one press target. It ends at 600 + 104 = 704 and the button row starts at
  // 970 - 36 - 220 = 714, so a taller card soon runs into the buttons.
  return (
    <Picture
      name="ykdb"
      frame="Atlas/General/btn_purple1"
      mode="sliced"
      width={WIDTH}
      height={104}
      top={600}
      press
    >
      <Picture frame="Atlas/Recharge/month" width={120} height={75} left={16} y={4} />
      <Text size="label" outline="#4b1f8c" align="left" left={152} top={12} width={300} height={40}>
        福利月卡
      </Text>
      <Text size="note" outline="#4b1f8c" align="left" left={152} bottom={18} width={380} height={28}>
        购买后快速巡逻不限次数
      </Text>
      <Picture frame="Atlas/General/arrow_right" width={48} height={48} right={16} y={4} />
    </Picture>
  );
}

/**
 * `Way` takes only `x` and `children` from the inherited properties; a `y` or `width` passes the
 * type check but has no effect.
 */
interface WayProps extends BoxProps {
  name: string;
  /**
   * Becomes part of a frame name: "blue" gives `Atlas/General/btn_blue1`, so a new value needs a
   * frame to match.
   */
  color: string;
  /** Leaves space for the number of remaining uses. */
  counted?: boolean;
}

/** A large button below the rewards that it gives. */
function Way({ name, color, counted, x, children }: WayProps): ViewNode {
  // The button reaches 52 above and below its centre. The plate for the tips starts at 74 - 18 =
  // 56, just above it, and the count at -70 lies below it. Without `counted` there is no
  // `txtCount` node at all, so a lookup must not expect one on `btnReceive`.
  return (
    <Box name={name} {...BUTTON} x={x} parts={[{ type: 'Button' }]}>
      <Picture name="Background" frame={`Atlas/General/btn_${color}1`} mode="sliced" {...BUTTON}>
        {children}
        <RedDot />
      </Picture>
      <Picture frame="Atlas/General/slate" mode="sliced" width={BUTTON.width} height={36} y={74} />
      <Rich name="txtTips" size="note" y={75} />
      {counted && <Text name="txtCount" size="note" color={colors.cocoa} y={-70} />}
    </Box>
  );
}

/*
 * Builds the page of gifts for recharging on several days, as a tree of nodes without behaviour.
 * From top to bottom it stacks the header, two tabs, a panel with the bar of days, and the list of
 * gifts. The vertical positions form a chain that starts at OFFER.head, so a change to one height
 * also moves what is below it.
 */
import {
  Box,
  colors,
  ItemCell,
  LightTab,
  OFFER,
  OfferHead,
  OfferList,
  OfferPage,
  Picture,
  Progress,
  Row,
  Text,
  type ViewNode,
} from '#view';
import { Gift } from './Gift.tsx';
import { Note } from './Note.tsx';

const TABS = { top: OFFER.head + 10, height: 62 };
/**
 * The panel begins 8 below the tabs, at OFFER.head + 80, and ends at OFFER.head + 252; the list
 * follows at OFFER.head + 260.
 */
const TRACK = { top: TABS.top + TABS.height + 8, height: 172 };
const BAR = 500;
/**
 * The day text is at -72 / 2 - 12 = -48 in its cell, which cancels the 48 by which "items" is
 * raised and puts it level with the bar. With another cell size, that y has to become CELL / 2 +
 * 12.
 */
const CELL = 72;

/** The gifts for recharging on several days. */
export function Chongzhi(): ViewNode {
  return (
    <OfferPage name="chongzhi">
      <OfferHead event="dailyRecharge" ends>
        <Note>连续充值多日，可领取额外奖励</Note>
      </OfferHead>
      <Row name="layout" height={TABS.height} gap={12} align="center" pin={{ top: TABS.top, centerX: 0 }}>
        <LightTab name="btnSmall" label="6元档" width={320} dark reddot />
        <LightTab name="btnLarge" label="25元档" width={320} dark reddot />
      </Row>
      <Picture
        frame="Atlas/General/panel"
        mode="sliced"
        width={OFFER.width}
        height={TRACK.height}
        pin={{ top: TRACK.top, centerX: 0 }}
      >
        <Text size="note" color={colors.cocoa} align="left" left={24} top={14} width={300} height={28}>
          任意充值均可计入额度
        </Text>
        <Text size="note" color={colors.cocoa} bottom={10} width={OFFER.width - 40} height={28}>
          领完所有档位奖励后，活动立即重置
        </Text>
      </Picture>
      <Days />
      <OfferList top={TRACK.top + TRACK.height + 8} bottom={8} gap={10}>
        <Gift />
      </OfferList>
    </OfferPage>
  );
}

/** The number of days with a sufficient recharge, on a bar with the additional rewards for some of them. */
function Days(): ViewNode {
  // The bar is a sibling of the panel, not its child, so its top repeats TRACK.top. The badge
  // "day" spans -322 to -238 from the bar's centre and covers the first 12 of the bar; centerX 30
  // balances this overhang, so that both together span -292 to 280.
  return (
    <Progress
      name="progressBar"
      kind="yellow"
      width={BAR}
      height={32}
      pin={{ top: TRACK.top + 92, centerX: 30 }}
    >
      <Box name="items" width={BAR - 24} height={CELL} anchorX={0} x={-BAR / 2} y={48}>
        <ItemCell name="ItemCom" size={CELL} check>
          <Text name="txtDay" size="note" outline y={-CELL / 2 - 12} />
        </ItemCell>
      </Box>
      <Picture
        name="day"
        frame="Atlas/General/crest"
        mode="sliced"
        width={84}
        height={76}
        x={-BAR / 2 - 30}
        y={6}
      >
        <Box name="layout" width={84} height={76}>
          <Text name="txtDay" size="heading" outline y={12} width={70} height={40}>
            0
          </Text>
          <Text size="note" outline color={colors.cream} y={-18} width={70} height={26}>
            天
          </Text>
        </Box>
      </Picture>
    </Progress>
  );
}

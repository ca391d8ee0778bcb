/*
 * Lays out the weekly sign-in page: a header with a countdown, a panel with the offer, the track
 * names, and the list of days. Positions are chained from `OFFER.head` downwards, so a change of
 * the panel's height moves the headings and the list along.
 */
import {
  Box,
  Button,
  colors,
  OFFER,
  OfferHead,
  OfferList,
  OfferPage,
  Picture,
  Rich,
  Row,
  Text,
  type ViewNode,
} from '#view';
import { RewardRow, type Track, TrackNames } from './RewardRow.tsx';
import { SaleButton } from './SaleButton.tsx';

/**
 * These span -254 to -132 and -126 to 98, which leaves the right end of each row to `btnSignin`.
 */
const TRACKS: readonly Track[] = [
  { x: -193, width: 122 },
  { x: -14, width: 224 },
];
/**
 * Used by the background and by `title3` and `title2`, which overlap exactly: one holds text on
 * the left, the other a button on the right.
 */
const PANEL = { top: OFFER.head + 8, height: 124 };
/**
 * Comes to `OFFER.head` + 140; the list starts at + 194.
 */
const NAMES = PANEL.top + PANEL.height + 8;

/** The weekly sign-in. */
export function Qiandao(): ViewNode {
  return (
    <OfferPage name="qiandao">
      <OfferHead event="signIn" ends />
      <Picture
        frame="Atlas/General/panel"
        mode="sliced"
        width={OFFER.width}
        height={PANEL.height}
        pin={{ top: PANEL.top, centerX: 0 }}
      />
      <Box name="title3" width={OFFER.width} height={PANEL.height} pin={{ top: PANEL.top, centerX: 0 }}>
        <Text size="label" color={colors.brown} align="left" left={24} top={16} width={400} height={40}>
          每日签到领豪礼!
        </Text>
        <Row name="layout" height={48} align="center" anchorX={0} left={24} bottom={14}>
          <Rich name="txtTime" size="text" color={colors.cocoa} />
        </Row>
      </Box>
      <Box name="title2" width={OFFER.width} height={PANEL.height} pin={{ top: PANEL.top, centerX: 0 }}>
        <SaleButton name="btnReceive" words="周卡特权" width={220} right={20} />
      </Box>
      <TrackNames tracks={TRACKS} names={['每日奖励', '周卡特权']} top={NAMES} />
      <OfferList free top={NAMES + 54} bottom={14}>
        <RewardRow step="time" stepName="txtTime" unit="天" tracks={TRACKS}>
          <Button
            name="btnSignin"
            kind="green"
            label="签到"
            labelSize={28}
            width={212}
            height={76}
            right={16}
          />
        </RewardRow>
      </OfferList>
    </OfferPage>
  );
}

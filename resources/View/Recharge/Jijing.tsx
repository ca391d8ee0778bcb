/*
 * Lays out the diamond fund page: a header with the rebate, the track names, the list of chapter
 * steps, and the two buttons below. `TRACKS` goes to both `TrackNames` and `RewardRow`, which
 * keeps the headings above their rewards.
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
  Row,
  Text,
  type ViewNode,
  WINDOW,
} from '#view';
import { RewardRow, type Track, TrackNames } from './RewardRow.tsx';
import { SaleButton } from './SaleButton.tsx';

/**
 * Order matters: entry 0 takes the first heading and becomes `layout1`. They span -254 to 34 and
 * 38 to 334, so 4 lies between.
 */
const TRACKS: readonly Track[] = [
  { x: -110, width: 288 },
  { x: 186, width: 296 },
];
/**
 * The heading strip is 46 high and the list starts 54 below this, leaving 8.
 */
const NAMES = OFFER.head + 8;
/**
 * Also the list's bottom inset, so the list ends where the buttons begin.
 */
const FOOT = 112;

/** The diamond fund. */
export function Jijing(): ViewNode {
  return (
    <OfferPage name="jijing">
      <OfferHead event="fund">
        <Box name="desc" width={400} height={48} right={16} bottom={16}>
          <Picture frame="Atlas/General/counter" mode="sliced" width={400} height={48} />
          <Row name="rebate" height={48} gap={8} align="center">
            <Text size="text" outline>
              超值返利
            </Text>
            <Text name="txtRebate" size="heading" outline color={colors.gold} />
            <Text size="text" outline color={colors.gold}>
              %
            </Text>
          </Row>
        </Box>
      </OfferHead>
      <TrackNames tracks={TRACKS} names={['通关指定主线关卡领取奖励', '钻石基金']} top={NAMES} />
      <OfferList free top={NAMES + 54} bottom={FOOT}>
        <RewardRow step="chapter" stepName="txtChapter" unit="章节" tracks={TRACKS} />
      </OfferList>
      <Box name="bottom" width={WINDOW.width} height={FOOT} pin={{ bottom: 0, centerX: 0 }}>
        <Button name="btnOrdinary" kind="green" label="一键领取" width={300} height={92} x={-166} />
        <SaleButton name="btnAdvance" words="钻石基金" width={300} x={166} />
      </Box>
    </OfferPage>
  );
}

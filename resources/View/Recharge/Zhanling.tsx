/*
 * Stacks the page from the top down: the head, a panel with the level and its progress, the names
 * of the three tracks, a list of reward rows, and a foot with three buttons. The vertical
 * constants build on one another, so a change to the panel moves the names and the list with it.
 * The names and the rows take the same tracks, which keeps the columns in line.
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
  PictureButton,
  Progress,
  Text,
  type ViewNode,
  WINDOW,
} from '#view';
import { RewardRow, type Track, TrackNames } from './RewardRow.tsx';
import { SaleButton } from './SaleButton.tsx';

/**
 * Taken as centres and widths, the columns run from -254 to -132, -126 to 98 and 104 to 334, so 6
 * is left between neighbours. The names given to TrackNames follow this order.
 */
const TRACKS: readonly Track[] = [
  { x: -193, width: 122 },
  { x: -14, width: 224 },
  { x: 219, width: 230 },
];
const PANEL = { top: OFFER.head + 8, height: 92 };
/**
 * The list starts 54 below this, at OFFER.head + 8 + 92 + 8 + 54 = OFFER.head + 162.
 */
const NAMES = PANEL.top + PANEL.height + 8;
/**
 * Both the height of the foot and the bottom of the list, so that the rows end where the foot
 * begins. Buttons 92 high keep 10 above and below.
 */
const FOOT = 112;

/** The battle pass. */
export function Zhanling(): ViewNode {
  return (
    <OfferPage name="zhanliing">
      <OfferHead event="battlePass" ends />
      <Picture
        name="title2"
        frame="Atlas/General/panel"
        mode="sliced"
        width={OFFER.width}
        height={PANEL.height}
        pin={{ top: PANEL.top, centerX: 0 }}
      >
        <Picture name="level" frame="Atlas/General/crest" mode="sliced" width={84} height={66} left={12}>
          <Text name="txtLevel" size="heading" outline y={2} width={74} height={44} />
        </Picture>
        <Text size="note" color={colors.cocoa} align="left" left={110} top={12} width={300} height={28}>
          参与消耗体力提升等级
        </Text>
        <Text
          name="txtProgress"
          size="note"
          color={colors.sky}
          align="right"
          right={84}
          top={12}
          width={180}
          height={28}
        />
        <Progress name="progressBar" kind="yellow" width={500} height={32} left={110} bottom={14}>
          <PictureButton name="btnAdd" frame="Atlas/General/plus" width={60} height={60} x={288} y={14} />
        </Progress>
      </Picture>
      <TrackNames tracks={TRACKS} names={['普通奖励', '进阶奖励', '◆ 豪华奖励 ◆']} top={NAMES} />
      <OfferList free top={NAMES + 54} bottom={FOOT}>
        <RewardRow step="level" stepName="txtLevel" tracks={TRACKS} />
      </OfferList>
      <Box name="bottom" width={WINDOW.width} height={FOOT} pin={{ bottom: 0, centerX: 0 }}>
        <Button name="btnOrdinary" kind="green" label="一键领取" width={220} height={92} x={-236} />
        <SaleButton name="btnAdvance" kind="purple" words="进阶奖励" />
        <SaleButton name="btnLuxury" words="◆ 豪华奖励 ◆" x={236} />
      </Box>
    </OfferPage>
  );
}

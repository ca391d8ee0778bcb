/*
 * Holds the stages of a draw in one tree: the title, a large picture, the banner, the grid of
 * results and the buttons. The picture and the banner share the middle, at y 140 and 150, so they
 * are meant to take turns.
 */
import { Banner, Box, Button, ItemGrid, Picture, PriceButton, Rays, Screen, Shade, Text } from '#view';

/**
 * The same face for both paid buttons. They and btnFree lie in one spot at 260 by 96, so a single
 * one should be visible at a time.
 */
const AGAIN = { width: 260, height: 96, currencyName: 'imgIcon', priceName: 'txtCount' };

/** A draw: heroes run past in the light, then the results appear one by one. A tap beside them closes the screen. */
export default (
  <Screen
    name="StoreRecruitView"
    parts={[{ type: 'ClipPlayer', clips: 'Clip/Motion', defaultClip: 'popup' }]}
  >
    <Shade name="shade" />
    <Rays size={900} y={150} />
    <Box name="root" width={700} height={820}>
      <Picture name="title" frame="Atlas/General/toast" mode="sliced" width={640} height={70} y={375}>
        <Text name="txtTitle" size="heading" outline anchorX={0}>
          正在普通招募英雄
        </Text>
      </Picture>
      <Picture name="imgIcon" width={340} height={380} y={140} />
      <Box name="resultEffect" y={150}>
        <Banner of="gain" width={540} height={225} />
      </Box>
      <ItemGrid name="items" size={112} gap={18} y={-180} />
      <Box name="bottom" y={-372}>
        <Button name="btnFree" kind="purple" label="免费" width={260} height={96} />
        <PriceButton name="btnOrdinary" label="招募1次" {...AGAIN} />
        <PriceButton name="btnAdvanced" label="招募1次" {...AGAIN} />
        <Text size="label" outline y={-130}>
          点击关闭
        </Text>
      </Box>
    </Box>
  </Screen>
);

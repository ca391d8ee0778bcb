/*
 * Puts two reward tiles, the remaining number of attempts and two ways to contribute on a centred
 * sheet. One button is for a video and the other carries a price, and they stand side by side
 * under the same counter. The picture in the tiles and the count of 3 are starting values written
 * into the layout.
 */
import { Box, colors, Page, Picture, PriceButton, Row, Text, VideoButton, type ViewNode } from '#view';

/**
 * The width fits the button row exactly: 48 + 256 + 32 + 256 + 48 = 640.
 */
const PAPER = { width: 640, height: 620 } as const;

/** A reward for a contribution, on a plinth. */
function Reward({ index }: { index: number }): ViewNode {
  // The index only forms the name, item0 or item1, so it must differ between tiles for them to be
  // told apart. The position comes from the surrounding row: two tiles of 230 and a gap of 28 take
  // 488 of the sheet's 640.
  return (
    <Box name={`item${index}`} width={230} height={250} parts={[{ type: 'Button', zoom: 0.97 }]}>
      <Picture frame="Atlas/General/inset" mode="sliced" width={230} height={250} />
      <Picture name="imgIcon" frame="Atlas/Gang/guildStone" width={150} height={150} y={26} />
      <Text name="txtAmount" size="heading" outline x={62} y={-34} />
      <Text name="txtName" size="text" color={colors.brown} bottom={14} width={210} height={36}></Text>
    </Box>
  );
}

/** Contributions to the guild. */
export default (
  <Page name="GangContributeView" background="guild" title="公会贡献" plain>
    <Picture name="content" frame="Atlas/General/window" mode="sliced" {...PAPER} y={-10}>
      <Text size="text" color={colors.cocoa} top={54}>
        每次捐献可获得以下奖励哦~
      </Text>
      <Row name="items" height={250} gap={28} align="center" top={100}>
        <Reward index={0} />
        <Reward index={1} />
      </Row>
      <Row name="time" height={36} gap={8} align="center" top={372} x={168}>
        <Text size="text" color={colors.cocoa}>
          剩余次数:
        </Text>
        <Text name="txtTime" size="label" color={colors.good}>
          3
        </Text>
      </Row>
      <VideoButton name="btnFree" width={256} height={96} left={48} bottom={74} />
      <PriceButton name="btnContribute" width={256} height={96} right={48} bottom={74} />
    </Picture>
  </Page>
);

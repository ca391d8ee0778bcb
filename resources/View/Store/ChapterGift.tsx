/*
 * Lays out one pack in a titled section, with its rewards, limit, condition and price. The arrows
 * at its sides hang 36 beyond the frame, so the space around the pack has to stay free.
 */
import { colors, ItemCell, Picture, PictureButton, PriceButton, Rebate, Rich, Row, Text } from '#view';
import { Section } from './Shelves.tsx';

/** The packs of the chapters, for `ChapterGiftCom`. */
export function ChapterGift() {
  // txtCondition spans -126 to -82 and btnBuy -152 to -80, so they cover each other: show the
  // condition or the price, not both.
  return (
    <Section name="chapter" title="章节礼包">
      <Picture name="pack" frame="Atlas/General/window_red" mode="sliced" width={620} height={360}>
        <Picture frame="Atlas/General/slate" mode="sliced" width={300} height={56} top={32} />
        <Rich name="txtTag" size={30} y={120} />
        <Text size="text" color={colors.cocoa} y={72}>
          购买即得
        </Text>
        <Row name="items" height={100} gap={14} align="center" y={4}>
          <ItemCell name="ItemCom" size={100} later />
        </Row>
        <Text name="txtLimit" size="note" color={colors.cocoa} y={-66} width={400} height={28} />
        <Text name="txtCondition" size="label" color={colors.bad} y={-104} width={520} height={44} />
        <PriceButton name="btnBuy" sold="已购买" width={230} height={72} y={-116} />
        <Rebate x={252} y={118} />
        <PictureButton name="btnLeft" frame="Atlas/General/arrow_left" left={-36} y={4} />
        <PictureButton name="btnRight" frame="Atlas/General/arrow_right" right={-36} y={4} />
      </Picture>
    </Section>
  );
}

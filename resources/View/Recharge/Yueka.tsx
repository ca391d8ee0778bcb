/*
 * Lays out an offer page with two cards that share one layout and differ in name, frame, ribbon
 * and position. Yueka places the cards, and Card builds the same tree of named nodes for both. A
 * search for a node such as txtDesc must therefore start from card0 or card1, since the name alone
 * fits two nodes.
 */
import {
  Box,
  Button,
  colors,
  ItemCell,
  OFFER,
  OfferHead,
  OfferPage,
  Picture,
  Rich,
  Row,
  Text,
  type ViewNode,
} from '#view';

/**
 * The height is tied to numbers inside Card. The slate hangs 84 from the top and is 130 high, so
 * its centre is at 436 / 2 - 84 - 65 = 69, which is the y of txtDesc. Another height would move
 * the slate away from its text.
 */
const CARD = { width: OFFER.width, height: 436 } as const;

/** The cards that are valid for a number of days. */
export function Yueka(): ViewNode {
  return (
    <OfferPage name="yueka">
      <OfferHead event="monthCard" plain />
      <Card name="card0" frame="window_blue" ribbon="title_blue" y={104} />
      <Card name="card1" frame="window_red" ribbon="title_gold" y={-346} />
    </OfferPage>
  );
}

interface CardProps {
  name: string;
  /**
   * The end of a path: window_blue becomes Atlas/General/window_blue. The ribbon is completed in
   * the same way.
   */
  frame: string;
  ribbon: string;
  /**
   * The offset of the card's centre, with up as positive. The values 104 and -346 are 450 apart,
   * which leaves 14 between cards that are 436 high.
   */
  y: number;
}

function Card({ name, frame, ribbon, y }: CardProps): ViewNode {
  // btnRecharge and btnReceive fill the same rectangle, so the code that drives the card has to
  // show one at a time.
  return (
    <Picture name={name} frame={`Atlas/General/${frame}`} mode="sliced" {...CARD} y={y}>
      <Picture frame={`Atlas/General/${ribbon}`} mode="sliced" width={330} left={24} top={-14} />
      <Text name="txtName" size="label" outline left={86} top={2} width={206} height={50} />
      <Box name="title" width={300} height={40} right={34} top={30}>
        <Text name="txtTitle" size="text" color={colors.cocoa} width={300} height={36} />
      </Box>
      <Picture name="imgIcon" frame="Atlas/Recharge/month" width={208} height={130} left={36} top={84} />
      <Picture frame="Atlas/General/slate" mode="sliced" width={412} height={130} right={34} top={84} />
      <Rich name="txtDesc" size="note" lineHeight={28} maxWidth={388} x={108} y={69} />
      <Picture
        name="first"
        frame="Atlas/General/btn_red1"
        mode="sliced"
        width={196}
        height={48}
        left={34}
        top={186}
      >
        <Row name="layout" height={40} gap={4} align="center" y={3}>
          <Text size="note" outline>
            首购加赠
          </Text>
          <Text name="txtFirst" size="text" outline color={colors.gold} />
          <Picture frame="Atlas/General/diamond" width={30} height={30} />
        </Row>
      </Picture>
      <Text
        name="txtDay"
        size="note"
        color={colors.sand}
        align="right"
        right={40}
        top={222}
        width={200}
        height={28}
      />
      <Text
        name="txtTime"
        size="note"
        color={colors.good}
        align="left"
        left={246}
        top={222}
        width={200}
        height={28}
      />
      <Picture frame="Atlas/General/inset" mode="sliced" width={372} height={142} left={34} bottom={36} />
      <Box name="daygain" width={340} height={30} left={50} bottom={142}>
        <Text name="txtAwardDesc" size="note" color={colors.cocoa} align="left" width={340} height={28} />
      </Box>
      <Row name="itemLayout" height={92} gap={10} align="center" anchorX={0} left={50} bottom={46}>
        <ItemCell name="ItemCom" size={92} />
      </Row>
      <Button
        name="btnRecharge"
        label=""
        labelName="txtPrice"
        width={230}
        height={96}
        right={40}
        bottom={58}
      />
      <Button name="btnReceive" label="领取" width={230} height={96} right={40} bottom={58} />
    </Picture>
  );
}

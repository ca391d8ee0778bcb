/*
 * Builds the page with the offers of the day: a header and a list of wide pictures. In an offer,
 * the title and the items start to the right of the figure, and the button is at the right edge.
 */
import {
  Box,
  Button,
  ItemCell,
  OFFER,
  OfferHead,
  OfferList,
  OfferPage,
  Picture,
  Rebate,
  Row,
  Text,
  type ViewNode,
} from '#view';
import { Note } from './Note.tsx';

/** `hero` is the space for the figure at the left of a row's picture. */
const ROW = { width: OFFER.width, height: 204, hero: 200 } as const;
/**
 * Used for the box "bottom" and for both buttons in it, so that they fill the box and cover each
 * other.
 */
const BUTTON = { width: 144, height: 80 } as const;

/** The offers of the day. */
export function Tehui(): ViewNode {
  // The note is a string in braces because its colour tags would otherwise be parsed as elements;
  // Note puts its own markup around it.
  return (
    <OfferPage name="tehui">
      <OfferHead event="dailyOffers" ends>
        <Note>{'每个礼包<color=#fff661>限购1次</c>，每日<color=#fff661>0点刷新</c>'}</Note>
      </OfferHead>
      <OfferList top={OFFER.head + 10} bottom={8} gap={10}>
        <Offer />
      </OfferList>
    </OfferPage>
  );
}

/** An offer, for `TehuiItemCom`. */
function Offer(): ViewNode {
  return (
    <Picture name="Item" frame="Atlas/Welfare/1001" width={ROW.width} height={ROW.height}>
      <Text
        name="txtTitle"
        size="heading"
        outline
        outlineWidth={4}
        align="left"
        left={ROW.hero}
        top={22}
        width={300}
        height={50}
      />
      <Rebate x={262} y={50} />
      <Row name="items" height={76} gap={4} align="center" anchorX={0} left={ROW.hero} bottom={32}>
        <ItemCell name="ItemCom" size={76} />
      </Row>
      <Box name="bottom" {...BUTTON} right={16} bottom={30}>
        <Button name="btnPay" label="" labelName="txtValue" {...BUTTON} />
        <Button name="btnFree" kind="green" label="免费" sold="已领取" {...BUTTON} />
      </Box>
    </Picture>
  );
}

/*
 * Builds the page of daily and weekly gift packs. Two tabs lie above a single list, so both kinds
 * of packs share the list and the layout of its rows. Positions are derived from OFFER.head, and
 * the buttons of a pack from one shared rectangle.
 */
import {
  Button,
  colors,
  LightTab,
  OFFER,
  OfferHead,
  OfferList,
  OfferPage,
  OfferRow,
  Picture,
  PriceButton,
  Row,
  Text,
  type ViewNode,
} from '#view';
import { Note } from './Note.tsx';

/**
 * The tabs end at OFFER.head + 72, and the list begins 10 below them.
 */
const TABS = { top: OFFER.head + 10, height: 62 };
/**
 * Also gives the time its right edge and width, so that it stays above the button. In a row of
 * height 150 the button ends 98 above the lower edge and the time begins at 108.
 */
const BUTTON = { width: 190, height: 80, right: 18, bottom: 18 } as const;

/** The daily and weekly gift packs. */
export function Libao(): ViewNode {
  return (
    <OfferPage name="libao">
      <OfferHead event="giftPacks" plain ends>
        <Note>折扣礼包，优惠多多</Note>
      </OfferHead>
      <Row name="layout" height={TABS.height} gap={12} align="center" pin={{ top: TABS.top, centerX: 0 }}>
        <LightTab name="btnDay" label="日礼包" width={320} dark reddot />
        <LightTab name="btnWeek" label="周礼包" width={320} dark reddot />
      </Row>
      <OfferList top={TABS.top + TABS.height + 10} bottom={8} gap={10}>
        <Pack />
      </OfferList>
    </OfferPage>
  );
}

/** A pack, for `LibaoItemCom`. */
function Pack(): ViewNode {
  // The three buttons lie on top of each other, for a price, a free pack and a free pack with a
  // video icon; the code has to show one of them. Because btnFree and btnAdsFree have a `sold`
  // text, their label is in "Background/layout", beside the hidden "txtReceived". The discount's
  // text is a child of its picture and so tilts with it.
  return (
    <OfferRow frame="Atlas/Welfare/6绿色底板" light width={OFFER.width} height={150}>
      <Text
        name="txtTime"
        size="note"
        outline
        color={colors.cream}
        right={BUTTON.right}
        top={14}
        width={BUTTON.width}
        height={28}
      />
      <Picture
        name="discount"
        frame="Atlas/General/btn_red1"
        mode="sliced"
        width={110}
        height={60}
        rotation={-8}
        x={64}
        y={-16}
      >
        <Text name="txtDiscount" size="text" outline="#7c1526" y={3} width={96} height={40} />
      </Picture>
      <PriceButton name="btnReceive" sold="已售罄" {...BUTTON} />
      <Button name="btnFree" kind="green" label="免费" sold="已售罄" {...BUTTON} />
      <Button
        name="btnAdsFree"
        kind="purple"
        label="免费"
        icon="Atlas/Feature/video"
        sold="已售罄"
        {...BUTTON}
      />
    </OfferRow>
  );
}

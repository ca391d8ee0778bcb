import { type BoxProps, Picture, Popup, Rich, Text } from '#view';

interface OfferProps extends BoxProps {
  name: string;
  frame: string;
  /** The picture of the currency. */
  price: string;
}

/** A way to get stamina. The whole card is a button. */
function Offer({ frame, price, ...box }: OfferProps) {
  return (
    <Picture frame={frame} mode="sliced" width={250} height={360} parts={[{ type: 'Button' }]} {...box}>
      <Picture frame="Atlas/General/stamina" width={120} height={120} y={88} />
      <Text name="txtAmount" size="title" outline y={0} />
      <Picture frame="Atlas/General/counter" mode="sliced" width={180} height={56} y={-64} />
      <Picture frame={price} width={48} height={48} x={-50} y={-64} />
      <Text name="txtPrice" size={30} outline x={20} y={-64} width={100} height={44} />
      <Rich name="txtTime" size="text" align="center" y={-126} />
    </Picture>
  );
}

export default (
  <Popup name="BuyVitView" title="补充体力" width={620} height={560} close>
    <Offer name="btnDiamond" frame="Atlas/General/card_blue" price="Atlas/General/diamond" x={-138} y={-24} />
    <Offer name="btnAdVideo" frame="Atlas/General/card_green" price="Atlas/Feature/video" x={138} y={-24} />
  </Popup>
);

/*
 * Builds the two kinds of goods that stand on the store's shelves. Each fills a Place in two
 * layers: what is passed as card goes inside the blue card, and the children come after it,
 * positioned in the whole place. That order lets the price and the badges overlap the card.
 */
import { Picture, RedDot, Text } from '#view';
import { Place, Price } from './Shelves.tsx';

/** An item in the store, for `StoreItemCom1`. */
export function Good() {
  // soldOut has the size and top of the card, 204 by 210 at 0, so it covers the item but leaves
  // most of the price plate, which spans 198 to 250, in view. RedDot comes after it and stays on
  // top.
  return (
    <Place
      name="Item1"
      card={
        <>
          <Text name="txtName" size={22} lineHeight={25} outline top={10} width={184} height={52} />
          <Picture name="imgStore" width={136} height={123} top={62} />
          <Picture name="imgQuality" width={112} height={112} top={66}>
            <Picture name="imgIcon" width={90} height={90} />
          </Picture>
          <Text name="txtAmount" size="text" outline right={40} top={146} />
        </>
      }
    >
      <Price mark />
      <Picture
        name="discount"
        frame="Atlas/General/btn_red1"
        mode="sliced"
        width={92}
        height={42}
        left={8}
        top={58}
      >
        <Text name="txtDiscount" size="note" y={3} width={80} height={28} />
      </Picture>
      <Picture name="soldOut" frame="Atlas/General/dark" mode="sliced" width={204} height={210} top={0}>
        <Text name="txtSoldOut" size="heading" outline rotation={10} />
      </Picture>
      <RedDot right={8} top={-6} />
    </Place>
  );
}

/** Diamonds for real money, for `StoreItemCom3`. */
export function Diamond() {
  // Price gets no mark here, so this item has no imgMark node, unlike Good.
  return (
    <Place
      name="Item3"
      card={
        <>
          <Picture name="imgStore" width={150} height={136} top={50} />
          <Text name="txtGold" size="heading" outline top={8} width={180} height={44} />
        </>
      }
    >
      <Price />
      <Picture
        name="first"
        frame="Atlas/General/btn_red1"
        mode="sliced"
        width={118}
        height={50}
        right={6}
        top={150}
      >
        <Picture frame="Atlas/Feature/welfare" width={46} height={46} left={2} y={4} />
        <Text name="txtFirst" size={22} x={20} y={4} width={66} height={32} />
      </Picture>
    </Place>
  );
}

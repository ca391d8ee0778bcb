/** What a good of the function shops costs. */
export interface GoodPrice {
  readonly price: number;
  readonly discountPrice: number;
  /** 0 for no discount. */
  readonly discount: number;
  /** Purchases of the period at the lower price, 0 for all. */
  readonly discountLimit: number;
}

/** How many of so many purchases are at the full and at the lower price, after those made in the period. */
export function getNums(good: GoodPrice, made: number, num: number): [full: number, cheap: number] {
  const cheap = Math.min(num, cheapLeft(good, made));
  return [num - cheap, cheap];
}

export function getTotalPrice(good: GoodPrice, made: number, num: number): number {
  const [full, cheap] = getNums(good, made, num);
  return full * good.price + cheap * good.discountPrice;
}

/** How many purchases the money pays for; endless where they cost nothing. */
export function getMaxBuyNum(good: GoodPrice, made: number, money: number): number {
  const left = cheapLeft(good, made);
  const cheap = Math.min(left, payable(money, good.discountPrice));
  if (cheap < left || cheap === Number.POSITIVE_INFINITY) return cheap;
  return left + payable(money - left * good.discountPrice, good.price);
}

function cheapLeft({ discount, discountLimit }: GoodPrice, made: number): number {
  if (discount === 0) return 0;
  return discountLimit === 0 ? Number.POSITIVE_INFINITY : Math.max(0, discountLimit - made);
}

function payable(money: number, price: number): number {
  return price > 0 ? Math.floor(money / price) : Number.POSITIVE_INFINITY;
}

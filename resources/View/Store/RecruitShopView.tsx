import { CurrencyCounter, List, Popup, ShopGood } from '#view';

/** The heroes' exchange. */
export default (
  <Popup
    name="RecruitShopView"
    title="英雄兑换"
    tone="red"
    icon="cards"
    width={680}
    height={1000}
    close
    rule
    beside={<CurrencyCounter name="currency" width={200} y={546} />}
  >
    <List
      name="scrollView"
      width={608}
      height={876}
      y={-28}
      columns={3}
      gap={[14, 10]}
      padding={[8, 10, 8, 10]}
    >
      <ShopGood />
    </List>
  </Popup>
);

import { ShopPopup } from '#view';

/** The heroes' exchange. */
export default <ShopPopup name="RecruitShopView" title="英雄兑换" icon="cards" rule />;

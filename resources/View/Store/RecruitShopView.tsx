import { ShopPopup } from '#view';

/** The shop that exchanges coins for shards of heroes. */
export default <ShopPopup name="RecruitShopView" title="英雄兑换" icon="cards" rule />;

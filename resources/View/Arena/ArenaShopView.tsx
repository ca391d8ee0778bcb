import { ShopPopup } from '#view';

/** The arena's shop. */
export default <ShopPopup name="ArenaShopView" title="竞技场商店" icon="store" rule />;

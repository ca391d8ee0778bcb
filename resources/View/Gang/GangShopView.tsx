import { ShopPopup } from '#view';

/** What the guild sells to its members. */
export default <ShopPopup name="GangShopView" title="公会商店" icon="guild" />;

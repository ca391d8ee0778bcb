/*
 * Passes a name, a title and an icon to ShopPopup.
 */
import { ShopPopup } from '#view';

export default <ShopPopup name="GangShopView" title="公会商店" icon="guild" />;

/*
 * Sets up the common shop popup for the arena, with rules.
 */
import { ShopPopup } from '#view';

export default <ShopPopup name="ArenaShopView" title="竞技场商店" icon="store" rule />;

import { ItemCard } from './ItemCard.tsx';

/** An item's card. */
export default <ItemCard name="ItemView" />;

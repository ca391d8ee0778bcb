import { ItemCard } from '../Item/ItemCard.tsx';

/** The card of what friends give each other. */
export default <ItemCard name="FriendGiftInfoView" />;

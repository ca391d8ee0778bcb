import { ItemCard } from '../Item/ItemCard.tsx';

/** Describes the gift that friends give each other. */
export default <ItemCard name="FriendGiftInfoView" />;

/*
 * Uses the common item card unchanged, under its own name.
 */
import { ItemCard } from './ItemCard.tsx';

export default <ItemCard name="ItemView" />;

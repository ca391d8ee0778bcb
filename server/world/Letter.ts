import type { ItemAmount } from '#game/Info/ItemAmount';

/** A mail from the game, which waits for players who are away. */
export type Letter = (WrittenLetter | TableLetter) & { items?: ItemAmount };

interface WrittenLetter {
  title: string;
  text: string;
}

/** A row of the table "mail", with the values of its placeholders. */
interface TableLetter {
  mailId: number;
  params?: Record<string, string | number>;
}

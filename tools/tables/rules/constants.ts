/** The purpose and the form of a constant. The game reads the values without checking them. */
export interface ConstantRule {
  /**
   * Explains the list place by place. A place that the text passes over still counts towards the
   * minimum: 45 describes only [1], yet needs two values. Where the list may go on, as with the
   * prices in 51, the minimum is 1. Places of items count from 0, so [0, 2] in 66 means that ids
   * stand first and third, each followed by its count. Some texts lean on the entry before them:
   * "its price" in 51 belongs to the good in 50, and "the same" in 62 points to 61, so such pairs
   * should be changed together.
   */
  meaning: string;
  /** The minimum number of values. */
  values: number;
  /** Places of the values that are items. */
  items?: readonly number[];
}

/** The constants that the game reads. "[0]" and so on are places in the list of values. */
export const constants: Readonly<Record<number, ConstantRule>> = {
  1: { values: 1, meaning: 'free refreshes of the store a day' },
  2: { values: 1, meaning: 'most stamina' },
  7: { values: 1, meaning: 'sweeps a day' },
  8: { values: 3, meaning: 'stamina for diamonds: [0] times a day, [1] stamina, [2] diamonds' },
  9: { values: 2, meaning: 'stamina for a video: [0] times a day, [1] stamina' },
  10: { values: 1, meaning: 'battle money for a summon' },
  11: { values: 1, meaning: 'battle money for a video' },
  18: { values: 1, meaning: 'chapter after which each card slot opens' },
  21: { values: 4, meaning: 'patrol: [0] hours, quick ones a day [1] by video, [2] free, [3] their stamina' },
  22: { values: 2, meaning: 'per cent of the hit points that a big skill takes, by kind of monster' },
  24: { values: 3, meaning: 'battle speed: [0] videos for the fast one, [1] fast and [2] normal, times 100' },
  25: { values: 2, items: [0], meaning: 'side-bar award: [0] item, [1] count' },
  26: { values: 2, meaning: 'big skill by video: [0] casts, [1] milliseconds between them' },
  27: { values: 1, meaning: 'chapter to which every player is raised' },
  31: { values: 2, meaning: 'refreshes until the next video offer: [0] least, [1] most' },
  36: { values: 1, meaning: 'most per cent off a cooldown' },
  44: { values: 1, meaning: 'battle pass experience a day' },
  45: { values: 2, meaning: '[1] price of a battle pass level' },
  46: { values: 2, meaning: '[1] rebate shown for the diamond fund' },
  47: { values: 1, meaning: 'most friends' },
  48: { values: 1, meaning: 'gifts from friends a day' },
  49: { values: 1, items: [0], meaning: 'gift between friends' },
  50: { values: 2, items: [0], meaning: 'good of the arena award shop: [0] item, [1] count' },
  51: { values: 1, meaning: 'its price for the first, second and further purchases of a day' },
  52: { values: 1, meaning: 'diamonds for a new name' },
  53: { values: 4, meaning: '[3] co-op tokens a day' },
  54: { values: 1, meaning: 'kinds of dungeons in the order of their list' },
  58: { values: 1, meaning: 'per cent of the refining that breaking up gives back' },
  59: { values: 4, meaning: 'videos a battle for [0] money, [1] items, [2] soul cards, [3] land' },
  60: { values: 1, meaning: 'battle money of a robot for a purchase' },
  61: { values: 2, items: [0], meaning: 'missing recruit tickets: [0] item paid, [1] price of one' },
  62: { values: 2, items: [0], meaning: 'the same for the advanced recruit' },
  63: { values: 2, items: [0], meaning: 'founding a guild: [0] item, [1] count' },
  64: { values: 2, items: [0], meaning: 'renaming a guild: [0] item, [1] count' },
  65: { values: 2, items: [0], meaning: 'impeaching a chairman: [0] item, [1] count' },
  66: { values: 4, items: [0, 2], meaning: 'rewards of a guild contribution: item and count, twice' },
  67: { values: 1, meaning: 'free guild contributions a day' },
  68: { values: 1, meaning: 'price of the first, second and further paid contributions of a day' },
  69: { values: 1, meaning: 'most cheers at the guild boss' },
  70: { values: 1, items: [0], meaning: 'box of the guild boss' },
  71: { values: 1, meaning: 'seconds of the last wave' },
  72: { values: 1, meaning: 'per cent that the guild boss grows with each further wave' },
  73: { values: 2, meaning: 'numbers in the rules of the carnival' },
  74: { values: 2, meaning: 'cards in a limited pack: quality and count, again and again' },
};

import { BattleCfg } from '../../../Config/BattleCfg';
import { GuideId } from '../../../Config/Ids/GuideId';
import { RandomBattle } from '../../../Info/RandomBattle';
import { PlayerMrg } from '../../../Manager/PlayerMrg';

/** A card at a battle level, or the id of a row. */
type Item = readonly [cardId: number, level: number] | number;

interface Lesson {
  guide: GuideId;
  /** The player has come this far, and not farther. */
  chapter: number;
  /** What the first summons bring. */
  hands: readonly (readonly Item[])[];
  /** Whether land is offered after them. */
  hasLand: boolean;
}

const LAND = 2;

/** The tutorial speaks of certain heroes, so they must be there. */
const LESSONS: readonly Lesson[] = [
  {
    guide: GuideId.FirstBattle,
    chapter: 1,
    hands: [
      [
        [105, 1],
        [108, 1],
        [102, 1],
      ],
      [
        [102, 1],
        [105, 1],
        [108, 1],
      ],
      [
        [105, 3],
        [105, 3],
        [102, 1],
      ],
    ],
    hasLand: false,
  },
  { guide: GuideId.Land, chapter: 2, hands: [[LAND, [102, 1], [105, 1]]], hasLand: true },
];

export function currentLesson(): Lesson | null {
  const player = PlayerMrg.ins;
  return (
    LESSONS.find(({ guide, chapter }) => player.chapter.id === chapter && player.hasGuide(guide)) ?? null
  );
}

export function handOf(items: readonly Item[]): RandomBattle[] {
  const { ins } = BattleCfg;
  return items.map(item =>
    RandomBattle.create(typeof item === 'number' ? ins.getData(item) : ins.getDataByLevel(...item)),
  );
}

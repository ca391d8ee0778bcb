import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ChapterRoundCfg } from '#game/Config/ChapterRoundCfg';
import { ChapterType, DUNGEON_TYPES } from '#game/Config/Ids/ChapterType';
import { FeatureId } from '#game/Config/Ids/FeatureId';
import type { ChapterData } from '#game/Config/Item/ChapterData';
import { ActionOpenMrg } from '#game/Manager/ActionOpenMrg';
import { BagMrg } from '#game/Manager/BagMrg';
import { GangMrg } from '#game/Manager/GangMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';

/** The battles besides the main story, and the features that open them. */
const OTHERS: readonly (readonly [ChapterType, FeatureId])[] = [
  [ChapterType.Coop, FeatureId.Coop],
  ...DUNGEON_TYPES.map(type => [type, FeatureId.Dungeons] as const),
  [ChapterType.Arena, FeatureId.Arena],
  [ChapterType.GuildBoss, FeatureId.Guild],
];
/** The number of defeats after which the player gives up a kind of battle for this visit; 1 by default. */
const PATIENCE: Readonly<Partial<Record<ChapterType, number>>> = {
  [ChapterType.Main]: 2,
  [ChapterType.Coop]: 2,
  [ChapterType.Arena]: 3,
};
/** The maximum number of battles a day, even if the player could pay for more. */
const ENOUGH: Readonly<Partial<Record<ChapterType, number>>> = {
  [ChapterType.Arena]: 5,
  [ChapterType.GuildBoss]: 2,
};

/** Chooses the next battle: the story as long as it can be won, then everything else that is open. */
export class BattleChoice {
  private readonly fought = new Map<ChapterType, number>();
  private readonly lost = new Map<ChapterType, number>();

  newDay(): void {
    this.fought.clear();
  }

  newVisit(): void {
    this.lost.clear();
  }

  note({ type }: ChapterData, isWon: boolean): void {
    this.fought.set(type, (this.fought.get(type) ?? 0) + 1);
    if (!isWon) this.lost.set(type, (this.lost.get(type) ?? 0) + 1);
  }

  /** Undefined if there is no stamina left, or the player has fought enough. */
  next(): ChapterData | undefined {
    const { chapter, power } = PlayerMrg.ins;
    if (power < chapter.vit) return undefined;
    if (!isStoryOver() && this.likes(chapter.type)) return chapter;
    const others = OTHERS.filter(([type, feature]) => ActionOpenMrg.ins.isOpen(feature) && this.likes(type));
    for (const [type] of others) {
      const place = placeOf(type);
      if (place) return place;
    }
    return undefined;
  }

  private likes(type: ChapterType): boolean {
    const hasHope = (this.lost.get(type) ?? 0) < (PATIENCE[type] ?? 1);
    return hasHope && (this.fought.get(type) ?? 0) < (ENOUGH[type] ?? Number.POSITIVE_INFINITY);
  }
}

/** The last chapter can be won again and again. */
function isStoryOver(): boolean {
  const { chapter, maxRound } = PlayerMrg.ins;
  const last = ChapterCfg.ins.list.findLast(({ type }) => type === ChapterType.Main)!;
  return chapter.id === last.id && maxRound === ChapterRoundCfg.ins.getDataByChapter(last.id).at(-1);
}

/** The battle of a kind that the player can enter and pay for. */
function placeOf(type: ChapterType): ChapterData | undefined {
  const player = PlayerMrg.ins;
  const open = ChapterCfg.ins.list.filter(
    place =>
      place.type === type &&
      place.chapterLimit < player.chapter.id &&
      BagMrg.ins.checkUseItems(place.cost, false),
  );
  if (type === ChapterType.Coop) return open.findLast(({ id }) => id <= player.curTeamFbId);
  if (type === ChapterType.GuildBoss) return GangMrg.ins.hasGangChapter ? open[0] : undefined;
  if (!DUNGEON_TYPES.includes(type)) return open[0];
  const floor = open.find(({ part }) => part === player.getDungeonPart(type));
  return floor && player.getDungeonTimes(type) < floor.times ? floor : undefined;
}

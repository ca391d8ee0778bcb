/*
 * Scales a monster's attributes by its wave after the base class has built them. The growth of the
 * round and the extra growth are summed into one factor for four attributes, while speed and dodge
 * get flat additions from the round. Without a round, only the extra growth counts.
 */
import { ChapterCfg } from '../Config/ChapterCfg';
import { ChapterRoundCfg } from '../Config/ChapterRoundCfg';
import { ChapterType } from '../Config/Ids/ChapterType';
import type { ChapterRoundData } from '../Config/Item/ChapterRoundData';
import type { MonsterData } from '../Config/Item/MonsterData';
import { MonsterCfg } from '../Config/MonsterCfg';
import { RoleMrg } from '../Manager/RoleMrg';
import { BattleInfo } from './BattleInfo';

const BOSS = 2;
const GROWING = ['hpMax', 'atk', 'def', 'dex'] as const;

/** A monster as strong as its wave makes it. */
export class MonsterInfo extends BattleInfo<MonsterData> {
  constructor(
    id: number,
    readonly round: ChapterRoundData | null = null,
    private readonly extraGrowth = 0,
  ) {
    super(MonsterCfg.ins.getData(id));
  }

  override build(): void {
    super.build();
    const { attr, round } = this;
    const growth = (round ? growthOf(round) : 0) + this.extraGrowth;
    // The sum is the whole factor, not an increase: 1.5 turns an atk of 25 into 37. At 0 the
    // attributes stay as built.
    if (growth > 0) for (const name of GROWING) attr[name] = Math.floor(attr[name] * growth);
    attr.speedPer += round?.roundspeed ?? 0;
    attr.dodge += round?.roundsDodge ?? 0;
  }

  override get scale(): number {
    return this.data?.scale ?? 1;
  }

  get isBoss(): boolean {
    return this.kind === BOSS;
  }
}

/** In the arena, the strength of monsters depends on the main chapter of the more advanced player. */
function growthOf(round: ChapterRoundData): number {
  if (ChapterCfg.ins.getData(round.chapterId)?.type !== ChapterType.Arena) return round.monsterGrowth;
  const reached = RoleMrg.ins.getRoleMaxChapterId();
  // Takes the same round number from the reached chapter, or the arena's own round if that has
  // none.
  return (ChapterRoundCfg.ins.getDataByRound(reached, round.round) ?? round).monsterGrowth;
}

import { AbsConfig } from '#core/Config/AbsConfig';
import { ChapterRoundData } from './Item/ChapterRoundData';
import type { MonsterData } from './Item/MonsterData';
import { MonsterCfg } from './MonsterCfg';

/** The waves of the chapters. */
export class ChapterRoundCfg extends AbsConfig<ChapterRoundData> {
  static get ins(): ChapterRoundCfg {
    return ChapterRoundCfg.only(ChapterRoundCfg, ChapterRoundData);
  }

  private readonly waves = this.groupBy(row => row.chapterId);

  getDataByChapter(chapterId: number): readonly ChapterRoundData[] {
    return this.waves.get(chapterId) ?? [];
  }

  getDataByRound(chapterId: number, round = 1): ChapterRoundData | null {
    return this.getDataByChapter(chapterId).find(row => row.round === round) ?? null;
  }

  /** Every monster that the player meets in a chapter, without the side lane, the highest id first. */
  getMonsterDataListByChapter(chapterId: number): (MonsterData | null)[] {
    const waves = this.getDataByChapter(chapterId);
    const ids = new Set(waves.flatMap(wave => [wave.bossId, ...wave.monsters.flat()]));
    ids.delete(0);
    return [...ids].sort((a, b) => b - a).map(id => MonsterCfg.ins.getData(id));
  }
}

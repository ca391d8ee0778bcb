import { AbsConfig } from '#core/Config/AbsConfig';
import { Constant } from './Ids/Constant';
import { ConstantData } from './Item/ConstantData';

/** The numbers that belong to no bigger table. */
export class ConstantCfg extends AbsConfig<ConstantData> {
  static get ins(): ConstantCfg {
    return ConstantCfg.only(ConstantCfg, ConstantData);
  }

  getValues(id: number): readonly number[] | null {
    return this.getData(id)?.values ?? null;
  }

  /** One value of a constant. The checks keep every constant that is asked for long enough. */
  getValue(id: number, index = 0): number {
    return this.getValues(id)?.[index] as number;
  }

  /** The fast speed of battles. */
  getMaxScale(): number {
    return this.getValue(Constant.BattleSpeed, 1) / 100;
  }

  /** The normal speed of battles. */
  getTimeScale(): number {
    return this.getValue(Constant.BattleSpeed, 2) / 100;
  }

  /** How many cards a player can deploy who has reached a chapter. */
  getCardOpenSlotCountByChapter(chapterId: number): number {
    const chapters = this.getValues(Constant.CardSlots) ?? [];
    return chapters.filter(chapter => chapter <= 0 || chapter < chapterId).length;
  }
}

import { AbsConfig } from '#core/Config/AbsConfig';
import { QianghuaData } from './Item/QianghuaData';

const EQUIPMENT = 1;

/** The levels of the equipment slots. */
export class QianghuaCfg extends AbsConfig<QianghuaData> {
  static get ins(): QianghuaCfg {
    return QianghuaCfg.only(QianghuaCfg, QianghuaData);
  }

  private readonly slots = this.groupBy(
    row => row.kind,
    this.list.filter(row => row.type === EQUIPMENT),
  );

  getFabaoDataBySlotAndLevel(slot: number, level: number): QianghuaData | null {
    return this.slots.get(slot)?.find(row => row.level === level) ?? null;
  }

  /** The level at which a slot reaches a stage. */
  getFabaoDataBySlotAndStage(slot: number, stage: number): QianghuaData | null {
    return this.slots.get(slot)?.find(row => row.stage === stage) ?? null;
  }
}

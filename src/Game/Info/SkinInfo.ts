import { AbsInfo } from '#core/Info/AbsInfo';
import { InfoEvent } from '#core/Info/InfoEvent';
import { FashionCfg } from '../Config/FashionCfg';
import type { FashionData } from '../Config/Item/FashionData';
import { BagMrg } from '../Manager/BagMrg';
import type { ItemAmount } from './ItemAmount';

/** A skin of the king at its level, which players see as stars; level 0 is not owned. */
export class SkinInfo extends AbsInfo<FashionData> {
  private _isBattle = false;

  constructor(
    readonly fashionId: number,
    level = 0,
  ) {
    super(FashionCfg.ins.getDataByLevel(fashionId, level));
  }

  /** Levels that the table lacks change nothing. */
  setLevel(level: number): void {
    const row = FashionCfg.ins.getDataByLevel(this.fashionId, level);
    if (!row) return;
    this.init(row);
    this.emit(InfoEvent.LevelChanged);
  }

  get isMax(): boolean {
    return FashionCfg.ins.getDataByLevel(this.fashionId, this.level + 1) === null;
  }

  /** Whether the player can pay for the next level. */
  checkReddot(): boolean {
    return !this.isMax && BagMrg.ins.checkUseItems(this.costChip, false);
  }

  /** Whether the king wears it. */
  get isBattle(): boolean {
    return this._isBattle;
  }

  setBattle(isBattle: boolean): void {
    if (isBattle === this._isBattle) return;
    this._isBattle = isBattle;
    this.emit(InfoEvent.StateChanged);
  }

  get isActive(): boolean {
    return this.level > 0;
  }

  get level(): number {
    return this.data?.level ?? 0;
  }

  get name(): string {
    return this.data?.name ?? '';
  }

  get icon(): string {
    return this.data?.icon ?? '';
  }

  get model(): string {
    return this.data?.model ?? '';
  }

  /** The price of the next level. */
  get costChip(): ItemAmount {
    return this.data?.costChip ?? [];
  }
}

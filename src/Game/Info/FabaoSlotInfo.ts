import { Logger } from '#core/Base/Logger';
import { AbsInfo } from '#core/Info/AbsInfo';
import { InfoEvent } from '#core/Info/InfoEvent';
import type { QianghuaData } from '../Config/Item/QianghuaData';
import { QianghuaCfg } from '../Config/QianghuaCfg';
import { BagMrg } from '../Manager/BagMrg';
import type { FabaoSlotState } from '../Protocol/Hero';
import { FabaoInfo } from './FabaoInfo';
import type { ItemAmount } from './ItemAmount';

/** One of the king's six places for equipment, with the piece that he wears there. */
export class FabaoSlotInfo extends AbsInfo<QianghuaData> {
  private _next: QianghuaData | null = null;
  private _fabao: FabaoInfo | null;

  /** The index counts from 0; equipment of the kind `index + 1` fits. */
  constructor(
    readonly index: number,
    { slv, item }: FabaoSlotState = { slv: 0 },
  ) {
    super(QianghuaCfg.ins.getFabaoDataBySlotAndLevel(index + 1, slv));
    this._fabao = item ? FabaoInfo.create(item) : null;
  }

  /** Takes over the server's data at login. */
  renew({ slv, item }: FabaoSlotState): void {
    this.level = slv;
    const isKnown = item && item.id === this._fabao?.id && item.sid === this._fabao.sid;
    if (isKnown) this._fabao!.ext = item.ext;
    else this.wearFabao(item ? FabaoInfo.create(item) : null);
  }

  override init(row: QianghuaData): void {
    super.init(row);
    this._next = QianghuaCfg.ins.getFabaoDataBySlotAndLevel(this.index + 1, row.level + 1);
    this.emit(InfoEvent.LevelChanged);
  }

  /** How far the place itself is intensified. */
  get level(): number {
    return this.data?.level ?? 0;
  }

  set level(level: number) {
    if (level === this.data?.level) return;
    const row = QianghuaCfg.ins.getFabaoDataBySlotAndLevel(this.index + 1, level);
    if (row) this.init(row);
    else Logger.error(`equipment slot ${this.index} has no level ${level}`);
  }

  get next(): QianghuaData | null {
    return this._next;
  }

  get isMaxLevel(): boolean {
    return this._next === null;
  }

  /** The price of the next level. */
  get consume(): ItemAmount {
    return this.data?.consume ?? [];
  }

  /** Whether the player can pay for the next level. */
  checkReddot(): boolean {
    return !this.isMaxLevel && BagMrg.ins.checkUseItems(this.consume, false);
  }

  get fabao(): FabaoInfo | null {
    return this._fabao;
  }

  wearFabao(fabao: FabaoInfo | null): void {
    if (fabao === this._fabao) return;
    this._fabao = fabao;
    this.emit(InfoEvent.Changed);
  }
}

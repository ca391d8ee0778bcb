import { TimeMrg } from '#core/Manager/TimeMrg';
import { MathUtils } from '#core/Utils/MathUtils';
import { CardActor } from '../../../Actor/CardActor';
import { BattleCfg } from '../../../Config/BattleCfg';
import type { ChapterRoundData } from '../../../Config/Item/ChapterRoundData';
import { PetCfg } from '../../../Config/PetCfg';
import { CardBattleInfo } from '../../../Info/CardBattleInfo';
import { PetInfo } from '../../../Info/PetInfo';
import { SyncEvent } from '../../../Manager/Event/SyncEvent';
import type { SavedBattle } from '../../../Manager/SettingMrg';
import { SyncMrg } from '../../../Manager/SyncMrg';
import { type GridChange, type SyncRecord, SyncType } from '../../../Protocol/BattleSync';
import type { GridItemCom } from '../Com/GridItemCom';
import { isEmptyArea } from './areaRules';
import { RoleOpr } from './RoleOpr';

/** `GridChange.id` of what is no card. */
const EMPTIED = 0;
const OPENED = 1;

/** Seconds until a side whose player has left is ready. */
const READY_TIME = [2, 5] as const;

/**
 * The partner's side in a co-op battle. It shows what the partner does on another device. If the partner leaves, the
 * units go on fighting here.
 */
export class TeamOpr extends RoleOpr {
  protected override readonly flagPath = 'teamInfo';

  protected override onInit(): void {
    super.onInit();
    this.flag.active = true;
    SyncMrg.ins.on(SyncEvent.Operate, this.onOperate, this);
    SyncMrg.ins.on(SyncEvent.PetChange, this.onPetChange, this);
  }

  // What the partner does

  private onOperate({ type, rid, data }: SyncRecord): void {
    if (rid !== this.rid) return;
    if (type === SyncType.Ready) this.startReady();
    else if (type === SyncType.GridChange) this.changeGrid(data as GridChange[]);
  }

  /** Changes that do not fit this board or these tables are skipped. */
  private changeGrid(changes: readonly GridChange[]): void {
    for (const change of changes) {
      try {
        this.apply(change);
      } catch (error) {
        SyncMrg.ins.reportBroken(SyncType.GridChange, error);
      }
    }
    this.checkGridEffect();
  }

  private apply(change: GridChange): void {
    const cells = change.grid.map(({ c, r }) => this.ownCell(c, r));
    if (change.id === OPENED) {
      for (const cell of cells) cell.setOpen(true);
      return;
    }
    if (change.id === EMPTIED) for (const cell of cells) cell.data = null;
    else if (cells[0]?.tower) (cells[0].tower as CardActor).upgrade();
    else this.putCard(change, cells);
    this.drawPath();
  }

  /** A cell on which the partner can build. Records count over the whole board. */
  private ownCell(col: number, row: number): GridItemCom {
    const cell = this.grid.flat().find(own => own.col === col && own.row === row);
    if (!cell || (cell.tower && !(cell.tower instanceof CardActor))) {
      throw new Error(`the partner does not build on column ${col}, row ${row}`);
    }
    return cell;
  }

  private putCard({ id, ...card }: GridChange, cells: readonly GridItemCom[]): void {
    const { lv, aid, x, y } = card as Extract<GridChange, { lv: number }>;
    const row = BattleCfg.ins.getDataByLevel(id, lv);
    if (!row || aid === undefined || cells.length === 0 || !isEmptyArea(cells)) {
      throw new Error(`the partner's card ${id} of level ${lv} cannot stand there`);
    }
    const tower = this.addTower(CardBattleInfo.create(row, this.info!.getCardInfo(id)), cells);
    tower.setId(aid);
    tower.isAi = this.isAuto;
    if (x !== undefined && y !== undefined) tower.setPosition(x, y);
  }

  private onPetChange({ rid, data }: SyncRecord<SyncType.AddPet>): void {
    if (rid !== this.rid) return;
    const { aid, id, lv, st, si, x, y } = data;
    if (!PetCfg.ins.getDataByLevel(id, lv)) {
      SyncMrg.ins.reportBroken(SyncType.AddPet);
      return;
    }
    const pet = this.addPet(PetInfo.create(id, lv, st), si);
    pet.setId(aid);
    pet.setPosition(x, y);
    pet.entity.zIndex = MathUtils.getZIndex(y);
  }

  get hasTowers(): boolean {
    return this.grid.flat().some(({ tower }) => tower instanceof CardActor);
  }

  // Without the partner

  protected override onLeave(): void {
    for (const { tower } of this.grid.flat()) if (tower) tower.isAi = true;
    for (const pet of this.pets) pet.isAi = true;
    this.isAuto = true;
    if (!this.isBattling && !this.isReady) this.startReady();
  }

  /** The time for getting ready starts again with each wave, however long the player has taken before. */
  protected override onRoudChange(round: ChapterRoundData, saved: SavedBattle | null): void {
    super.onRoudChange(round, saved);
    if (this.isLeaved) TimeMrg.timer.delayCall(this.startReady, this, MathUtils.randomInt(...READY_TIME));
  }

  protected override onDestroy(): void {
    TimeMrg.timer.removeTarget(this);
    SyncMrg.ins.off(SyncEvent.Operate, this.onOperate, this);
    SyncMrg.ins.off(SyncEvent.PetChange, this.onPetChange, this);
    super.onDestroy();
  }
}

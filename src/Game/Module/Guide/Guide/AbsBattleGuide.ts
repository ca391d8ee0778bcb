import type { Vec2 } from '#engine/Math/Vec2';
import { PieceType } from '../../../Config/Ids/PieceType';
import { CardBattleInfo } from '../../../Info/CardBattleInfo';
import { BattleUtils } from '../../../Utils/BattleUtils';
import { centreOf } from '../../../Utils/centreOf';
import type { BattlePanel } from '../../Battle/BattlePanel';
import type { GridItemCom } from '../../Battle/Com/GridItemCom';
import type { OperationCom } from '../../Battle/Com/OperationCom';
import { AbsGuideAction } from './AbsGuideAction';
import { outlineOf } from './outlineOf';
import { roadOutline } from './roadOutline';

/** A cell by its place among the player's own ones: column and row, counted from 0. */
export type Place = readonly [col: number, row: number];

/** The frame around one cell, and around two side by side. */
const FRAMES = [106, 190.8];

/** Leads through the preparations of a battle: for each step all of the board is closed but a few cells. */
export abstract class AbsBattleGuide extends AbsGuideAction {
  protected get battle(): BattlePanel | null {
    return this.shown('BattlePanel');
  }

  /** Speaks of the battle, and lights what it speaks of. */
  protected speak(battle: BattlePanel, draws: readonly Vec2[] | null = null): void {
    battle.guideFrame.active = false;
    this.staging.draws = draws;
    // What is lit stands above the hand, which nobody needs meanwhile.
    this.staging.location = this.fromBottom(draws ? 200 : 400);
    this.setTarget(null);
  }

  protected speakOfRoad(battle: BattlePanel): void {
    this.speak(battle, roadOutline());
  }

  protected speakOfCells(battle: BattlePanel, places: readonly Place[]): void {
    const cells = cellsAt(battle, places).map(({ col, row, view }) => ({ col, row, ...view.toWorld() }));
    this.speak(battle, outlineOf(cells, BattleUtils.ColSpace));
  }

  /** Has the first item of the hand put onto some cells, where nothing else can be put meanwhile. */
  protected place(places: readonly Place[], isDone = holdsItem): void {
    const { battle } = this;
    if (!battle) return;
    if (isDone(cellsAt(battle, places)[0])) {
      this.next();
      return;
    }
    const item = battle.getDragItem(0);
    if (!this.isWaiting || !item) return;
    if (!fits(item, cellsAt(battle, places))) {
      this.onLost();
      return;
    }
    this.allow(battle, places);
    this.leadTo(battle, places);
    this.setTarget(item.view);
  }

  /** Rings some cells and lets the drag end between them. */
  protected leadTo(battle: BattlePanel, places: readonly Place[]): void {
    const cells = cellsAt(battle, places);
    const middle = centreOf(cells.map(({ view }) => view.toWorld()));
    const { guideFrame: frame } = battle;
    frame.setSize(FRAMES[cells.length - 1], FRAMES[0]);
    frame.position = battle.view.toLocal(middle);
    frame.active = true;
    this.staging.to = cells[0];
    this.staging.toOffset = cells[0].view.toLocal(middle);
    this.staging.location = this.fromBottom(400);
  }

  protected allow(battle: BattlePanel, places: readonly Place[]): void {
    const cells = cellsAt(battle, places);
    for (const cell of battle.selfGrid.flat()) cell.enabled = cells.includes(cell);
  }

  /** The player goes on alone. */
  protected release(battle: BattlePanel): void {
    battle.guideFrame.active = false;
    battle.canBarMerge = true;
    for (const place of [...battle.selfItem, ...battle.selfGrid.flat()]) place.enabled = !battle.isBattle;
  }

  /** In a battle, the guide cannot return to the first step. */
  override onLost(): void {
    const { battle } = this;
    if (!battle) {
      super.onLost();
      return;
    }
    this.release(battle);
    this.finish();
  }
}

export function cellsAt(battle: BattlePanel, places: readonly Place[]): GridItemCom[] {
  return places.map(([col, row]) => battle.getGridItem(col, row));
}

/** A player who was quicker than the lesson may have another hand than it expects. */
function fits({ data }: OperationCom, cells: readonly GridItemCom[]): boolean {
  const { type, grid } = data as CardBattleInfo;
  return grid.flat().filter(Boolean).length === cells.length && (type === PieceType.Land) !== cells[0].isOpen;
}

function holdsItem({ data }: GridItemCom): boolean {
  return data !== null;
}

/** The battle level of the card in a place; 0 while there is none. */
export function levelOf({ data }: OperationCom): number {
  return data instanceof CardBattleInfo ? data.battleLevel : 0;
}

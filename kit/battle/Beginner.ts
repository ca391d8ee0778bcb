import { UIMrg } from '#core/Manager/UIMrg';
import { engine } from '#engine/Engine';
import type { Vec2 } from '#engine/Math/Vec2';
import { Label } from '#engine/Widgets/Label';
import { PieceType } from '#game/Config/Ids/PieceType';
import type { SoulCardData } from '#game/Config/Item/SoulCardData';
import type { CardBattleInfo } from '#game/Info/CardBattleInfo';
import type { BattlePanel } from '#game/Module/Battle/BattlePanel';
import type { DragItemCom } from '#game/Module/Battle/Com/DragItemCom';
import type { GridItemCom } from '#game/Module/Battle/Com/GridItemCom';
import type { OperationCom } from '#game/Module/Battle/Com/OperationCom';
import { isCloseArea, isEmptyArea, isUpgradeArea } from '#game/Module/Battle/Operation/areaRules';
import { BattleScene } from '#game/Scene/BattleScene';
import { BattleUtils } from '#game/Utils/BattleUtils';
import { centreOf } from '../visit/tap';
import { middleOf } from './middleOf';

/** Seconds until the hand and the board are still. */
const REST = 0.4;
/** More cells than any map has. */
const ON_THE_WAY = 100;

/** The cells that an item fills. */
export type Area = readonly GridItemCom[];

/** Touches the screen at world coordinates. */
export interface Finger {
  tap(at: Vec2): unknown;
  drag(from: Vec2, to: Vec2): unknown;
}

const FINGER: Finger = {
  tap(at) {
    engine.touch.start(1, at);
    engine.touch.end(1, at);
  },
  drag(from, to) {
    engine.touch.start(1, from);
    engine.touch.move(1, { x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 });
    engine.touch.move(1, to);
    engine.touch.end(1, to);
  },
};

/**
 * Plays battles with a finger, by the simple rules that everybody finds out: summon while there is sunlight, merge
 * equal towers, build beside the monsters' way but not on it, and take the first soul card. Subclasses choose
 * differently.
 */
export class Beginner {
  /** Whether the player merges whenever possible, or only when the land is full. */
  protected readonly isMerging: boolean = true;

  constructor(
    /** Lets seconds go by. */
    private readonly wait: (seconds: number) => Promise<void>,
    private readonly finger: Finger = FINGER,
  ) {}

  protected get battle(): BattlePanel {
    return UIMrg.getPanel('BattlePanel')!;
  }

  /** Plays until the result is shown, or another condition holds. */
  async play(isDone = () => UIMrg.isShowPanel('BattleResultPanel'), mostSeconds = 1200): Promise<void> {
    for (let time = 0; time < mostSeconds; time++) {
      if (isDone()) return;
      if (UIMrg.isShowPanel('SoulCardPanel')) await this.pick();
      else if (this.canPrepare()) await this.prepare();
      await this.wait(1);
    }
    throw new Error('the battle does not end');
  }

  /** Plays until the next wave can be prepared. */
  playWave(): Promise<void> {
    const { round } = this.battle;
    return this.play(() => this.battle.round !== round);
  }

  private canPrepare(): boolean {
    return (
      !this.battle.isBattle && this.battle.getBattleBtn().toWorld().y > 0 && !UIMrg.isShowPanel('ShadePanel')
    );
  }

  async pick(): Promise<void> {
    await this.wait(1);
    const panel = UIMrg.getPanel('SoulCardPanel')!;
    const cards = panel.getNode('root/layout')!.children;
    // A faster partner may have ended the choice.
    if (cards.length > 0) await this.finger.tap(centreOf(cards[this.chooseCard(panel.getData()!.data)]));
  }

  /** The choice of a soul card. */
  protected chooseCard(_cards: readonly SoulCardData[]): number {
    return 0;
  }

  /** Builds as much as possible, and starts the wave. */
  async prepare(): Promise<void> {
    await this.wait(REST);
    if (UIMrg.isShowPanel('BlockingTipsPanel')) UIMrg.close('BlockingTipsPanel');
    await this.placeHand();
    // After the last wave the board is open for a moment, until the result covers it.
    while (this.money >= this.price && !UIMrg.isShowPanel('BattleResultPanel')) {
      await this.finger.tap(centreOf(this.battle.getSummonBtn()));
      await this.wait(REST);
      await this.placeHand();
    }
    if (this.isMerging) await this.mergeTowers();
    await this.finger.tap(centreOf(this.battle.getBattleBtn()));
  }

  /** Merges equal towers on the board until there are none left. */
  private async mergeTowers(): Promise<void> {
    const passed = new Set<unknown>();
    const cells = this.battle.selfGrid.flat();
    for (;;) {
      const first = cells.find(
        ({ tower }) => tower && !passed.has(tower) && this.twinOf(tower.gridItems[0] as GridItemCom),
      );
      if (!first) return;
      passed.add(first.tower);
      await this.drag(first.view.toWorld(), this.twinOf(first)!);
    }
  }

  private get money(): number {
    return this.numberAt('bottom/moneyVal/txtMoney');
  }

  private get price(): number {
    return this.numberAt('bottom/btnSummon/Background/layout/txtExpend');
  }

  private numberAt(path: string): number {
    return Number(this.battle.getComponent(Label, path)!.text);
  }

  async placeHand(): Promise<void> {
    const passed = new Set<DragItemCom>();
    for (;;) {
      const item = this.battle.selfItem.find(place => !place.hasAdVideo && !passed.has(place));
      if (!item) return;
      passed.add(item);
      const target = this.bestPlace(item);
      if (target) await this.drag(item.itemNode.toWorld(), target);
    }
  }

  private bestPlace(place: DragItemCom): Vec2 | null {
    const item = place.data as CardBattleInfo;
    const fits = item.type === PieceType.Land ? isCloseArea : isEmptyArea;
    const areas = this.battle.selfGrid.flat().flatMap(cell => [areaFrom(cell, item)]);
    const free = areas.filter(area => area !== null && fits(area)) as GridItemCom[][];
    const twin = this.isMerging || free.length === 0 ? this.twinOf(place) : null;
    if (twin || free.length === 0) return twin;
    return middleOf(...this.chooseArea(free, item));
  }

  /** The choice of a place, from all free areas for an item. */
  protected chooseArea(areas: readonly Area[], _item: CardBattleInfo): Area {
    return leastBy(areas, distanceToWay);
  }

  /** The place of an equal tower. */
  private twinOf(place: OperationCom): Vec2 | null {
    const item = place.data as CardBattleInfo;
    const twin = this.battle.selfGrid.flat().find(cell => isUpgradeArea([cell], place, item));
    return twin ? middleOf(...(twin.tower!.gridItems as readonly GridItemCom[])) : null;
  }

  private async drag(from: Vec2, to: Vec2): Promise<void> {
    await this.finger.drag(from, to);
    await this.wait(REST);
  }
}

/** The first item with the lowest value. */
export function leastBy<T>(items: readonly T[], valueOf: (item: T) => number): T {
  const values = items.map(valueOf);
  return items[values.indexOf(Math.min(...values))];
}

/** The cells that an item fills with a cell in its upper left corner; null beyond the player's land. */
function areaFrom(
  { row, col, camp, team, landType }: GridItemCom,
  { grid }: CardBattleInfo,
): GridItemCom[] | null {
  const board = BattleScene.ins!.grid as readonly (readonly GridItemCom[])[];
  const area = grid.flatMap((flags, down) =>
    flags.flatMap((flag, right) => (flag > 0 ? [board[row + down]?.[col + right]] : [])),
  );
  const isOwn = (cell?: GridItemCom) =>
    cell?.landType === landType && cell.camp === camp && cell.team === team;
  return area.every(isOwn) ? area : null;
}

/**
 * The distance from the monsters' way, in cells. On the way itself it is larger than anywhere else, so that nothing is
 * built there.
 */
export function distanceToWay(cells: Area): number {
  const way = BattleScene.ins!.paths.flatMap(({ path }) => path);
  const distances = cells.flatMap(cell =>
    way.map(({ x, y }) => Math.hypot(cell.x - x, cell.y - y) / BattleUtils.ColSpace),
  );
  const nearest = Math.min(...distances);
  return nearest < 1 ? ON_THE_WAY : nearest;
}

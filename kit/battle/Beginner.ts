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
import { centreOf } from '../tap';
import { middleOf } from './middleOf';

/** Seconds in which hand and board come to rest. */
const REST = 0.4;
/** More cells than any map has. */
const ON_THE_WAY = 100;

/** The cells that an item fills. */
export type Area = readonly GridItemCom[];

/** What touches the screen, at places of the world. */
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
 * Plays battles with a finger, by the few rules that everybody finds out: summon while there is sunlight, merge what
 * is alike, build beside the monsters' way but not on it, and take the first soul card. Other players choose otherwise.
 */
export class Beginner {
  /** Whether he looks for what is alike, and does not only build until the land is full. */
  protected readonly isMerging: boolean = true;

  constructor(
    /** Lets seconds go by. */
    private readonly wait: (seconds: number) => Promise<void>,
    private readonly finger: Finger = FINGER,
  ) {}

  protected get battle(): BattlePanel {
    return UIMrg.getPanel('BattlePanel')!;
  }

  /** Until the result is shown, or something else is so. */
  async play(isDone = () => UIMrg.isShowPanel('BattleResultPanel'), mostSeconds = 1200): Promise<void> {
    for (let time = 0; time < mostSeconds; time++) {
      if (isDone()) return;
      if (UIMrg.isShowPanel('SoulCardPanel')) await this.pick();
      else if (this.canPrepare()) await this.prepare();
      await this.wait(1);
    }
    throw new Error('the battle does not end');
  }

  /** Until the next wave can be prepared. */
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
    // A partner who was faster has taken the pick away.
    if (cards.length > 0) await this.finger.tap(centreOf(cards[this.chooseCard(panel.getData()!.data)]));
  }

  /** Which of the soul cards he takes. */
  protected chooseCard(_cards: readonly SoulCardData[]): number {
    return 0;
  }

  /** Builds all that there is to build, and begins the wave. */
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

  /** Merges what stands on the board, until no two are alike. */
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

  /** Where he builds, of all cells that are free for an item. */
  protected chooseArea(areas: readonly Area[], _item: CardBattleInfo): Area {
    return leastBy(areas, distanceToWay);
  }

  /** Where the same stands once more. */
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

/** The first of those that have the least of something. */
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

/** Cells away from where monsters walk; on the way itself, where nobody builds gladly, more than any. */
export function distanceToWay(cells: Area): number {
  const way = BattleScene.ins!.paths.flatMap(({ path }) => path);
  const distances = cells.flatMap(cell =>
    way.map(({ x, y }) => Math.hypot(cell.x - x, cell.y - y) / BattleUtils.ColSpace),
  );
  const nearest = Math.min(...distances);
  return nearest < 1 ? ON_THE_WAY : nearest;
}

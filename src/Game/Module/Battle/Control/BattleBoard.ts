import { ConfigData } from '#core/Config/ConfigData';
import { MathUtils } from '#core/Utils/MathUtils';
import type { Node } from '#engine/Scene/Node';
import { cloneNode } from '#engine/Scene/Prefab';
import { BarrackActor } from '../../../Actor/BarrackActor';
import type { BattleActor } from '../../../Actor/BattleActor';
import { CityActor } from '../../../Actor/CityActor';
import { HeroActor } from '../../../Actor/HeroActor';
import { ObstacleActor } from '../../../Actor/ObstacleActor';
import { BattleCfg } from '../../../Config/BattleCfg';
import { FashionCfg } from '../../../Config/FashionCfg';
import { ChapterType } from '../../../Config/Ids/ChapterType';
import type { ChapterData } from '../../../Config/Item/ChapterData';
import type { ChapterMap, MapBarrack, MapCell, MapHero, MapPlace } from '../../../Config/Item/ChapterMap';
import type { BattleInfo } from '../../../Info/BattleInfo';
import { CardBattleInfo } from '../../../Info/CardBattleInfo';
import type { RoleSceneInfo } from '../../../Info/RoleSceneInfo';
import { RoleMrg } from '../../../Manager/RoleMrg';
import { BattleScene } from '../../../Scene/BattleScene';
import { BirthType } from '../../../Scene/BirthType';
import { BattleUtils } from '../../../Utils/BattleUtils';
import { centreOf } from '../../../Utils/centreOf';
import { GridItemCom } from '../Com/GridItemCom';

/** The obstacle on a cell, by its land and detail: rows of the table "battle". */
const OBSTACLES: Readonly<Record<string, number>> = {
  '1 2': 3011,
  '1 3': 4011,
  '2 1': 5011,
  '3 1': 3031,
  '4 3': 3031,
};
const BIRTHS: Readonly<Record<string, BirthType>> = { '4 1': BirthType.Ground, '4 2': BirthType.Flying };
const OPEN_LAND = '1 1';
const BRIDGE_HALF = '2 2';
/** Bridges: across a row in the upper and the lower half of the map, along a column in the left and the right one. */
const BRIDGES = { across: [6011, 6012], along: [6013, 6014] } as const;
const HALF = 10;

/** `MapHero.type` of a king; anything else is a city. */
const KING = 1;

/** Titles over the kings, where there are two: see `HeroActor.upCampTitle`. */
const OWN_TITLE = 1;
const OTHER_TITLES: Partial<Record<ChapterType, number>> = {
  [ChapterType.Arena]: 2,
  [ChapterType.Coop]: 3,
};

/** Builds the board from a chapter's map: its cells, and everything that stands on them from the beginning. */
export class BattleBoard {
  /** Rows from the top, cells from the left. */
  readonly grid: GridItemCom[][] = [];
  /** Kings and cities, in the map's order. */
  readonly heros: HeroActor[] = [];
  readonly barracks: BarrackActor[] = [];
  readonly map: ChapterMap;
  readonly scene: BattleScene;

  constructor(
    private readonly chapter: ChapterData,
    private readonly layer: Node,
    private readonly template: Node,
  ) {
    this.map = JSON.parse(ConfigData.readString(chapter.map)!);
    this.scene = new BattleScene(this.grid, RoleMrg.ins.getMySelf()!.team, chapter);
    this.layCells();
    for (const cell of this.map.grids) this.furnish(cell);
    this.layBridges(this.map.grids.filter(cell => kindOf(cell) === BRIDGE_HALF));
    for (const hero of this.map.heros) this.addHero(hero);
    for (const barrack of this.map.barracks ?? []) this.addBarrack(barrack);
    this.scene.build();
  }

  private layCells(): void {
    const { row: rows, col: cols } = this.map;
    for (let row = 0; row < rows; row++) {
      this.grid.push([]);
      for (let col = 0; col < cols; col++) {
        const cell = GridItemCom.create(cloneNode(this.template), col, row);
        const x = (col - cols / 2 + 0.5) * BattleUtils.ColSpace;
        const y = (rows / 2 - 0.5 - row) * BattleUtils.RowSpace;
        cell.view.setPosition(x, y);
        this.layer.addChild(cell.view);
        this.grid[row].push(cell);
      }
    }
  }

  private furnish(entry: MapCell): void {
    const cell = this.cellAt(entry);
    const kind = kindOf(entry);
    cell.camp = entry.cp;
    cell.team = entry.tm;
    cell.landType = entry.tp;
    if (kind === OPEN_LAND) cell.setOpen(true, false);
    if (kind in BIRTHS) cell.birthType = BIRTHS[kind];
    if (kind in OBSTACLES) this.addObstacle(OBSTACLES[kind], [cell]);
  }

  /** A bridge lies over two cells side by side. The map gives each half exactly one neighbour. */
  private layBridges(halves: readonly MapCell[]): void {
    const left = [...halves];
    for (let half = left.shift(); half; half = left.shift()) {
      const { rw, cl } = half;
      const index = left.findIndex(other => Math.abs(other.rw - rw) + Math.abs(other.cl - cl) === 1);
      if (index < 0) continue;
      const [other] = left.splice(index, 1);
      const isAcross = other.rw === rw;
      const row = isAcross ? BRIDGES.across[rw < HALF ? 0 : 1] : BRIDGES.along[cl < HALF ? 0 : 1];
      this.addObstacle(row, [this.cellAt(half), this.cellAt(other)]);
    }
  }

  private addObstacle(id: number, cells: readonly GridItemCom[]): void {
    const info = CardBattleInfo.create(BattleCfg.ins.getData(id)!);
    // Monsters walk over a bridge, so it is not entered as an obstacle on its cells.
    this.put(ObstacleActor.create(info, this.chapter.base), info, cells, cells.length === 1);
  }

  private addHero({ camp, team, type = KING, grid }: MapHero): void {
    const own = RoleMrg.ins.getMySelf()!;
    const role = own.camp === camp && own.team === team ? own : RoleMrg.ins.getOther()!;
    const skin = role.skin?.data ?? FashionCfg.ins.getDataByLevel(FashionCfg.DEFAULT_SKIN, 0)!;
    const Hero = type === KING ? HeroActor : CityActor;
    const hero = Hero.create(role.rid, role.level, skin);
    hero.camp = camp;
    hero.team = team;
    hero.upCampTitle(this.titleOf(role));
    const cells = grid.map(place => this.cellAt(place));
    this.put(hero, hero.info, cells);
    if (type === KING) for (const cell of cells) this.scene.addHeroCampGrid(cell);
    this.heros.push(hero);
  }

  private titleOf(role: RoleSceneInfo): number {
    const other = OTHER_TITLES[this.chapter.type as ChapterType] ?? 0;
    return other && role === RoleMrg.ins.getMySelf() ? OWN_TITLE : other;
  }

  private addBarrack({ id, camp, team, type, grid }: MapBarrack): void {
    const own = RoleMrg.ins.getMySelf()!;
    const role = own.camp === camp ? own : RoleMrg.ins.getOther()!;
    const info = CardBattleInfo.create(BattleCfg.ins.getDataByLevel(id, 1)!);
    const barrack = BarrackActor.create(role.rid, info);
    const cells = grid.map(place => this.cellAt(place));
    for (const cell of cells) Object.assign(cell, { camp, team, birthType: BirthType.Ground });
    this.put(barrack, info, cells);
    Object.assign(barrack, { camp, team, barrackType: type });
    this.barracks.push(barrack);
  }

  /** Places a unit in the middle of some cells, which it fills. */
  private put(unit: BattleActor, info: BattleInfo, cells: readonly GridItemCom[], isTower = true): void {
    for (const cell of cells) {
      cell.data = info;
      cell.setOpen(true, false);
      if (isTower) cell.tower = unit;
    }
    unit.gridItems = cells;
    const { x, y } = centreOf(cells);
    unit.setPosition(x, y);
    unit.entity.zIndex = MathUtils.getZIndex(y);
    this.scene.addActor(unit);
  }

  private cellAt({ rw, cl }: MapPlace): GridItemCom {
    return this.grid[rw][cl];
  }

  destroy(): void {
    this.scene.destroy();
    for (const cell of this.grid.flat()) {
      cell.data = null;
      cell.destroy();
    }
  }
}

function kindOf({ tp, d }: MapCell): string {
  return `${tp} ${d}`;
}

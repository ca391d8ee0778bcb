import { assets } from '#engine/Assets/assets';
import { engine } from '#engine/Engine';
import type { Node } from '#engine/Scene/Node';
import type { BattleActor } from '#game/Actor/BattleActor';
import type { BattleInfo } from '#game/Info/BattleInfo';
import { RoleMrg } from '#game/Manager/RoleMrg';
import type { GridItemCom } from '#game/Module/Battle/Com/GridItemCom';
import { BattleBoard } from '#game/Module/Battle/Control/BattleBoard';
import type { RoleRecord } from '#game/Protocol/Battle';
import { centreOf } from '#game/Utils/centreOf';
import type { Battlefield } from './battlefield';

const CELL = 'scrollView/view/content/GridItem';
/** A second player without any possessions, for battles that need two. */
const OTHER = {
  robot: 1,
  rid: 8,
  name: '',
  head: 1,
  si: 1,
  rsi: 1,
  lv: 1,
  chapter: 1,
  card: [],
  pet: [],
  fabao: [],
  artifact: [],
  formation: [],
};

/** The battle's view with the widgets for the sides. The board is in the middle of the world. */
export function battleView(): Node {
  const view = assets.get('prefab', 'View/Battle/BattleView')!.instantiate();
  engine.stage.addChild(view);
  return view;
}

/** Replaces the plain cells of the field by the complete board of its map, with the monsters' ways. */
export function layBoard(field: Battlefield, parent: Node): GridItemCom[][] {
  const { chapter } = field.scene;
  const template = assets.get('prefab', 'View/Battle/BattleView')!.instantiate().find(CELL)!;
  field.scene.destroy();
  RoleMrg.ins.buildRoleFromNet(OTHER as object as RoleRecord);
  const { scene, grid } = new BattleBoard(chapter, parent, template);
  engine.stage.addChild(scene.entity);
  scene.buildPaths();
  field.scene = scene;
  field.grid = grid;
  return grid;
}

/** Puts a unit on some cells, in their middle. */
export function place(field: Battlefield, unit: BattleActor, info: BattleInfo, cells: GridItemCom[]): void {
  for (const cell of cells) {
    cell.setOpen(true, false);
    cell.data = info;
    cell.tower = unit;
  }
  unit.gridItems = cells;
  const { x, y } = centreOf(cells);
  unit.setPosition(x, y);
  field.scene.addActor(unit);
}

import '#game/modules';
import { UIMrg } from '#core/Manager/UIMrg';
import { engine } from '#engine/Engine';
import type { Vec2 } from '#engine/Math/Vec2';
import { BattleCfg } from '#game/Config/BattleCfg';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { CardBattleInfo } from '#game/Info/CardBattleInfo';
import { RandomBattle } from '#game/Info/RandomBattle';
import { RoleMrg } from '#game/Manager/RoleMrg';
import type { SavedBattle } from '#game/Manager/SettingMrg';
import { SoulCardMrg } from '#game/Manager/SoulCardMrg';
import { SyncMrg } from '#game/Manager/SyncMrg';
import type { GridItemCom } from '#game/Module/Battle/Com/GridItemCom';
import type { SelfOpr } from '#game/Module/Battle/Operation/SelfOpr';
import { type BattleVo, BattleVoType } from '#game/Module/Battle/Vo/BattleVo';
import type { TestWorld } from '../world';

/** A card at a battle level. */
export type Item = readonly [cardId: number, level: number];

/** The player's side during the preparation of a wave, controlled by a finger. */
export class Builder {
  constructor(
    readonly world: TestWorld,
    readonly side: SelfOpr,
  ) {}

  /** Opens a chapter, or an interrupted battle, on the real screen. */
  static async open(world: TestWorld, battle: number | SavedBattle): Promise<Builder> {
    UIMrg.close('BattlePanel');
    const isNew = typeof battle === 'number';
    const chapter = ChapterCfg.ins.getData(isNew ? battle : battle.chapter)!;
    const vo: BattleVo = isNew
      ? { data: chapter, type: BattleVoType.New }
      : { data: battle, type: BattleVoType.Resumed };
    RoleMrg.ins.start(chapter);
    SoulCardMrg.ins.reset(chapter);
    SyncMrg.ins.start(chapter);
    UIMrg.show('BattlePanel', vo);
    await world.until(() => UIMrg.isShowPanel('BattlePanel'), 'the battle');
    const builder = new Builder(world, UIMrg.getPanel('BattlePanel')!['selfOpr']);
    builder.rest();
    return builder;
  }

  /** Waits until the hand and the board are still. */
  rest(seconds = 0.5): void {
    this.world.game.run(seconds);
  }

  deal(...items: (Item | number)[]): void {
    this.side.setItemsData(
      items.map(item =>
        RandomBattle.create(
          typeof item === 'number' ? BattleCfg.ins.getData(item) : BattleCfg.ins.getDataByLevel(...item),
        ),
      ),
    );
    this.rest();
  }

  build([cardId, level]: Item, ...cells: GridItemCom[]): void {
    this.side.addTower(CardBattleInfo.create(BattleCfg.ins.getDataByLevel(cardId, level)!), cells);
    this.rest(0.1);
  }

  /** Own cells without anything on them. */
  free(isOpen = true): GridItemCom[] {
    return this.side.grid.flat().filter(cell => cell.isOpen === isOpen && !cell.data);
  }

  /** Free cells side by side. */
  freePair(isOpen = true): [GridItemCom, GridItemCom] {
    const cells = this.free(isOpen);
    for (const left of cells) {
      const right = cells.find(({ col, row }) => row === left.row && col === left.col + 1);
      if (right) return [left, right];
    }
    throw new Error('there is no such pair');
  }

  hand(index: number): Vec2 {
    return this.side.items[index].view.toWorld();
  }

  drag(from: Vec2, to: Vec2): void {
    this.lift(from, to);
    engine.touch.end(1, to);
    this.rest();
  }

  /** Holds something over a place. */
  lift(from: Vec2, to: Vec2): void {
    engine.touch.start(1, from);
    this.world.game.step();
    engine.touch.move(1, { x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 });
    this.world.game.step();
    engine.touch.move(1, to);
    this.world.game.step();
  }

  /** The items in the hand as text: "105.2" is a card with its battle level. */
  get handText(): string {
    return this.side.items.map(({ data }) => textOf(data!)).join(' ');
  }
}

export function textOf(item: unknown): string {
  if (!item) return '-';
  return item instanceof CardBattleInfo ? `${item.cardId}.${item.battleLevel}` : 'king';
}

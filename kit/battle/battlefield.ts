import { vi } from 'vitest';
import { ActorType } from '#core/Actor/ActorType';
import { ConfigData } from '#core/Config/ConfigData';
import { PoolMrg } from '#core/Manager/PoolMrg';
import { assets } from '#engine/Assets/assets';
import { stages } from '#engine/Base/Steps';
import { engine } from '#engine/Engine';
import { seededRandom } from '#engine/Math/seededRandom';
import type { BattleActor } from '#game/Actor/BattleActor';
import { CardActor } from '#game/Actor/CardActor';
import { MonsterActor } from '#game/Actor/MonsterActor';
import { BattleCfg } from '#game/Config/BattleCfg';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import type { ChapterRoundData } from '#game/Config/Item/ChapterRoundData';
import { CardBattleInfo } from '#game/Info/CardBattleInfo';
import { CardInfo } from '#game/Info/CardInfo';
import { MonsterInfo } from '#game/Info/MonsterInfo';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { RoleMrg } from '#game/Manager/RoleMrg';
import { BattleScene } from '#game/Scene/BattleScene';
import type { BoardCell } from '#game/Scene/BoardCell';
import type { Headless } from '../headless';
import { openScreen } from '../screen';
import { cellsOf } from './cellsOf';
import { loadModels } from './loadModels';

const RID = 7;

/** All battles in a file share one device. */
let device: Headless | null = null;
let running: Battlefield | null = null;

/**
 * A battle without screens and sides: the scene on the board of a chapter's map, with the game's units, models,
 * outlines and animation lengths. Time only passes in `run`, and equal battles have equal results.
 */
export class Battlefield {
  readonly game = (device ??= openDevice());
  grid: BoardCell[][];
  scene: BattleScene;

  constructor({ chapter = 1 } = {}) {
    running?.scene.destroy();
    PoolMrg.clearPool();
    running = this;
    this.game.random = seededRandom(1);
    const row = ChapterCfg.ins.getData(chapter)!;
    this.grid = cellsOf(JSON.parse(ConfigData.readString(row.map)!));
    RoleMrg.ins.start(row);
    this.scene = new BattleScene(this.grid, 0, row);
    engine.stage.addChild(this.scene.entity);
  }

  run(seconds: number): void {
    this.game.run(seconds);
  }

  /** Runs until a condition holds; fails if that takes too long. */
  until(isSo: () => boolean, seconds = 30): void {
    for (let frames = Math.round(seconds * 60); frames > 0; frames--) {
      if (isSo()) return;
      this.game.step();
    }
    throw new Error(`not within ${seconds} s: ${isSo}`);
  }

  /** Adds a tower to the running wave, at a place in the scene. */
  addCard(cardId: number, x: number, y: number, { battleLevel = 1, cardLevel = 1 } = {}): CardActor {
    const row = BattleCfg.ins.getDataByLevel(cardId, battleLevel)!;
    const card = CardActor.create(RID, CardBattleInfo.create(row, CardInfo.create(cardId, cardLevel)));
    this.add(card, x, y);
    return card;
  }

  /** Adds a monster that stands at a place, or walks along a path from its first cell. */
  addMonster(
    id: number,
    at: { x: number; y: number } | readonly BoardCell[],
    round: ChapterRoundData | null = null,
  ): MonsterActor {
    const monster = MonsterActor.create(RoleMrg.MonsterID, MonsterInfo.create(id, round));
    const isPath = Array.isArray(at);
    const { x, y } = isPath ? at[0] : (at as { x: number; y: number });
    monster.team = 0;
    monster.pathLength = 0;
    this.add(monster, x, y);
    if (isPath) monster.move(at);
    return monster;
  }

  private add(unit: BattleActor, x: number, y: number): void {
    unit.setPosition(x, y);
    this.scene.addActor(unit);
    unit.startBattle();
  }

  monsters(): BattleActor[] {
    return this.scene.actors.filter(({ type }) => type === ActorType.Monster);
  }
}

function openDevice(): Headless {
  vi.spyOn(PlayerMrg.prototype, 'rid', 'get').mockReturnValue(RID);
  const { game } = openScreen();
  assets.load('bytes', 'Config/data', (_error, bytes) => ConfigData.init(bytes!));
  const haveCome = loadModels();
  for (const name of ['Prefab/shadow', 'Prefab/mofaqiu', 'Prefab/gongjian', 'View/Battle/BattleView']) {
    assets.load('prefab', name);
  }
  while (!haveCome()) game.step();
  stages.game.add({ step: dt => running?.scene.update(dt) });
  return game;
}

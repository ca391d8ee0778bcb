import { seededRandom } from '#engine/Math/seededRandom';
import '#game/modules';
import { UIMrg } from '#core/Manager/UIMrg';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import type { BattleInfo } from '#game/Info/BattleInfo';
import { BattleEvent } from '#game/Scene/BattleEvent';
import { BattleScene } from '#game/Scene/BattleScene';
import { Beginner } from '../../../tests/battle/kit/Beginner';
import { loadModels } from '../../../tests/battle/kit/loadModels';
import { openBattles } from '../../../tests/battle/kit/openBattles';
import { TestWorld } from '../../../tests/kit/world';
import { enter } from './enter';
import { grow, open } from './grow';

export interface Bout {
  chapter: number;
  /** The main chapter that the player has reached, and the one whose growth he has. */
  stand: number;
  growth?: number;
  /** In the arena. */
  points?: number;
  seed?: number;
}

export interface Outcome {
  isWon: boolean;
  wave: number;
  /** All of it, and the waves alone, at the normal pace. */
  seconds: number;
  fought: number;
  /** Share of the king's hit points that is left. */
  king: number;
  /** What each card has dealt. */
  harm: Record<string, number>;
  /** What the guild's boss has lost. */
  bossInjury: number;
}

/** Somebody new to the game who fights its battles, against the real server: as strong as the plan says, and plain. */
export class Challenger {
  private constructor(private readonly world: TestWorld) {}

  static async open(): Promise<Challenger> {
    const world = await TestWorld.open();
    openBattles();
    await world.until(loadModels(), 'the models');
    return new Challenger(world);
  }

  async fight({ chapter: id, stand, growth = stand, points = 0, seed = 1 }: Bout): Promise<Outcome> {
    const { world } = this;
    const { game, server, role } = world;
    const chapter = ChapterCfg.ins.getData(id)!;
    game.random = seededRandom(seed);
    server.world.random = seededRandom(seed);
    grow(role, growth, stand, server.world);
    open(role, chapter, stand, server.world);
    role.arena.points = points;
    await world.reconnect();
    await enter(chapter, world);
    const outcome = await this.watch();
    UIMrg.close('BattleResultPanel');
    UIMrg.close('BattlePanel');
    await world.settle();
    return outcome;
  }

  close(): Promise<void> {
    return this.world.close();
  }

  private async watch(): Promise<Outcome> {
    const { world } = this;
    const { game } = world;
    const battle = UIMrg.getPanel('BattlePanel')!;
    const harm: Record<string, number> = {};
    const note = ({ name, cardId }: BattleInfo, damage: number) => {
      const key = name || String(cardId);
      harm[key] = (harm[key] ?? 0) + damage;
    };
    BattleScene.ins!.on(BattleEvent.Harm, note, this);
    // Nobody looks: numbers and bars over the units would take a third of the time.
    battle['signs'].stop();
    const start = game.now;
    let king = 1;
    let wave = 0;
    let fought = 0;
    const player = new Beginner(async seconds => {
      game.run(seconds);
      if (battle.isBattle) fought += seconds;
      const hero = battle.getSelfHero();
      if (hero) king = hero.hp / hero.hpMax;
      wave = battle.round?.round ?? wave;
      await world.hear();
    });
    await player.play();
    const bossInjury = battle['battle']!['enemyOpr']?.bossInjury ?? 0;
    const { win } = UIMrg.getPanel('BattleResultPanel')!.getData()!;
    return { isWon: win, wave, seconds: (game.now - start) / 1000, fought, king, harm, bossInjury };
  }
}

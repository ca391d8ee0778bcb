import { seededRandom } from '#engine/Math/seededRandom';
import '#game/modules';
import { UIMrg } from '#core/Manager/UIMrg';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ChapterRoundCfg } from '#game/Config/ChapterRoundCfg';
import type { ChapterRoundData } from '#game/Config/Item/ChapterRoundData';
import type { BattleInfo } from '#game/Info/BattleInfo';
import { BattleEvent } from '#game/Scene/BattleEvent';
import { BattleScene } from '#game/Scene/BattleScene';
import { Beginner } from '#kit/battle/Beginner';
import { loadModels } from '#kit/battle/loadModels';
import { openBattles } from '#kit/battle/openBattles';
import { TestWorld } from '#kit/world';
import { Diary, type WaveNotes } from './Diary';
import { enter } from './enter';
import { grow, open } from './grow';
import { Careless } from './player/Careless';
import { Thoughtful } from './player/Thoughtful';

/** The styles of playing. */
const PLAYERS = { plain: Beginner, thoughtful: Thoughtful, careless: Careless };
/** Seconds between two checks of a battle. */
const LOOK = 0.2;

export interface Bout {
  chapter: number;
  /** The main chapter that the player has reached, and the one whose planned growth they have. */
  stand: number;
  growth?: number;
  player?: keyof typeof PLAYERS;
  /** The monsters' strength, relative to the tables. */
  strength?: number;
  /** In the arena. */
  points?: number;
  seed?: number;
}

export interface Outcome {
  isWon: boolean;
  wave: number;
  /** The duration of the battle, and of its waves alone, at normal speed. */
  seconds: number;
  fought: number;
  /** Share of the king's hit points that is left. */
  king: number;
  /** The damage by each card. */
  harm: Record<string, number>;
  /** The damage to the guild's boss. */
  bossInjury: number;
  waves: WaveNotes[];
}

/** A player who fights battles with the real server, with the strength from the plan. */
export class Challenger {
  /** The monsters' strength in each wave, from the tables. */
  private readonly growths = new Map<ChapterRoundData, number>();

  private constructor(private readonly world: TestWorld) {}

  static async open(): Promise<Challenger> {
    const world = await TestWorld.open();
    openBattles();
    await world.until(loadModels(), 'the models');
    return new Challenger(world);
  }

  async fight(bout: Bout): Promise<Outcome> {
    const { chapter: id, stand, growth = stand, points = 0, seed = 1 } = bout;
    const { world } = this;
    const { game, server, role } = world;
    const chapter = ChapterCfg.ins.getData(id)!;
    game.random = seededRandom(seed);
    server.world.random = seededRandom(seed);
    grow(role, growth, stand, server.world);
    open(role, chapter, stand, server.world);
    role.arena.points = points;
    await world.reconnect();
    this.strengthen(id, bout.strength ?? 1);
    await enter(chapter, world);
    const outcome = await this.watch(PLAYERS[bout.player ?? 'plain']);
    UIMrg.close('BattleResultPanel');
    UIMrg.close('BattlePanel');
    await world.settle();
    return outcome;
  }

  close(): Promise<void> {
    return this.world.close();
  }

  private strengthen(chapter: number, factor: number): void {
    for (const round of ChapterRoundCfg.ins.getDataByChapter(chapter)) {
      const growth = this.growths.get(round) ?? round.monsterGrowth;
      this.growths.set(round, growth);
      Object.defineProperty(round, 'monsterGrowth', { configurable: true, value: growth * factor });
    }
  }

  private async watch(Player: typeof Beginner): Promise<Outcome> {
    const { world } = this;
    const { game } = world;
    const battle = UIMrg.getPanel('BattlePanel')!;
    const harm: Record<string, number> = {};
    const note = ({ name, cardId }: BattleInfo, damage: number) => {
      const key = name || String(cardId);
      harm[key] = (harm[key] ?? 0) + damage;
    };
    BattleScene.ins!.on(BattleEvent.Harm, note, this);
    // Numbers and bars over the units are not needed here, and would take a third of the time.
    battle.signs.stop();
    const start = game.now;
    let king = 1;
    let wave = 0;
    let fought = 0;
    const diary = new Diary(battle);
    const player = new Player(async seconds => {
      for (let left = seconds; left > 0.01; left -= LOOK) {
        game.run(LOOK);
        diary.look(LOOK);
      }
      if (battle.isBattle) fought += seconds;
      const hero = battle.getSelfHero();
      if (hero) king = hero.hp / hero.hpMax;
      wave = battle.round?.round ?? wave;
      await world.hear();
    });
    await player.play();
    const bossInjury = battle.battle!.enemyOpr?.bossInjury ?? 0;
    const { win } = UIMrg.getPanel('BattleResultPanel')!.getData()!;
    return {
      isWon: win,
      wave,
      seconds: (game.now - start) / 1000,
      fought,
      king,
      harm,
      bossInjury,
      waves: diary.waves,
    };
  }
}

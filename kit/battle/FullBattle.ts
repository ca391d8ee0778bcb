import { ActorType } from '#core/Actor/ActorType';
import { ConfigData } from '#core/Config/ConfigData';
import { PoolMrg } from '#core/Manager/PoolMrg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { assets } from '#engine/Assets/assets';
import { frameQueue } from '#engine/Base/FrameQueue';
import { stages } from '#engine/Base/Steps';
import { installDevice } from '#engine/Device/Device';
import { engine } from '#engine/Engine';
import '#engine/components';
import { seededRandom } from '#engine/Math/seededRandom';
import type { BattleActor } from '#game/Actor/BattleActor';
import { CardActor } from '#game/Actor/CardActor';
import { HeroActor } from '#game/Actor/HeroActor';
import { MonsterActor } from '#game/Actor/MonsterActor';
import { BattleCfg } from '#game/Config/BattleCfg';
import { CardCfg } from '#game/Config/CardCfg';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { FashionCfg } from '#game/Config/FashionCfg';
import { MonsterCfg } from '#game/Config/MonsterCfg';
import { CardBattleInfo } from '#game/Info/CardBattleInfo';
import { CardInfo } from '#game/Info/CardInfo';
import { MonsterInfo } from '#game/Info/MonsterInfo';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { RoleMrg } from '#game/Manager/RoleMrg';
import { BattleScene } from '#game/Scene/BattleScene';
import type { BoardCell } from '#game/Scene/BoardCell';
import { cellsOf } from './cellsOf';
import { loadModels } from './loadModels';

const FRAME = 1 / 60;
const CHAPTER = 1;
const CITY = 1;
const FIGHTER = 1;
const SKIN = 101;
/** `MonsterData.kind` of common monsters. */
const COMMON = 0;
/** The maximum number of additional casts in one frame. */
const MOST_CASTS = 8;

/**
 * A battle that always stays full, since fallen units are replaced at once. It needs no screen, player or server, and
 * only continues in `step`, in the same way on every device.
 */
export class FullBattle {
  readonly scene: BattleScene;
  private readonly monsters: BattleActor[] = [];
  private readonly heroes: BattleActor[] = [];
  private readonly kinds = MonsterCfg.ins.list.filter(({ kind }) => kind === COMMON);
  private nextHero = 0;
  private fallen = 0;
  private now = Date.UTC(2024, 2, 15, 12);

  /** Loads the tables and all models. The device's resources must be open. */
  static async load(): Promise<void> {
    let hasTables = false;
    assets.load('bytes', 'Config/data', (_error, bytes) => {
      ConfigData.init(bytes!);
      hasTables = true;
    });
    const haveCome = loadModels();
    while (!hasTables || !haveCome()) {
      await new Promise(done => setTimeout(done));
      frameQueue.deliver();
    }
  }

  /** The state of a battle after some time. */
  static play(seconds: number): string {
    const battle = new FullBattle(20, 30);
    battle.step(seconds / FRAME);
    const { outcome } = battle;
    battle.destroy();
    return outcome;
  }

  constructor(
    heroes: number,
    monsters: number,
    /** The minimum number of shots in the air. With 0, heroes only cast by themselves. */
    private readonly leastShots = 0,
  ) {
    Object.defineProperty(PlayerMrg.prototype, 'rid', { get: () => 7, configurable: true });
    installDevice({ nature: { now: () => this.now, random: seededRandom(1) } });
    const chapter = ChapterCfg.ins.getData(CHAPTER)!;
    const map = JSON.parse(ConfigData.readString(chapter.map)!);
    const cells = cellsOf(map);
    RoleMrg.ins.start(chapter);
    this.scene = new BattleScene(cells, 0, chapter);
    engine.stage.addChild(this.scene.entity);
    this.addKing(map.heros[0].grid.map(({ rw, cl }: { rw: number; cl: number }) => cells[rw][cl]));
    this.scene.build();
    this.addHeroes(heroes, this.placesByTheWay(cells.flat()));
    for (let index = 0; index < monsters; index++) this.addMonster(index);
    stages.game.add(this.turn);
  }

  private readonly turn = {
    step: (dt: number) => {
      TimeMrg.update(dt);
      this.scene.update(dt);
      for (const [index, monster] of this.monsters.entries()) {
        if (!monster.isDie) continue;
        this.fallen++;
        this.addMonster(index);
      }
      if (this.leastShots > 0) this.castMore(Math.min(MOST_CASTS, this.leastShots - this.shots));
    },
  };

  private castMore(count: number): void {
    for (let cast = 0; cast < count; cast++) {
      const hero = this.heroes[this.nextHero++ % this.heroes.length];
      const target = this.monsters[this.nextHero % this.monsters.length];
      // Their most frequent skill, which is the last in the list.
      this.scene.cast(hero.skills.at(-1)!, hero, target);
    }
  }

  private addKing(cells: readonly BoardCell[]): void {
    const king = HeroActor.create(PlayerMrg.ins.rid, 1, FashionCfg.ins.getDataByLevel(SKIN, 0)!);
    for (const cell of cells) {
      cell.tower = king;
      this.scene.addHeroCampGrid(cell);
    }
    king.gridItems = cells;
    // Nothing ends this battle.
    king.invincible = true;
    this.add(king, cells[0]);
  }

  /** Free cells of the city, those closest to the monsters' way first. */
  private placesByTheWay(cells: readonly BoardCell[]): BoardCell[] {
    const way = this.scene.searchPathByTarget(this.scene.groundBirths[0])!;
    const far = ({ x, y }: BoardCell) => Math.min(...way.map(cell => Math.hypot(cell.x - x, cell.y - y)));
    return cells
      .filter(cell => cell.landType === CITY && !cell.tower && !way.includes(cell))
      .sort((a, b) => far(a) - far(b));
  }

  /** One of each card after the other. */
  private addHeroes(count: number, cells: readonly BoardCell[]): void {
    const ids = CardCfg.ins.getCardIds().filter(id => BattleCfg.ins.getDataByLevel(id)?.type === FIGHTER);
    for (let index = 0; index < count; index++) {
      const id = ids[index % ids.length];
      const row = BattleCfg.ins.getDataByLevel(id, 3)!;
      const hero = CardActor.create(PlayerMrg.ins.rid, CardBattleInfo.create(row, CardInfo.create(id, 1)));
      this.heroes.push(hero);
      this.add(hero, cells[index % cells.length]);
    }
  }

  private addMonster(index: number): void {
    const { scene } = this;
    const { id } = this.kinds[index % this.kinds.length];
    const monster = this.takeMonster(id);
    const births = scene.groundBirths;
    const birth = births[index % births.length];
    // Otherwise, this number of shots would kill most of them at once.
    if (this.leastShots > 0) monster.hp *= 50;
    this.monsters[index] = monster;
    this.add(monster, birth);
    monster.move(scene.searchPathByTarget(birth));
  }

  /** Reuses a fallen monster. */
  private takeMonster(id: number): MonsterActor {
    const info = MonsterInfo.create(id);
    const monster = PoolMrg.get<MonsterActor>(MonsterActor.poolKeyOf(id));
    if (!monster) return MonsterActor.create(RoleMrg.MonsterID, info);
    monster.setInfo(info);
    monster.reset();
    return monster;
  }

  private add(unit: BattleActor, { x, y }: BoardCell): void {
    unit.setPosition(x, y);
    this.scene.addActor(unit);
    unit.startBattle();
  }

  step(frames = 1): void {
    for (let frame = 0; frame < frames; frame++) {
      this.now += 1000 * FRAME;
      engine.step(FRAME);
    }
  }

  get shots(): number {
    return this.scene.effects.filter(({ type }) => type === ActorType.Skill).length;
  }

  /** The complete state of the battle, in full precision. */
  get outcome(): string {
    const units = this.scene.actors.map(({ info, hp, entity }) => `${info.id} ${hp} ${entity.x} ${entity.y}`);
    return [`${this.fallen} fallen`, ...units].join('\n');
  }

  destroy(): void {
    stages.game.remove(this.turn);
    this.scene.destroy();
    PoolMrg.clearPool();
  }
}

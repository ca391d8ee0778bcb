/*
 * Builds a small scene once its shadow prefab has arrived, then keeps it alive from two sides.
 * Manager events bring pets in or out and change the king's model, while the frame update sends
 * bandits in groups. Each group runs through a wait, a draw of its size and a series of single
 * arrivals, and the last arrival starts the next wait. The list of actors is shared: it limits new
 * groups, and it is where a unit's target is sought.
 */
import type { AbsActor } from '#core/Actor/AbsActor';
import { GameScene } from '#core/Scene/GameScene';
import { MathUtils } from '#core/Utils/MathUtils';
import { assets } from '#engine/Assets/assets';
import { tween } from '#engine/Motion/Tween';
import type { Prefab } from '#engine/Scene/Prefab';
import { BanditActor } from '../Actor/BanditActor';
import { CastleActor } from '../Actor/CastleActor';
import { ExpoActor } from '../Actor/ExpoActor';
import { PetActor, PetType } from '../Actor/PetActor';
import { SoldierActor } from '../Actor/SoldierActor';
import type { ChapterData } from '../Config/Item/ChapterData';
import { PetBattleInfo } from '../Info/PetBattleInfo';
import type { PetInfo } from '../Info/PetInfo';
import type { SkinInfo } from '../Info/SkinInfo';
import { MrgEvent } from '../Manager/Event/MrgEvent';
import { HeroMrg } from '../Manager/HeroMrg';
import { PetMrg } from '../Manager/PetMrg';
import { PlayerMrg } from '../Manager/PlayerMrg';

const SHADOW = 'Prefab/shadow';

/** This scene runs a little faster. */
const PACE = 1.3;

const POSTS = [
  { x: -120, y: -215 },
  { x: 120, y: -215 },
];
const KING = { x: 0, y: 50, scale: 0.4 };
/** The pets stroll around this point, within this radius. */
const PETS = { x: 0, y: 120, radius: 300 };

/** Seconds between groups of bandits, and between two of a group. */
const LEAST_WAIT = 5;
const LONGEST_WAIT = 10;
const FOLLOW_TIME = 0.5;
/** While there are this many actors, no new group appears. */
const CROWD = 10;

/** Where bandits come from: the left, then the right, and so on. */
const ENTRIES = { left: -230, right: 310, y: -430, spreadX: 25, spreadY: 75 };
const BANDIT_SCALE = 0.3;
const GROW_TIME = 0.2;

/** The small war behind the home screen: guards chase bandits, the king looks on, his pets stroll about. */
export class MainScene extends GameScene {
  /** The latest scene. */
  static ins: MainScene | null = null;

  /** Its monsters are the bandits; without one, none come. */
  chapter: ChapterData | null = null;

  private shadow: Prefab | null = null;
  private king: ExpoActor | null = null;
  /**
   * Zero here and in `coming` means idle: `onUpdate` does nothing until `rest` sets a first wait.
   */
  private waitLeft = 0;
  private followLeft = 0;
  /** Bandits of the current group that are yet to come. */
  private coming = 0;
  private fromLeft = true;

  protected override born(): void {
    MainScene.ins = this;
    this.timeScale = PACE;
    const shadow = assets.get('prefab', SHADOW);
    if (shadow) this.initKingAndSoldiers(shadow);
    else assets.load('prefab', SHADOW, (_error, loaded) => this.initKingAndSoldiers(loaded));
  }

  // The guards and the king

  private initKingAndSoldiers(shadow: Prefab | null): void {
    // The prefab may arrive after the scene has gone. Going on would then register listeners after
    // `onDestroy` has removed its own.
    if (!this.isValid) return;
    this.shadow = shadow;
    for (const post of POSTS) this.addSoldier(post);
    this.king = this.addKing();
    PetMrg.ins.on(MrgEvent.PetStateChange, this.onPetChangeHandler, this);
    HeroMrg.ins.on(MrgEvent.HeroSkinChange, this.onSkinChangeHandler, this);
    // The events only tell of changes, so both handlers run once by hand for the present state.
    // The king must exist by now, or his skin would be dropped silently.
    this.onSkinChangeHandler(HeroMrg.ins.skin);
    this.onPetChangeHandler();
    this.rest();
  }

  private addSoldier(post: { x: number; y: number }): void {
    const soldier = SoldierActor.create();
    soldier.standPt = post;
    soldier.setPosition(post.x, post.y);
    soldier.guard();
    this.addActor(soldier);
    this.castShadow(soldier);
  }

  private addKing(): ExpoActor {
    const king = ExpoActor.create();
    king.scale = KING.scale;
    king.setPosition(KING.x, KING.y);
    king.stand();
    this.addActor(king);
    this.castShadow(king);
    return king;
  }

  private castShadow(actor: AbsActor): void {
    if (this.shadow) this.addShadow(actor, this.shadow.instantiate());
  }

  onSkinChangeHandler(skin: SkinInfo | null): void {
    if (skin) this.king?.setModel(skin.icon);
  }

  // Pets come and go as the player deploys them, also while nobody looks

  onPetChangeHandler(): void {
    // Compares the wanted state with the actors present, so repeated events neither double a pet
    // nor remove one twice.
    for (const pet of PetMrg.ins.pets) {
      const actor = this.getActor(`pet_${pet.petId}`);
      if (pet.isBattle && !actor) this.addPet(pet);
      else if (!pet.isBattle && actor) this.removeActor(actor, true);
    }
    this.dealWithActors();
  }

  private addPet(pet: PetInfo): void {
    const actor = PetActor.create(PlayerMrg.ins.rid, PetBattleInfo.create(pet.data), PetType.Shown);
    actor.setPosition(PETS.x, PETS.y);
    // Must match the id that `onPetChangeHandler` looks up, or the next event would add this pet
    // again.
    actor.setId(`pet_${pet.petId}`);
    actor.isAi = false;
    actor.fly(PETS, PETS.radius);
    // The event can arrive during a pause, so a newcomer takes over that state.
    if (this.isPause) actor.pause();
    this.addActor(actor);
  }

  // Bandits

  protected override onUpdate(dt: number): void {
    if (!this.chapter) return;
    // Only one countdown runs at a time. A group of three comes about 0.5, 1 and 1.5 seconds after
    // its wait ends, and the next wait begins with the third.
    if (this.waitLeft > 0) {
      this.waitLeft -= dt;
      if (this.waitLeft <= 0) this.gather();
    } else if (this.coming > 0) {
      this.followLeft -= dt;
      if (this.followLeft <= 0) this.sendNext();
    }
  }

  private rest(): void {
    this.waitLeft = MathUtils.randomFloat(LEAST_WAIT, LONGEST_WAIT);
  }

  private gather(): void {
    // The king, guards and pets count too. The limit is checked only here, so a group of three
    // that starts at nine actors still comes in full and makes twelve.
    if (this.actors.length >= CROWD) {
      this.rest();
      return;
    }
    this.followLeft = FOLLOW_TIME;
    this.coming = MathUtils.randomInt(2, 4);
  }

  private sendNext(): void {
    this.followLeft = FOLLOW_TIME;
    this.coming--;
    // Comes before `addMonster`, which may return early; the cycle goes on even if no bandit
    // appears.
    if (this.coming === 0) this.rest();
    this.addMonster();
  }

  private addMonster(): void {
    const id = MathUtils.randomAverage(this.chapter?.monsters);
    if (id === null) return;
    const bandit = BanditActor.create(id);
    const x = this.fromLeft ? ENTRIES.left : ENTRIES.right;
    bandit.setPosition(
      x + MathUtils.randomInt(-ENTRIES.spreadX, ENTRIES.spreadX),
      ENTRIES.y + MathUtils.randomInt(-ENTRIES.spreadY, ENTRIES.spreadY),
    );
    // Starts invisible; the tween below brings it to its real size.
    bandit.scale = 0;
    bandit.patrol();
    this.addActor(bandit);
    this.castShadow(bandit);
    tween(bandit.entity).to(GROW_TIME, { scale: BANDIT_SCALE }).start();
    this.fromLeft = !this.fromLeft;
  }

  /** The nearest that this one can fight. */
  getTarget(actor: CastleActor): CastleActor | null {
    const { x, y } = actor.entity;
    let nearest: CastleActor | null = null;
    let least = Number.POSITIVE_INFINITY;
    for (const other of this.actors) {
      // The camp check also rules out the unit itself.
      if (!(other instanceof CastleActor) || !other.isBeAttacked || other.camp === actor.camp) continue;
      // Squares keep the order of distances, so no root is needed: 25 against 36 decides like 5
      // against 6. On a tie the earlier actor stays.
      const distance = MathUtils.squaredDistance2(x, y, other.entity.x, other.entity.y);
      if (distance >= least) continue;
      least = distance;
      nearest = other;
    }
    return nearest;
  }

  protected override onDestroy(): void {
    // The managers are shared and would otherwise go on calling handlers of a destroyed scene.
    PetMrg.ins.targetOff(this);
    HeroMrg.ins.targetOff(this);
    // A newer scene may have taken this place already, and its entry must stay.
    if (MainScene.ins === this) MainScene.ins = null;
    super.onDestroy();
  }
}

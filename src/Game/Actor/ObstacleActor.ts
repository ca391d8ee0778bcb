import { ActorType } from '#core/Actor/ActorType';
import { ResMrg } from '#core/Manager/ResMrg';
import type { Node } from '#engine/Scene/Node';
import { Sprite } from '#engine/Widgets/Sprite';
import type { CardBattleInfo } from '../Info/CardBattleInfo';
import { Camp } from '../Scene/Camp';
import { BattleUtils } from '../Utils/BattleUtils';
import { BattleActor } from './BattleActor';

/** Belongs to no role. */
const NOBODY = 0;
/** The bush that rattles. */
const BUSH = 401;
/** Seconds between two searches for enemies. */
const LOOK_TIME = 0.5;

/** The part of a model that looks different in each country, and the folder with its pictures. */
const NATIVE = 'country';
const LOOKS = 'Model/Tower/';

/** Something that stands on the map: a rock, a bridge, a bush. */
export class ObstacleActor extends BattleActor {
  override readonly type = ActorType.Obstacle;
  private lookIn = LOOK_TIME;

  constructor(
    info: CardBattleInfo,
    private readonly country = '',
  ) {
    super(NOBODY, info);
  }

  protected override onInit(): void {
    super.onInit();
    this.camp = Camp.Own;
  }

  protected override onInitModel(model: Node): void {
    super.onInitModel(model);
    const native = this.country && model.find(NATIVE)?.getComponent(Sprite);
    if (native) ResMrg.loadSprite(native, `${LOOKS}${this.info.model}-${this.country}`, true);
  }

  /** Monsters pass it by, and no blow is wasted on it. */
  override get isBeAttacked(): boolean {
    return false;
  }

  private get isBush(): boolean {
    return this.info.cardId === BUSH;
  }

  override idle(): void {
    if (this.isBush) super.idle();
  }

  /** It is the same in all waves. */
  override reset(): void {}

  protected override onUpdate(dt: number): void {
    if (!this.isBush) return;
    this.lookIn -= dt;
    if (this.lookIn > 0) return;
    this.lookIn = LOOK_TIME;
    this.playAnim(this.check() ? 'dou' : 'stand');
  }

  /** Whether an enemy passes by. */
  check(): boolean {
    const isEnemy = (unit: BattleActor) => unit.camp !== this.camp && !unit.isDie;
    return !!this.scene?.actors.some(unit => isEnemy(unit) && this.isNear(unit, BattleUtils.ColSpace / 2));
  }
}

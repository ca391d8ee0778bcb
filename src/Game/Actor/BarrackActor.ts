import { ActorType } from '#core/Actor/ActorType';
import type { CardBattleInfo } from '../Info/CardBattleInfo';
import { Camp } from '../Scene/Camp';
import { BattleActor } from './BattleActor';

/** The gate through which a side's monsters come. It flies the side's colours, does nothing, and nobody strikes at it. */
export class BarrackActor extends BattleActor {
  override readonly type = ActorType.Barracks;
  /** From the map: up to 1 for the main lane's monsters, above that for the side lane's. */
  barrackType = 0;

  constructor(rid: number, info: CardBattleInfo) {
    super(rid, info);
  }

  override get isBeAttacked(): boolean {
    return false;
  }

  override upActorId(): void {
    super.upActorId();
    this.setId(`Barrac_${this.id}`);
  }

  protected override onInit(): void {
    super.onInit();
    this.camp = Camp.Own;
    this.showCamp();
  }

  protected override onCampChanged(): void {
    this.showCamp();
  }

  private showCamp(): void {
    this.playAnim(this.camp === Camp.Own ? 'camp1' : 'camp0');
  }

  /** The flag flies in any case. */
  override idle(): void {
    this.showCamp();
  }
}

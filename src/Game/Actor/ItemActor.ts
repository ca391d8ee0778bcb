import { AbsActor } from '#core/Actor/AbsActor';
import { ActorType } from '#core/Actor/ActorType';
import { tween } from '#engine/Motion/Tween';
import type { Node } from '#engine/Scene/Node';

const MODEL = 'Prefab/Effect/UIMoneyEffect';
const SCALE = 0.25;

/** A coin that hops up where it was earned. The screen flies it to the purse from there. */
export class ItemActor extends AbsActor {
  override readonly type = ActorType.Item;

  constructor(readonly value: number) {
    super();
  }

  protected override onInit(): void {
    this.entity.scale = SCALE;
    this.loadModel(MODEL);
  }

  protected override onInitModel(node: Node): void {
    tween(node).curveBy(0.3, { x: 0, y: 70 }, { x: 0, y: 280 }, { x: 0, y: 0 }).start();
  }
}

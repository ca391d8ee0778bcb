import { ActorType } from '#core/Actor/ActorType';
import { MonsterCfg } from '../Config/MonsterCfg';
import { CastleActor } from './CastleActor';

/** A monster of the shown chapter that roams before the castle until a guard catches it. */
export class BanditActor extends CastleActor {
  override readonly type = ActorType.Monster;

  constructor(private readonly monsterId: number) {
    super();
  }

  protected override onInit(): void {
    super.onInit();
    this.camp = 2;
    const row = MonsterCfg.ins.getData(this.monsterId);
    if (row) this.loadModel(`Prefab/Monster/${row.model}`);
  }
}

import { AbsActor } from '#core/Actor/AbsActor';
import { ActorType } from '#core/Actor/ActorType';
import { StandAct } from './Action/Expo/StandAct';
import { WaitAct } from './Action/Expo/WaitAct';

const SKINS = 'Prefab/Skin/';

/**
 * A figure to look at: it stands, and makes a gesture now and then. A screen creates it, attaches its `entity` to a
 * node of its view, calls `stand` once, and `update` in every frame.
 */
export class ExpoActor extends AbsActor {
  override readonly type = ActorType.Hero;

  constructor(private readonly modelPath: string | null = null) {
    super();
  }

  protected override onInit(): void {
    if (this.modelPath) this.loadModel(this.modelPath);
  }

  /** Puts on a skin, by its `icon`. */
  setModel(name: string): void {
    this.loadModel(SKINS + name);
  }

  /** Makes it stand, with a gesture now and then. */
  stand(): void {
    this.stopAction();
    this.act(StandAct);
  }

  wait(): void {
    this.stopAction();
    this.act(WaitAct);
  }
}

import { AbsActor, type Attachment } from '#core/Actor/AbsActor';
import { PoolMrg } from '#core/Manager/PoolMrg';
import type { TrackEntry } from '#engine/Motion/Skeleton';
import type { Node } from '#engine/Scene/Node';
import { EffectType } from './EffectType';

const FOLDERS = {
  [EffectType.Effect]: 'Prefab/Effect/',
  [EffectType.Buff]: 'Prefab/Buff/',
  [EffectType.Hit]: 'Prefab/Hit/',
};

const ANIMATION = 'animation';

export interface EffectOptions {
  /** Plays until it is released. */
  loop?: boolean;
  /** Attached to the actor, and follows it; otherwise it plays in the scene where the actor is now. */
  bind?: boolean;
  /** Offset from the actor. */
  x?: number;
  y?: number;
  /** Stays as it was if not given. */
  scale?: number;
  scaleX?: number;
  scaleY?: number;
  /** The actor's if not given. */
  zIndex?: number;
}

/** If the figure is only a part of an actor's model, effects are attached to that part. */
interface Figure extends AbsActor {
  readonly hero?: Node;
}

/** A short animation at an actor: a spark, a puff, an aura. Reused by its name. */
export class EffectActor extends AbsActor implements Attachment {
  private isLooping = false;
  private isBound = false;
  private isMissing = false;

  constructor(
    name: string,
    private readonly kind = EffectType.Effect,
  ) {
    super();
    this.poolKey = name;
  }

  /** Takes an effect from its pool, or creates one. */
  static get(name: string, kind = EffectType.Effect): EffectActor {
    return PoolMrg.get<EffectActor>(name) ?? EffectActor.create(name, kind);
  }

  /** Whether an effect of that name is attached to the actor. */
  static check(actor: AbsActor, name: string): boolean {
    return actor.hasAttachment(name);
  }

  protected override onInit(): void {
    this.loadModel(FOLDERS[this.kind] + this.poolKey);
  }

  /** Plays the effect at an actor. If nobody would see it, it returns to its pool at once. */
  init(actor: AbsActor, options: EffectOptions = {}): void {
    const { loop = false, bind = false, x = 0, y = 0, scale } = options;
    const { entity } = this;
    const place = bind ? actor.active : actor.scene;
    if (!actor.isValid || !place || this.isMissing) {
      PoolMrg.put(this.poolKey, this);
      return;
    }
    this.isLooping = loop;
    this.isBound = bind;
    this.target = actor;
    if (scale) entity.scale = scale;
    if (options.scaleX) entity.scaleX = options.scaleX;
    if (options.scaleY) entity.scaleY = options.scaleY;
    if (bind) {
      entity.setPosition(x, y);
      actor.attach(this);
      ((actor as Figure).hero ?? actor.entity).addChild(entity);
    } else {
      entity.setPosition(actor.entity.x + x, actor.entity.y + y);
      entity.zIndex = options.zIndex ?? actor.entity.zIndex;
      actor.scene!.addEffect(this);
    }
    this.playAnim(ANIMATION, loop ? -1 : 1, true);
  }

  /** An effect ends after one pass, unless it loops. */
  protected override onAnimCompleteHandler(entry: TrackEntry): void {
    if (!this.isLooping && this.isPlaying(entry)) this.toPool();
  }

  protected override onModelMissing(): void {
    this.isMissing = true;
    this.toPool();
  }

  /** Releases the effect, whether its animation is over or not. */
  toPool(): void {
    const { target } = this;
    if (!target) return;
    if (this.isBound) {
      this.entity.removeFromParent();
      this.removeToScene();
    } else {
      this.target = null;
      this.scene?.removeEffect(this);
    }
  }

  /** An effect that was released before it entered the scene leaves it now. */
  protected override onUpdate(): void {
    if (!this.target) this.scene?.removeEffect(this);
  }

  protected override onRemoveToScene(): void {
    this.target?.detach(this);
    this.target = null;
    PoolMrg.put(this.poolKey, this);
  }
}

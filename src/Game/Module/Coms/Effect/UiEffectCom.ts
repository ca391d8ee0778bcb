/*
 * Plays a one-shot skeleton animation at the place of a node and keeps the finished component for
 * the next call with the same name. `show` takes a free component from the pool or creates one,
 * and `playTo` notes the request. The prefab loads once per component, and the picture starts as
 * soon as both it and a request are there. When the animation completes, `finish` detaches the
 * picture and puts the component back into the pool.
 */
import { UIMrg } from '#core/Manager/UIMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { ApiUtils } from '#core/Utils/ApiUtils';
import { assets } from '#engine/Assets/assets';
import type { Vec2 } from '#engine/Math/Vec2';
import { Skeleton } from '#engine/Motion/Skeleton';
import type { Node } from '#engine/Scene/Node';

interface Play {
  node: Node;
  offset: Vec2;
  scale: Vec2;
}

/** An effect that is played once at a node, over the whole screen. */
export class UiEffectCom extends UIComponent {
  /** Effects that can be reused, by name, the oldest first. */
  static readonly map = new Map<string, UiEffectCom[]>();

  private effect: Node | null = null;
  /** The request that waits for the picture. */
  private wanted: Play | null = null;

  constructor(
    view: Node,
    readonly name: string,
  ) {
    super(view);
  }

  /** Plays the effect "Prefab/Effect/" + name. */
  static show(
    name: string,
    node: Node | null,
    offset = ApiUtils.v2(),
    scale = ApiUtils.v2(1, 1),
  ): UiEffectCom | null {
    if (!node) return null;
    // `shift` takes the component out of the pool, so one that is still playing is not handed out
    // a second time.
    const effect = UiEffectCom.map.get(name)?.shift() ?? UiEffectCom.create(UIMrg.root, name);
    effect.playTo(node, offset, scale);
    return effect;
  }

  static put(effect: UiEffectCom): void {
    const free = UiEffectCom.map.get(effect.name);
    if (free) free.push(effect);
    else UiEffectCom.map.set(effect.name, [effect]);
  }

  protected override onInit(): void {
    // The view is the whole screen.
    this.removeListenerTouch();
    assets.load('prefab', `Prefab/Effect/${this.name}`, (_error, prefab) => {
      if (!prefab) return;
      this.effect = prefab.instantiate();
      // Whichever comes second, the prefab or the request, starts the animation; a later `playTo`
      // before loading ends replaces the earlier request.
      if (this.wanted) this.play(this.effect, this.wanted);
    });
  }

  playTo(node: Node, offset = ApiUtils.v2(), scale = ApiUtils.v2(1, 1)): void {
    this.wanted = { node, offset, scale };
    if (this.effect) this.play(this.effect, this.wanted);
  }

  private play(effect: Node, { node, offset, scale }: Play): void {
    // The node's place is read once here, so the effect does not follow a node that moves on.
    const { x, y } = this.view.toLocal(node.toWorld());
    effect.setPosition(x + offset.x, y + offset.y);
    effect.scaleX = scale.x;
    effect.scaleY = scale.y;
    this.view.addChild(effect);
    const skeleton = effect.getComponent(Skeleton)!;
    // The listener is set before `play`, and the animation does not loop, so its completion is
    // what frees the component.
    skeleton.listener = { complete: () => this.finish(effect) };
    skeleton.play('animation', false);
  }

  private finish(effect: Node): void {
    effect.removeFromParent();
    this.wanted = null;
    UiEffectCom.put(this);
  }
}

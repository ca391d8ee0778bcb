import { assets } from '#engine/Assets/assets';
import type { Vec2 } from '#engine/Math/Vec2';
import { Skeleton } from '#engine/Motion/Skeleton';
import type { Node } from '#engine/Scene/Node';
import type { Prefab } from '#engine/Scene/Prefab';

const MODEL = 'Prefab/Effect/Effect-格子';

/** The glow of a cell within the areas of special skills. It is loaded when it is first seen. */
export class GridEffect {
  /** Areas that the glow stands for; 0 hides it. */
  private level = 0;
  private isAsked = false;
  private isEnded = false;
  private node: Node | null = null;
  private scale = 1;

  constructor(
    private readonly layer: Node,
    private readonly place: Vec2,
  ) {}

  show(level: number): void {
    this.level = level;
    if (level === 0) this.node?.removeFromParent();
    else if (this.node) this.play(this.node);
    else this.load();
  }

  /** If loading fails, it is not tried again in this battle. */
  private load(): void {
    if (this.isAsked) return;
    this.isAsked = true;
    assets.load('prefab', MODEL, (_error, prefab) => this.onLoaded(prefab));
  }

  private onLoaded(prefab: Prefab | null): void {
    if (!prefab || this.isEnded) return;
    const node = prefab.instantiate();
    node.position = this.place;
    this.scale = node.scale;
    this.node = node;
    if (this.level > 0) this.play(node);
  }

  private play(node: Node): void {
    node.scale = this.scale;
    if (node.parent !== this.layer) this.layer.addChild(node);
    node.getComponent(Skeleton)?.play(`lv${this.level}`);
  }

  destroy(): void {
    this.isEnded = true;
    this.node?.destroy();
  }
}

import { UIComponent } from '#core/UI/UIComponent';
import { assets } from '#engine/Assets/assets';
import type { Node } from '#engine/Scene/Node';
import type { Prefab } from '#engine/Scene/Prefab';

/** A living figure that stands on its view's place. Only the one that was asked for last comes. */
export abstract class FigureCom extends UIComponent {
  private path: string | null = null;

  /** Called when the model has been loaded. */
  protected abstract onModel(model: Node): void;

  protected showModel(path: string | null): void {
    if (path === this.path) return;
    this.path = path;
    this.removeModel();
    if (path) assets.load('prefab', path, (_error, prefab) => this.onLoaded(path, prefab));
  }

  private removeModel(): void {
    for (const model of [...this.view.children]) model.destroy();
  }

  private onLoaded(path: string, prefab: Prefab | null): void {
    if (!prefab || path !== this.path || !this.isValid) return;
    this.removeModel();
    const model = prefab.instantiate();
    this.view.addChild(model);
    this.onModel(model);
  }
}

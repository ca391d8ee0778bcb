/*
 * Drives a screen that shows one entry of `list` at a time. The arrows report an index to
 * `showAt`, which redraws everything, while a press on the upgrade button reaches the subclass
 * through `upgrade`. Subclasses supply the list, the growth view and the drawing, and call
 * `refresh` or `drawArrows` when the data has changed.
 */
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIPanel } from '#core/UI/UIPanel';
import type { Node } from '#engine/Scene/Node';
import { ScrollView } from '#engine/Widgets/ScrollView';
import { PropertyCom } from '../Currency/PropertyCom';
import { BrowseCom } from './BrowseCom';
import type { GrowthCom } from './GrowthCom';

/** One card, pet or treasure at a time, with the ways to its neighbours and to its next step. */
export abstract class AbsGrowthPanel<Info, Growth extends GrowthCom, Data = null> extends UIPanel<Data> {
  protected growth!: Growth;
  private readonly browse = this.addCom(BrowseCom.create(this.node('dibantu')));
  private index = 0;

  /** All that can be browsed. */
  protected abstract get list(): readonly Info[];
  protected abstract createGrowth(view: Node): Growth;
  /** Draws what never changes of it. */
  protected drawLook(_info: Info): void {}
  /** Draws how far it has come. */
  protected abstract drawGrowth(info: Info): void;
  /**
   * Handed to `BrowseCom` as a bare function, so an implementation can't rely on `this`.
   */
  protected abstract canGrow(info: Info): boolean;
  protected abstract upgrade(info: Info): void;

  protected override onInit(): void {
    this.addCom(PropertyCom.create(this.node('property'), this));
    this.growth = this.addCom(this.createGrowth(this.node('level')));
    this.browse.on(UIEvent.Changed, this.onBrowseHandler, this);
    this.growth.on(UIEvent.Click, this.onTouchUpgradeHandler, this);
    this.closeBy('bottom/btnExit');
  }

  /** What is shown. */
  get info(): Info | null {
    return this.list[this.index] ?? null;
  }

  protected showAt(index: number): void {
    this.index = index;
    const { info } = this;
    if (!info) return;
    // Must come before `drawGrowth`, or the new entry's values would be compared with those of the
    // previous one.
    this.growth.forget();
    this.drawLook(info);
    this.drawGrowth(info);
    this.drawArrows();
    this.part(ScrollView, 'level/scroll').scrollToTop();
  }

  /**
   * Keeps the earlier attribute values, unlike `showAt`, and leaves arrows and red dots as they
   * are.
   */
  protected refresh(): void {
    if (this.info) this.drawGrowth(this.info);
  }

  protected drawArrows(): void {
    this.browse.setPlace(this.list, this.index, this.canGrow);
  }

  private onBrowseHandler(index: unknown): void {
    this.showAt(index as number);
  }

  private onTouchUpgradeHandler(): void {
    // `GrowthCom` emits the click only after its price check has succeeded.
    if (this.info) this.upgrade(this.info);
  }
}

import { UIEvent } from '#core/UI/Event/UIEvent';
import type { UIComponent } from '#core/UI/UIComponent';
import type { Node } from '#engine/Scene/Node';
import type { FeatureId } from '../../../Config/Item/FeatureId';
import { TabsCom } from './TabsCom';

/** Tabs that open together, each with its page. One page is shown. */
export class TabPagesCom extends TabsCom {
  constructor(
    view: Node,
    group: string,
    private readonly pages: readonly UIComponent[],
    feature: FeatureId,
  ) {
    super(view, group, () => feature);
  }

  protected override onInit(): void {
    super.onInit();
    for (const page of this.pages) page.active = false;
    this.on(UIEvent.Selected, this.onPageHandler, this);
    this.selectFirst();
  }

  private onPageHandler(index: number): void {
    this.pages.forEach((page, place) => {
      page.active = place === index;
    });
  }
}

import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import type { Node } from '#engine/Scene/Node';
import type { FeatureId } from '../../../Config/Ids/FeatureId';
import { ActionOpenMrg } from '../../../Manager/ActionOpenMrg';
import { TabButtonCom, type TabColors } from './TabButtonCom';

export interface TabsOptions {
  /** What opens them: one feature for all, or one for each place, where null is always open. */
  features?: FeatureId | readonly (FeatureId | null)[];
  /** The page behind each tab, of which one is shown. */
  pages?: readonly UIComponent[];
  /** With pages, the place that is selected at first, whether it is open or not. */
  first?: number;
  others?: TabColors;
  selected?: TabColors;
  /** Classes for special tabs, by their place. */
  classes?: { readonly [index: number]: typeof TabButtonCom };
}

/** The tabs of a screen, one a child of its view. Tells of the selected one by `Selected`, with its index. */
export class TabsCom extends UIComponent {
  private tabs: readonly TabButtonCom[] = [];

  constructor(
    view: Node,
    /** The name of their selection, which no other screen has. */
    private readonly group: string,
    private readonly options: TabsOptions = {},
  ) {
    super(view);
  }

  protected override onInit(): void {
    const { pages, first = 0, others = null, selected = null, classes = {} } = this.options;
    this.tabs = [...this.view.children].map((node, index) => {
      const tab = this.addCom((classes[index] ?? TabButtonCom).create(node, index, others, selected));
      tab.setGroup(this.group);
      tab.on(UIEvent.Selected, this.onSelectedHandler, this);
      return tab;
    });
    for (const page of pages ?? []) page.active = false;
    // A closed tab can't be selected any more once it knows its feature.
    if (pages) this.select(first);
    this.tabs.forEach((tab, index) => {
      const feature = this.featureOf(index);
      if (feature !== null) ActionOpenMrg.ins.register(feature, tab);
    });
  }

  private featureOf(index: number): FeatureId | null {
    const { features = null } = this.options;
    return typeof features === 'object' ? (features?.[index] ?? null) : features;
  }

  /** A tab that is closed cannot be selected, and may have opened since. */
  protected override onShow(): void {
    if (this.selected < 0) this.selectFirst();
  }

  get items(): readonly TabButtonCom[] {
    return this.tabs;
  }

  /** The index of the selected one; -1 while every tab is closed. */
  get selected(): number {
    return this.tabs.findIndex(({ selected }) => selected);
  }

  select(index: number): void {
    const tab = this.tabs[index];
    if (tab) tab.selected = true;
  }

  selectFirst(): void {
    this.select(this.tabs.findIndex(({ isOpen }) => isOpen));
  }

  setReddot(index: number, on: boolean): void {
    this.tabs[index].setReddot(on);
  }

  private onSelectedHandler({ index }: TabButtonCom): void {
    this.options.pages?.forEach((page, place) => {
      if (page.active !== (place === index)) page.active = place === index;
    });
    this.emit(UIEvent.Selected, index);
  }
}

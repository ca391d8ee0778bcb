import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import type { Node } from '#engine/Scene/Node';
import type { FeatureId } from '../../../Config/Item/FeatureId';
import { ActionOpenMrg } from '../../../Manager/ActionOpenMrg';
import { TabButtonCom, type TabColors } from './TabButtonCom';

/** The tabs of a screen, one a child of its view. Tells of the selected one by `Selected`, with its index. */
export class TabsCom extends UIComponent {
  private tabs: readonly TabButtonCom[] = [];

  constructor(
    view: Node,
    /** The name of their selection, which no other screen has. */
    private readonly group: string,
    /** What opens the tab at a place. */
    private readonly featureOf: (index: number) => FeatureId,
    private readonly colors: { readonly others: TabColors; readonly selected: TabColors } | null = null,
  ) {
    super(view);
  }

  protected override onInit(): void {
    const { others = null, selected = null } = this.colors ?? {};
    this.tabs = [...this.view.children].map((node, index) => {
      const tab = this.addCom(TabButtonCom.create(node, index, others, selected));
      tab.setGroup(this.group);
      ActionOpenMrg.ins.register(this.featureOf(index), tab);
      tab.on(UIEvent.Selected, this.onSelectedHandler, this);
      return tab;
    });
  }

  /** A tab that is closed cannot be selected, and may have opened since. */
  protected override onShow(): void {
    if (this.selected < 0) this.selectFirst();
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
    this.emit(UIEvent.Selected, index);
  }
}

import { UIComponent } from '#core/UI/UIComponent';
import { ComUtils } from '#core/Utils/ComUtils';
import { type Node, NodeEvent } from '#engine/Scene/Node';
import { Layout } from '#engine/Widgets/Layout';
import { ScrollView } from '#engine/Widgets/ScrollView';

/** Seconds in which the page goes to a section. */
const SCROLL_TIME = 0.2;

/** A long page of sections, one below the other. Those out of sight are hidden, so that only the others are drawn. */
export class SectionsCom extends UIComponent {
  private readonly scroll = this.part(ScrollView);
  private readonly viewport = this.node('view');
  private readonly layout = this.part(Layout, 'view/content');
  /** Where the page is to stand once it is arranged. */
  private wanted: Node | null = null;

  protected override onInit(): void {
    // It would close the gaps of hidden sections.
    this.layout.enabled = false;
    this.view.on(ScrollView.Scrolling, this.hideFar, this);
    this.viewport.on(NodeEvent.SizeChanged, this.hideFar, this);
  }

  get sections(): readonly Node[] {
    return this.layout.node.children;
  }

  /** Gives each section the room that it needs now. */
  arrange(): void {
    for (const section of this.sections) section.active = true;
    ComUtils.allWidgetUpdate(this.view);
    ComUtils.allLayoutUpdate(this.layout.node);
    if (this.wanted) this.scroll.scrollToVertical(this.positionOf(this.wanted));
    this.wanted = null;
    this.hideFar();
  }

  /** Goes to a section; at once when the page is not shown yet. */
  scrollTo(section: Node): void {
    if (this.isShow) this.scroll.scrollToVertical(this.positionOf(section), SCROLL_TIME);
    else this.wanted = section;
  }

  /** Where a section stands below the same margin as the first one: 1 for the top of the page, 0 for its end. */
  private positionOf({ y, height, anchorY }: Node): number {
    const distance = -(y + height * (1 - anchorY)) - this.layout.paddingTop;
    return 1 - distance / (this.layout.node.height - this.viewport.height);
  }

  private hideFar(): void {
    ComUtils.checkNodeInContent(this.viewport, this.sections);
  }
}

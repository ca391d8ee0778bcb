/*
 * Builds a strip of floor markers from two templates and shows each floor as cleared, current or
 * ahead. The floors have to be set before the part, which only restyles the markers that stand and
 * scrolls to the one with its number.
 */
import { UIComponent } from '#core/UI/UIComponent';
import { ComUtils } from '#core/Utils/ComUtils';
import type { Node } from '#engine/Scene/Node';
import { cloneNode } from '#engine/Scene/Prefab';
import { ScrollView } from '#engine/Widgets/ScrollView';
import type { ChapterData } from '../../../Config/Item/ChapterData';
import { DungeonState, DungeonStateCom } from './DungeonStateCom';

const SCROLL_TIME = 0.2;
/** Free space before the first marker. */
const MARGIN = 10;

/** The floors of a dungeon in a row, with arrows between them. It keeps the next one in its middle. */
export class DungeonProgressCom extends UIComponent {
  private readonly scroll = this.part(ScrollView);
  private readonly content = this.node('view/content');
  private readonly item = this.node('view/content/Item');
  private readonly arrows = this.node('view/content/Arrows');

  private floors: readonly ChapterData[] = [];
  private markers: DungeonStateCom[] = [];

  protected override onInit(): void {
    // Both nodes serve only as patterns for clones. Out of the tree they take no room in the
    // strip, but they also no longer go with it, so onDestroy has to destroy them.
    this.item.removeFromParent();
    this.arrows.removeFromParent();
  }

  protected override onDestroy(): void {
    this.item.destroy();
    this.arrows.destroy();
    super.onDestroy();
  }

  setData(floors: readonly ChapterData[]): void {
    if (floors === this.floors) return;
    this.floors = floors;
    this.removeComs();
    // Loops over a copy, since destroying nodes may change the list of children meanwhile.
    for (const arrows of [...this.content.children]) arrows.destroy();
    // The arrows are made while the arguments are worked out, so they join the content before
    // their marker: marker, arrows, marker. The first floor has none.
    this.markers = floors.map((floor, index) => this.addMarker(floor, index > 0 ? this.addArrows() : null));
    ComUtils.allLayoutUpdate(this.view);
  }

  private addArrows(): Node {
    const arrows = cloneNode(this.arrows);
    this.content.addChild(arrows);
    return arrows;
  }

  private addMarker(floor: ChapterData, arrows: Node | null): DungeonStateCom {
    const marker = this.addCom(DungeonStateCom.create(cloneNode(this.item)), this.content);
    marker.arrows = arrows;
    marker.setData(floor);
    return marker;
  }

  setPart(part: number): void {
    for (const marker of this.markers) marker.setState(stateOf(marker.number, part));
    // The new states change the markers' sizes, so the layout has to run before positions and
    // widths are read.
    ComUtils.allLayoutUpdate(this.view);
    const x = this.markers.find(marker => marker.number === part)?.view.x ?? 0;
    const width = this.node('view').width;
    const hidden = this.content.width - width;
    // Turns a position into a share of the hidden width: with x 500, a view of 400 and a content
    // of 1000, it is (500 - 10 - 200) / 600, about 0.48. If nothing is hidden there is no
    // scrolling, and no division by zero.
    if (hidden > 0) this.scroll.scrollToHorizontal(Math.max(0, x - MARGIN - width / 2) / hidden, SCROLL_TIME);
  }
}

function stateOf(part: number, current: number): DungeonState {
  if (part === current) return DungeonState.Current;
  return part < current ? DungeonState.Cleared : DungeonState.Ahead;
}

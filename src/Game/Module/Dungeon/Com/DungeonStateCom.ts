/*
 * Draws one floor of the strip in one of three states. Cleared floors and those ahead share the
 * usual look and picture, and only the current one stands out; being ahead adds fading and grey,
 * to the marker and its arrows alike.
 */
import { UIComponent } from '#core/UI/UIComponent';
import { ComUtils } from '#core/Utils/ComUtils';
import { Color } from '#engine/Math/Color';
import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';
import { LabelOutline } from '#engine/Widgets/LabelOutline';
import type { ChapterData } from '../../../Config/Item/ChapterData';

export enum DungeonState {
  Ahead = 1,
  Current,
  Cleared,
}

const CURRENT = { size: 1.3, outline: 5, color: Color.fromHex('#49458B') };
const USUAL = { size: 1, outline: 3, color: Color.fromHex('#456C8B') };
const AHEAD_OPACITY = 180;

/** A floor in the strip of a dungeon. */
export class DungeonStateCom extends UIComponent {
  /** Lead here from the floor before. */
  arrows: Node | null = null;

  private floor = 0;
  private readonly txtPart = this.part(Label, 'txtPart');
  private fontSize = 0;

  protected override onInit(): void {
    // Kept once, as setState always scales this size and not the last one: 20 becomes 26 on the
    // current floor and 20 again later.
    this.fontSize = this.txtPart.fontSize;
  }

  /** Its number. */
  get number(): number {
    return this.floor;
  }

  setData({ part }: ChapterData): void {
    this.floor = part;
    this.txtPart.text = String(part);
  }

  setState(state: DungeonState): void {
    const isCurrent = state === DungeonState.Current;
    const isAhead = state === DungeonState.Ahead;
    const { size, outline, color } = isCurrent ? CURRENT : USUAL;
    const [shown, hidden] = isCurrent ? ['checkmark', 'background'] : ['background', 'checkmark'];
    const { width, height } = this.node(shown);
    this.node(shown).active = true;
    this.node(hidden).active = false;
    // The view takes the size of the picture that is shown, which is why the strip updates its
    // layout after the states are set.
    this.view.setSize(width, height);
    this.txtPart.fontSize = this.fontSize * size;
    Object.assign(this.part(LabelOutline, 'txtPart'), { color, width: outline });
    for (const node of [this.view, this.arrows]) {
      if (!node) continue;
      // Set in every state, since a marker that was ahead must get its full opacity back once the
      // player reaches it.
      node.opacity = isAhead ? AHEAD_OPACITY : 255;
      ComUtils.setGray(node, isAhead);
    }
  }
}

/*
 * Turns tag ids into worded labels, leaving out ids without a row and rows without words.
 */
import { UIComponent } from '#core/UI/UIComponent';
import type { Node } from '#engine/Scene/Node';
import { TagCfg } from '../../../Config/TagCfg';
import { TagLabelItemCom } from './TagLabelItemCom';

/** Tags in words. */
export class TagLabelCom extends UIComponent {
  private readonly labels = this.rows('Item', TagLabelItemCom);

  constructor(
    view: Node,
    /** Shows the first ones only; -1 for all. */
    private readonly maxItems = -1,
  ) {
    super(view);
  }

  setTags(ids: readonly number[]): void {
    const known = ids.flatMap(id => TagCfg.ins.getData(id) ?? []).filter(row => row.tag);
    // Cut after the filter, so that unknown tags take no place: of four ids with one unknown, a
    // limit of 3 still shows three.
    this.labels.fill(this.maxItems < 0 ? known : known.slice(0, this.maxItems));
  }
}

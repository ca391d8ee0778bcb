/*
 * Looks up the row of each tag id and shows the pictures, leaving out ids without a row and rows
 * without an icon.
 */
import { UIComponent } from '#core/UI/UIComponent';
import { TagCfg } from '../../../Config/TagCfg';
import { TagIconItemCom } from './TagIconItemCom';

/** Tags as small pictures. */
export class TagIconCom extends UIComponent {
  private readonly icons = this.rows('Item', TagIconItemCom);

  setTags(ids: readonly number[]): void {
    this.icons.fill(ids.flatMap(id => TagCfg.ins.getData(id) ?? []).filter(row => row.icon));
  }
}

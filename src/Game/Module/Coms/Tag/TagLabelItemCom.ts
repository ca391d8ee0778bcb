/*
 * Dresses a label from a tag's row with words, colour, outline and plate, whenever the base class
 * is given another row.
 */
import { ResMrg } from '#core/Manager/ResMrg';
import { Label } from '#engine/Widgets/Label';
import { LabelOutline } from '#engine/Widgets/LabelOutline';
import { Sprite } from '#engine/Widgets/Sprite';
import type { TagData } from '../../../Config/Item/TagData';
import { AbsTagItemCom } from './AbsTagItemCom';

/** A tag in words on a coloured plate. */
export class TagLabelItemCom extends AbsTagItemCom {
  protected override draw(row: TagData): void {
    const txtTag = this.part(Label, 'txtTag');
    txtTag.text = row.tag;
    txtTag.node.color = row.tagColor;
    const outline = txtTag.node.getComponent(LabelOutline);
    // The label's node may have no outline; then the rest is still drawn.
    if (outline) outline.color = row.outlineColor;
    ResMrg.loadSprite(this.part(Sprite), `Atlas/Tag/${row.background}`);
  }
}

/*
 * Draws a monster's tags and its description in bold. The data can arrive before or during the
 * display, so both onShow and onDataChanged end in draw.
 */
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { RichText } from '#engine/Widgets/RichText';
import type { MonsterData } from '../../Config/Item/MonsterData';
import { TagLabelCom } from '../Coms/Tag/TagLabelCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    MonsterDescribePanel: MonsterDescribePanel;
  }
}

/** One monster, by itself. */
export class MonsterDescribePanel extends UIPopupPanel<MonsterData> {
  static override readonly RES = new UIViewRes('MonsterDescribeView', 'Chapter', UILayer.TopLayer1);

  private readonly tags = this.addCom(TagLabelCom.create(this.node('root/tag')));

  static {
    ClassUtils.register('MonsterDescribePanel', this);
  }

  protected override onShow(): void {
    this.draw(this.getData());
  }

  protected override onDataChanged(row: MonsterData | null): void {
    // While the panel is closed nothing is drawn, since onShow fetches the current data anyway.
    if (this.isShow) this.draw(row);
  }

  /**
   * Without a row both the tags and the text are emptied, so nothing of the previous monster stays
   * behind.
   */
  private draw(row: MonsterData | null): void {
    this.tags.setTags(row?.tag ?? []);
    this.part(RichText, 'root/txtDesc').text = row ? `<b>${row.desc}</b>` : '';
  }
}

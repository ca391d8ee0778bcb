import { LangCfg } from '#core/Config/LangCfg';
import { ResMrg } from '#core/Manager/ResMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { UIGlancePanel } from '#core/UI/UIGlancePanel';
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import type { Vec2 } from '#engine/Math/Vec2';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { Sprite } from '#engine/Widgets/Sprite';
import type { ItemData } from '../../Config/Item/ItemData';
import { ItemCfg } from '../../Config/ItemCfg';
import { outlined } from '../../Utils/outlined';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    ItemPanel: ItemPanel;
  }
}

/** What an item is, and where to get it. */
export class ItemPanel extends UIGlancePanel<ItemData | number> {
  static override readonly RES = new UIViewRes('ItemView', 'Item', UILayer.ItemInfoLayer);

  static {
    ClassUtils.register('ItemPanel', this);
  }

  static show(item: ItemData | number): void {
    UIMrg.show(ItemPanel, item);
  }

  protected override onShow(): void {
    const data = this.getData();
    const item = typeof data === 'number' ? ItemCfg.ins.getData(data) : data;
    this.active = item !== null;
    if (item) this.draw(item);
    else this.closeAfter(0.01);
  }

  /** Over a list of rewards the touch ends here, so that the list stays. */
  protected override letsThrough(point: Vec2): boolean {
    const isOverList = UIMrg.isShowPanel('GainPanel') || UIMrg.isShowPanel('PreviewAwardPanel');
    return !isOverList && super.letsThrough(point);
  }

  private draw(item: ItemData): void {
    const { quality, icon } = item;
    const texts = LangCfg.ins;
    this.part(Label, 'root/head/txtName').text = texts.getConfContent(item.langNameId, item.name);
    const desc = texts.getConfContent(item.langDescId, item.desc);
    const source = texts.getConfContent(item.langSourceId ?? 0, item.source);
    this.part(RichText, 'root/txtDesc').text = [desc, source]
      .filter(Boolean)
      .map(text => outlined(text, 3, '#000000'))
      .join('<br/>');
    ResMrg.loadSprite(this.part(Sprite, 'root/head/imgQuality'), `Atlas/Item/quality${quality}`);
    ResMrg.loadSprite(this.part(Sprite, 'root/head/imgQuality/imgIcon'), `Atlas/Item/${icon}`);
  }
}

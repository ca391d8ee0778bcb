import { LangCfg } from '#core/Config/LangCfg';
import { ResMrg } from '#core/Manager/ResMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { Sprite } from '#engine/Widgets/Sprite';
import type { ItemData } from '../../Config/Item/ItemData';
import { ItemCfg } from '../../Config/ItemCfg';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { GangMrg } from '../../Manager/GangMrg';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GangItemAcquirePanel: GangItemAcquirePanel;
  }
}

/** Tells of something that the player lacks for the guild's hunt, and leads to where it is sold. Shown with the item or its id. */
export class GangItemAcquirePanel extends UIPopupPanel<number | ItemData> {
  static override readonly RES = new UIViewRes('GangItemAcquireView', 'Gang', UILayer.TopLayer1);

  static {
    ClassUtils.register('GangItemAcquirePanel', this);
  }

  protected override onInit(): void {
    this.onClick('root/btnAcquire', this.onTouchAcquireHandler);
    this.follow(GangMrg.ins, MrgEvent.GangLeave, this.closeSelf);
  }

  protected override onLang(): void {
    this.refresh();
  }

  protected override onShow(): void {
    this.view.active = this.item !== null;
    if (this.item) this.refresh();
    else this.closeAfter(0.01);
  }

  private get item(): ItemData | null {
    const data = this.getData();
    return typeof data === 'number' ? ItemCfg.ins.getData(data) : data;
  }

  private refresh(): void {
    const { item } = this;
    if (!item) return;
    this.part(Label, 'root/top/layout/txtName').text = LangCfg.ins.getConfContent(item.langNameId, item.name);
    this.write('root/top/layout/txtDesc', LangCfg.ins.getConfContent(item.langDescId, item.desc));
    this.write('root/txtSource', LangCfg.ins.getConfContent(item.langSourceId ?? 0, item.source));
    ResMrg.loadSprite(this.part(Sprite, 'root/top/imgQuality'), `Atlas/Item/quality${item.quality}`);
    ResMrg.loadSprite(this.part(Sprite, 'root/top/imgQuality/imgIcon'), `Atlas/Item/${item.icon}`);
  }

  private write(path: string, words: string): void {
    this.part(RichText, path).text = `<b><outline width=3 color=#000000>${words}</outline></b>`;
  }

  private onTouchAcquireHandler(): void {
    this.closeSelf();
    UIMrg.show('GangShopPanel');
  }
}

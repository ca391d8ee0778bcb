import { LangCfg } from '#core/Config/LangCfg';
import { ResMrg } from '#core/Manager/ResMrg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import type { ItemData } from '../../../../Config/Item/ItemData';
import { ItemCfg } from '../../../../Config/ItemCfg';

/** Something that a contribution brings. A tap tells about it. */
export class GangContributeItemCom extends UIComponent {
  private item: ItemData | null = null;

  protected override onLang(): void {
    this.showName();
  }

  setData(id: number, count: number): void {
    this.item = ItemCfg.ins.getData(id);
    this.showName();
    if (this.item) ResMrg.loadSprite(this.part(Sprite, 'imgIcon'), `Atlas/Gang/${this.item.icon}`);
    this.part(Label, 'txtAmount').text = String(count);
    this.node('txtAmount').active = count > 1;
  }

  protected override onTouchEvenHandler({ type }: SceneTouch): void {
    if (type !== TouchType.End || !this.item) return;
    UIMrg.show('ItemPanel', this.item);
    SoundMrg.click();
  }

  private showName(): void {
    const { item } = this;
    this.part(Label, 'txtName').text = item ? LangCfg.ins.getConfContent(item.langNameId, item.name) : '';
  }
}

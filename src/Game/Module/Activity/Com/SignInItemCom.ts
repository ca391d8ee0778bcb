import { LangCfg } from '#core/Config/LangCfg';
import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { ItemCfg } from '../../../Config/ItemCfg';

/** A reward of a day. */
export class SignInItemCom extends UIComponent {
  setData([id, count]: readonly [number, number]): void {
    const item = ItemCfg.ins.getData(id);
    if (!item) return;
    this.part(Label, 'txtName').text = LangCfg.ins.getConfContent(item.langNameId, item.name);
    this.part(Label, 'count/txtCount').text = `x${count}`;
    ResMrg.loadSprite(this.part(Sprite, 'imgQuality'), `Atlas/Item/quality${item.quality}`);
    ResMrg.loadSprite(this.part(Sprite, 'imgIcon'), `Atlas/Item/${item.icon}`);
  }
}

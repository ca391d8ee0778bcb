import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { LabelOutline } from '#engine/Widgets/LabelOutline';
import { Sprite } from '#engine/Widgets/Sprite';
import { QualityCfg } from '../../../Config/QualityCfg';

/** The chance of equipment of one quality. */
export class JointDropItemCom extends UIComponent {
  /** The quality, a free column, and the chance in words. */
  setData([id, , chance]: readonly string[]): void {
    const quality = QualityCfg.ins.getData(Number.parseInt(id, 10));
    this.part(Label, 'txtRand').text = chance;
    this.node('name').active = quality !== null;
    if (!quality) return;
    const { equipQuality, otherColor } = quality;
    ResMrg.loadSprite(this.part(Sprite, 'name'), `Atlas/General/quality${quality.id}`);
    this.part(Label, 'name/txtName').text = say('{quality} 装备', { quality: equipQuality });
    this.part(LabelOutline, 'name/txtName').color = otherColor[0];
  }
}

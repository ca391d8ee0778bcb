/*
 * Collects name, notice, flag and a toggle for a new guild, checks them and hands them to GangMrg.
 * The flag comes back from GangIconPanel through a callback, while the texts are read from their
 * fields only at the tap. Sending does not close the panel: the events GangCreate or GangJoin do,
 * so after a failure the input is still there.
 */
import { ResMrg } from '#core/Manager/ResMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { StrUtils } from '#core/Utils/StrUtils';
import { say } from '#core/Utils/say';
import { Color } from '#engine/Math/Color';
import { EditBox } from '#engine/Widgets/EditBox';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { Toggle } from '#engine/Widgets/Toggle';
import { ConstantCfg } from '../../../Config/ConstantCfg';
import { GangIconCfg } from '../../../Config/GangIconCfg';
import { Constant } from '../../../Config/Ids/Constant';
import { ItemCfg } from '../../../Config/ItemCfg';
import { BagMrg } from '../../../Manager/BagMrg';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { GangMrg } from '../../../Manager/GangMrg';
import { GUILD_NAME_WIDTH, GUILD_NOTICE_WIDTH } from '../../../Protocol/Gang';
import { SHORT } from '../../Coms/Currency/amountColors';
import { cutNotice } from '../cutNotice';
import { GangIconChoice } from '../Vo/ChangeGangIconVo';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GangCreatePanel: GangCreatePanel;
  }
}

/** Where a guild is founded. It stays until the server has made the guild. */
export class GangCreatePanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('GangCreateView', 'Gang', UILayer.TopLayer);

  /**
   * A pair of item id and count, used for the icon, the label and both checks of the bag.
   */
  private readonly price = ConstantCfg.ins.getValues(Constant.GuildFounding)!;
  private readonly txtName = this.part(EditBox, 'root/txtName');
  private readonly txtNotice = this.part(EditBox, 'root/txtNotice');
  private readonly txtCost = this.part(Label, 'root/btnCreate/Background/txtCost');
  private icon = 0;

  static {
    ClassUtils.register('GangCreatePanel', this);
  }

  protected override onInit(): void {
    const [item, count] = this.price;
    ResMrg.loadSprite(this.part(Sprite, 'root/btnCreate/Background/imgCost'), ItemCfg.ins.getIconById(item));
    this.txtCost.text = `x${count}`;
    this.closeBy('root/btnClose');
    this.onClick('root/btnIcon', this.onTouchIconHandler);
    this.onClick('root/btnCreate', this.onTouchCreateHandler);
    // Hands every edit of the notice to cutNotice; the width is still checked again before
    // sending.
    this.txtNotice.node.on(EditBox.TextChanged, cutNotice, this);
    this.follow(GangMrg.ins, MrgEvent.GangCreate, this.closeSelf);
    this.follow(GangMrg.ins, MrgEvent.GangJoin, this.closeSelf);
  }

  /**
   * Puts back the flag and the greeting each time, but leaves the name field alone. The colour
   * only hints at a price the bag cannot pay; the button stays usable and the tap checks again.
   */
  protected override onShow(): void {
    this.setIcon(GangMrg.ins.icon);
    this.txtNotice.text = say('欢迎加入，你就是众仙的未来');
    this.txtCost.node.color = BagMrg.ins.checkUseItems([this.price], false) ? Color.WHITE : SHORT;
  }

  /**
   * Also the callback of GangIconPanel, so it has to set the field as well as the picture: the
   * field is what gets sent.
   */
  private setIcon(icon: number): void {
    this.icon = icon;
    ResMrg.loadSprite(this.part(Sprite, 'root/imgIcon'), GangIconCfg.ins.getIconById(icon));
  }

  private onTouchIconHandler(): void {
    const { icon } = this;
    // The method is passed unbound, so target must go with it for the callback to find this panel.
    UIMrg.show('GangIconPanel', {
      type: GangIconChoice.Founding,
      callback: this.setIcon,
      target: this,
      icon,
    });
  }

  /**
   * The price is checked first, then the texts, so a player who cannot pay gets no message about
   * the name.
   */
  private onTouchCreateHandler(): void {
    if (!BagMrg.ins.checkUseItems([this.price])) return;
    const name = this.txtName.text;
    const notice = this.txtNotice.text;
    const refusal = refusalOf(name, notice);
    if (refusal) GeneralTips.show(refusal);
    else GangMrg.ins.create(name, this.icon, this.part(Toggle, 'root/toggle').checked, notice);
  }
}

/**
 * Gives the first rule that is broken, or null when the texts may be sent. A text exactly as wide
 * as its limit passes, and so does an empty notice.
 */
function refusalOf(name: string, notice: string): string | null {
  if (!name) return say('请输入公会名');
  if (StrUtils.getLength(name, false) > GUILD_NAME_WIDTH) return say('公会名字长度不能超过6字');
  if (StrUtils.getLength(notice, false) > GUILD_NOTICE_WIDTH) return say('公会公告长度不能超过20字');
  return null;
}

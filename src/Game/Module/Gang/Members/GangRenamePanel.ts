/*
 * Takes a new name for the guild and sends it if both the name and the bag allow it. The price
 * comes from the config and is drawn once in `onInit`, while the old name and the colour of the
 * price are renewed on each show. At the tap the name is checked before the bag, so a bad name is
 * told first. Only a request that is sent closes the panel.
 */
import { MaskWordCfg } from '#core/Config/MaskWordCfg';
import { ResMrg } from '#core/Manager/ResMrg';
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
import { ConstantCfg } from '../../../Config/ConstantCfg';
import { Constant } from '../../../Config/Ids/Constant';
import { ItemCfg } from '../../../Config/ItemCfg';
import { BagMrg } from '../../../Manager/BagMrg';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { GangMrg } from '../../../Manager/GangMrg';
import { GUILD_NAME_WIDTH } from '../../../Protocol/Gang';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GangRenamePanel: GangRenamePanel;
  }
}

/**
 * Colours of the price, for a bag that covers it and for one that doesn't.
 */
const ENOUGH = Color.fromHex('#99582d');
const SHORT = Color.fromHex('#bd2119');

/** Another name for the guild, for its chairman and at a price. */
export class GangRenamePanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('GangRenameView', 'Gang', UILayer.TopLayer1);

  private readonly txtInput = this.part(EditBox, 'root/txtInput');
  /**
   * A pair of item id and count, read once when the panel is made.
   */
  private readonly price = ConstantCfg.ins.getValues(Constant.GuildRenaming)!;

  static {
    ClassUtils.register('GangRenamePanel', this);
  }

  protected override onInit(): void {
    const [item, count] = this.price;
    ResMrg.loadSprite(this.part(Sprite, 'root/cost/imgCost'), ItemCfg.ins.getIconById(item));
    this.part(Label, 'root/cost/txtCost').text = `x${count}`;
    this.closeBy('root/btnClose');
    this.onClick('root/btnEdit', this.onTouchEditHandler);
    this.follow(GangMrg.ins, MrgEvent.GangLeave, this.closeSelf);
  }

  protected override onShow(): void {
    this.txtInput.text = '';
    this.part(Label, 'root/txtOld').text = say('原名：{name}', { name: GangMrg.ins.info?.name ?? '' });
    // Decides only the colour. The bag may change while the panel is open, so the tap checks it
    // again.
    const canPay = BagMrg.ins.checkUseItems([this.price], false);
    this.node('root/cost/txtCost').color = canPay ? ENOUGH : SHORT;
  }

  private onTouchEditHandler(): void {
    const { text } = this.txtInput;
    const refusal = refusalOf(text);
    // After a refusal, or without enough items, the panel stays open and keeps the typed name.
    if (refusal) GeneralTips.show(refusal);
    else if (BagMrg.ins.checkUseItems([this.price])) {
      GangMrg.ins.rename(text);
      this.closeSelf();
    }
  }
}

/**
 * Gives the first reason against the name, or null if there is none. A name of exactly
 * GUILD_NAME_WIDTH passes; an empty one stops at the first test.
 */
function refusalOf(name: string): string | null {
  if (!name) return say('请输入新公会名称');
  if (StrUtils.getLength(name, false) > GUILD_NAME_WIDTH) return say('公会名称长度不能超过6字');
  if (MaskWordCfg.ins.isExistMaskWord(name)) return say('公会名称包含敏感词，请重新输入。');
  return null;
}

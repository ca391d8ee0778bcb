/*
 * Lets the player type a new name and pay for it. Each change of the text decides whether the
 * button can be used, and a touch then checks the cost and the masked words before the name goes
 * to PlayerMrg. The popup closes after that; a refused name leaves it open with the text still in
 * place.
 */
import { MaskWordCfg } from '#core/Config/MaskWordCfg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ComUtils } from '#core/Utils/ComUtils';
import { say } from '#core/Utils/say';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Button } from '#engine/Widgets/Button';
import { EditBox } from '#engine/Widgets/EditBox';
import { ConstantCfg } from '../../Config/ConstantCfg';
import { Constant } from '../../Config/Ids/Constant';
import type { ItemAmount } from '../../Info/ItemAmount';
import { BagMrg } from '../../Manager/BagMrg';
import { PlayerMrg } from '../../Manager/PlayerMrg';
import { NAME_LENGTH } from '../../Protocol/Role';
import { ExpendsCom } from '../Coms/Currency/ExpendsCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    RenamePanel: RenamePanel;
  }
}

/** A new name for diamonds. */
export class RenamePanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('RenameView', 'Setting', UILayer.TopLayer);

  private readonly txtEditBox = this.part(EditBox, 'root/txtEditBox');
  private readonly btnSelect = this.part(Button, 'root/btnSelect');
  private readonly expend = this.addCom(ExpendsCom.create(this.node('root/expend')));

  static {
    ClassUtils.register('RenamePanel', this);
  }

  protected override onInit(): void {
    this.txtEditBox.node.on(EditBox.TextChanged, this.checkName, this);
    this.btnSelect.node.on(TouchType.End, this.onTouchSelectHandler, this);
    this.closeBy('root/btnClose');
  }

  protected override onShow(): void {
    this.txtEditBox.text = '';
    // Sets the button for the emptied box, so that the state left by the last name does not
    // linger.
    this.checkName();
    this.expend.setData(this.price);
  }

  private get price(): ItemAmount {
    // The display and the check on touch both read this getter, so they work from the same config
    // value.
    return [[BagMrg.DIAMOND, ConstantCfg.ins.getValue(Constant.Renaming)]];
  }

  private checkName(): void {
    const { text } = this.txtEditBox;
    // Length counts UTF-16 units, so many emoji count as two. The player's present name is refused
    // too, as it would cost diamonds for no change.
    const isNew = text.length >= NAME_LENGTH.least && text !== PlayerMrg.ins.name;
    this.btnSelect.interactable = isNew;
    ComUtils.setGray(this.btnSelect.node, !isNew);
  }

  private onTouchSelectHandler(): void {
    const { text } = this.txtEditBox;
    // The touch comes from the node, so a greyed button is turned away here. The cost is checked
    // before the words are.
    if (!this.btnSelect.interactable || !BagMrg.ins.checkUseItems(this.price)) return;
    if (MaskWordCfg.ins.isExistMaskWord(text)) {
      GeneralTips.show(say('输入的内容包含敏感词，请重新输入。'));
      return;
    }
    // Reached only with a name that passed the checks above.
    PlayerMrg.ins.setName(text);
    this.onTouchCloseHandler();
  }
}

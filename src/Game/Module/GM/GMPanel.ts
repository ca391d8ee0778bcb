import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { DataMrg } from '#core/Manager/DataMrg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { AlertPanel } from '#core/Module/Alert/AlertPanel';
import { AlertType, AlertVO } from '#core/Module/Alert/AlertVO';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { GameSDK } from '#core/Sdks/GameSDK';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { TouchType } from '#engine/Touch/SceneTouch';
import { EditBox } from '#engine/Widgets/EditBox';
import { ChapterCfg } from '../../Config/ChapterCfg';
import { ChapterType } from '../../Config/Ids/ChapterType';
import { JUMP_CHAPTER } from '../../Info/jumpChapter';
import { BagMrg } from '../../Manager/BagMrg';
import { PlayerMrg } from '../../Manager/PlayerMrg';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GMPanel: GMPanel;
  }
}

const GIFT = 5000;

/** Shortcuts for testers. */
export class GMPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('GMView', 'GM', UILayer.TopLayer);

  private readonly txtEditBox = this.part(EditBox, 'root/layout/layout2/txtEditBox');

  static {
    ClassUtils.register('GMPanel', this);
  }

  protected override onInit(): void {
    this.txtEditBox.placeholder = say('输入章节(1-{last})', { last: this.getMaxChapterId() });
    this.closeBy('root/btnClose');
    this.onClick('root/layout/btnReset', this.onTouchResetHandler);
    this.node('root/layout/btnAddVit').on(TouchType.End, SoundMrg.click, SoundMrg);
    this.onClick('root/layout/btnAddMoney', this.onTouchMoneyHandler);
    this.onClick('root/layout/btnAddDiamond', this.onTouchDiamondHandler);
    this.onClick('root/layout/btnNoAd', this.onTouchNoAdHandler);
    this.onClick('root/layout/layout2/btnJump', this.onTouchJumpHandler);
  }

  /** The last chapter of the main story. */
  getMaxChapterId(): number {
    const ids = ChapterCfg.ins.list.filter(({ type }) => type === ChapterType.Main).map(({ id }) => id);
    return Math.max(0, ...ids);
  }

  private onTouchResetHandler(): void {
    const question = Object.assign(new AlertVO(), {
      type: AlertType.ConfirmAndCancel,
      title: say('重置账号'),
      content: say('重置会把账号所有数据情况，是否重置。'),
      confirmLabel: say('重置'),
      cancelLabel: say('取消'),
      confirm: resetAccount,
    });
    UIMrg.show(AlertPanel, question);
  }

  private onTouchMoneyHandler(): void {
    BagMrg.ins.addGold(GIFT);
  }

  private onTouchDiamondHandler(): void {
    BagMrg.ins.addDiamond(GIFT);
  }

  private onTouchNoAdHandler(): void {
    if (GameSDK.sdk) GameSDK.sdk.isAdFree = true;
  }

  private onTouchJumpHandler(): void {
    const id = Number.parseInt(this.txtEditBox.text, 10);
    const last = this.getMaxChapterId();
    this.txtEditBox.text = '';
    if (!(id >= 1 && id <= last)) {
      GeneralTips.show(say('请输入 1-{last}', { last }));
      return;
    }
    if (id > PlayerMrg.ins.chapter.id) PlayerMrg.ins.openChapter(id);
    GlobalEventMrg.emit(JUMP_CHAPTER, id);
  }
}

function resetAccount(): void {
  DataMrg.clear();
  UIMrg.closeAll();
  GameSDK.restart();
}

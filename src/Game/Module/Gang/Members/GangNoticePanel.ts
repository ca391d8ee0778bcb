/*
 * Lets the player edit the guild's notice. `onShow` puts the present notice into the field, and
 * every change of the text is cut to the permitted width. A tap on the edit button checks the text
 * once more, and either tells why it is refused or sends it through GangMrg and closes.
 */
import { MaskWordCfg } from '#core/Config/MaskWordCfg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { StrUtils } from '#core/Utils/StrUtils';
import { say } from '#core/Utils/say';
import { EditBox } from '#engine/Widgets/EditBox';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { GangMrg } from '../../../Manager/GangMrg';
import { GUILD_NOTICE_WIDTH } from '../../../Protocol/Gang';
import { cutNotice } from '../cutNotice';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GangNoticePanel: GangNoticePanel;
  }
}

/** What all members read about their guild, for those who may write it. */
export class GangNoticePanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('GangNoticeView', 'Gang', UILayer.TopLayer1);

  private readonly txtInput = this.part(EditBox, 'root/txtInput');

  static {
    ClassUtils.register('GangNoticePanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    this.onClick('root/btnEdit', this.onTouchEditHandler);
    this.txtInput.node.on(EditBox.TextChanged, cutNotice, this);
    this.follow(GangMrg.ins, MrgEvent.GangLeave, this.closeSelf);
  }

  protected override onShow(): void {
    this.txtInput.text = GangMrg.ins.info?.notice ?? '';
    // The notice set from code is cut as typed text is, so the field starts within the limit.
    cutNotice(this.txtInput);
  }

  private onTouchEditHandler(): void {
    const { text } = this.txtInput;
    const refusal = refusalOf(text);
    if (refusal) {
      GeneralTips.show(refusal);
      // The panel stays open with the text as it is, so the player can correct it.
      return;
    }
    GangMrg.ins.editNotice(text);
    this.closeSelf();
  }
}

/**
 * Gives the first reason against the notice, or null if it may be sent. Emptiness is tested first,
 * then the width, where exactly GUILD_NOTICE_WIDTH still passes, then masked words.
 */
function refusalOf(notice: string): string | null {
  if (!notice) return say('请输入新公会公告');
  if (StrUtils.getLength(notice, false) > GUILD_NOTICE_WIDTH) return say('公会公告长度不能超过20字');
  if (MaskWordCfg.ins.isExistMaskWord(notice)) return say('公会公告包含敏感词，请重新输入。');
  return null;
}

/*
 * Offers the actions that concern the whole guild: finding another, changing the flag, impeaching
 * the chairman and leaving. `onShow` picks the buttons by the player's rights and unrolls them
 * beside the node passed as data. Each handler closes the menu first and then opens a panel or a
 * question, and the request goes to GangMrg only from there, except when a lone member leaves.
 */
import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import type { Node } from '#engine/Scene/Node';
import { escapeMarkup } from '#engine/Text/markup';
import { ConstantCfg } from '../../../Config/ConstantCfg';
import { Constant } from '../../../Config/Ids/Constant';
import { BagMrg } from '../../../Manager/BagMrg';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { GangMrg } from '../../../Manager/GangMrg';
import { CHAIRMAN_ABSENCE } from '../../../Protocol/Gang';
import { ask } from '../ask';
import { GangIconChoice } from '../Vo/ChangeGangIconVo';
import { AbsGangMenuPanel } from './Com/AbsGangMenuPanel';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GangManageMenuPanel: GangManageMenuPanel;
  }
}

/** What a member can do with the guild as a whole. It is shown beside the node that it is given. */
export class GangManageMenuPanel extends AbsGangMenuPanel<Node> {
  static override readonly RES = new UIViewRes('GangManageMenuView', 'Gang', UILayer.TopLayer1);

  static {
    ClassUtils.register('GangManageMenuPanel', this);
  }

  protected override onInit(): void {
    this.onClick('root/buttons/btnFind', this.onTouchFindHandler);
    this.onClick('root/buttons/btnIcon', this.onTouchIconHandler);
    this.onClick('root/buttons/btnImpeach', this.onTouchImpeachHandler);
    this.onClick('root/buttons/btnLeave', this.onTouchLeaveHandler);
    this.follow(GangMrg.ins, MrgEvent.GangLeave, this.closeSelf);
  }

  protected override onShow(): void {
    const { canEditNotice, isChairman } = GangMrg.ins;
    // Refused entries become false and are filtered out below. A plain member without the right to
    // edit the notice gets btnFind, btnImpeach and btnLeave.
    const choices = ['btnFind', canEditNotice && 'btnIcon', !isChairman && 'btnImpeach', 'btnLeave'];
    const anchor = this.getData()!;
    // The anchor lies in another branch of the scene, so its place goes through world coordinates
    // into those of this view. With an anchor 100 wide and 60 high and a root 200 wide, the menu's
    // point is x - 150 and y + 30.
    const { x, y } = this.view.toLocal(anchor.toWorld());
    this.unroll(
      choices.filter(name => name !== false),
      { x: x - (anchor.width + this.root.width) / 2, y: y + anchor.height / 2 },
    );
  }

  private onTouchFindHandler(): void {
    this.closeSelf();
    UIMrg.show('GangFindPanel');
  }

  private onTouchIconHandler(): void {
    this.closeSelf();
    UIMrg.show('GangIconPanel', {
      type: GangIconChoice.Own,
      callback: this.setIcon,
      target: this,
    });
  }

  private setIcon(icon: number): void {
    GangMrg.ins.setIcon(icon);
  }

  private onTouchImpeachHandler(): void {
    this.closeSelf();
    const { impTime = 0, ldOff = 0 } = GangMrg.ins.info ?? {};
    // The order matters. A running impeachment is told first. An `ldOff` of 0, which is also the
    // default without info, has to be refused by itself: subtracted from the server time it would
    // look like a very long absence. An absence of exactly CHAIRMAN_ABSENCE is enough.
    if (impTime > 0) ask(say('会长已被弹劾！'));
    else if (ldOff === 0 || TimeMrg.serverTime - ldOff < CHAIRMAN_ABSENCE)
      ask(say('会长离线>2天才能申请弹劾哦！'));
    else this.offerImpeachment();
  }

  private offerImpeachment(): void {
    const price = ConstantCfg.ins.getValues(Constant.GuildImpeaching)!;
    const words = say(
      "是否消耗<color=#c35c00>{n}</c><img src='diamond' />发起<color=#c35c00>会长弹劾</c>申请？",
      { n: price[1] },
    );
    ask(words, () => {
      // The bag is checked at the confirmation and not when the question opens, because its
      // content may change in between.
      if (BagMrg.ins.checkUseItems([price])) GangMrg.ins.impeach();
    });
  }

  private onTouchLeaveHandler(): void {
    this.closeSelf();
    // The test for a single member comes before the one for the chairman, so a chairman who is
    // alone can leave at once. While `members` is missing, its length is undefined and a question
    // or refusal follows.
    const { info, members, isChairman } = GangMrg.ins;
    const look = { title: '', confirmLabel: say('退出') };
    // Asks first, unless the player is known to be alone in the guild.
    if (members?.length === 1) GangMrg.ins.leave();
    else if (isChairman) ask(say('公会会长退出公会前必须先转让会长！'), null, look);
    else {
      // The alert shows rich text, so markup in a guild's name must be escaped.
      const name = escapeMarkup(info?.name ?? '');
      const words = [say('是否确定退出 {name} 公会？', { name }), say('退出后1小时内不能加入或创建公会。')];
      ask(words.join('\n'), () => GangMrg.ins.leave(), look);
    }
  }
}

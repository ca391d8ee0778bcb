/*
 * Offers what the player may do with the member whose row was tapped. `onShow` takes the member
 * out of the row, and `choices` decides by both offices which buttons unroll at the touched place.
 * Each handler notes whom it concerns, closes the menu and asks; GangMrg gets the request only
 * after the confirmation.
 */
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { escapeMarkup } from '#engine/Text/markup';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { GangMrg } from '../../../Manager/GangMrg';
import { GangJob, type GangMember } from '../../../Protocol/Gang';
import { ask } from '../ask';
import type { GangMemberMenuVo } from '../Vo/GangMemberMenuVo';
import { AbsGangMenuPanel } from './Com/AbsGangMenuPanel';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GangMemberMenuPanel: GangMemberMenuPanel;
  }
}

/** What an officer can do with a member. */
export class GangMemberMenuPanel extends AbsGangMenuPanel<GangMemberMenuVo> {
  static override readonly RES = new UIViewRes('GangMemberMenuView', 'Gang', UILayer.TopLayer1);

  /**
   * Set anew on each show, before `choices` and `name` read it.
   */
  private member!: GangMember;

  static {
    ClassUtils.register('GangMemberMenuPanel', this);
  }

  protected override onInit(): void {
    this.onClick('root/buttons/btnTransfer', this.onTouchTransferHandler);
    this.onClick('root/buttons/btnAppoint', this.onTouchAppointHandler);
    this.onClick('root/buttons/btnDismiss', this.onTouchDismissHandler);
    this.onClick('root/buttons/btnExpel', this.onTouchExpelHandler);
    this.follow(GangMrg.ins, MrgEvent.GangLeave, this.closeSelf);
  }

  protected override onShow(): void {
    const { com, location } = this.getData()!;
    // The row may show another member before the question is answered.
    this.member = com.data;
    this.unroll(this.choices, this.view.toLocal(location));
  }

  private get choices(): readonly string[] {
    // Anyone but the chairman can only expel. For the chairman the middle button depends on the
    // member: a vice chairman gets btnTransfer, btnDismiss and btnExpel, while others get
    // btnAppoint in place of btnDismiss.
    if (!GangMrg.ins.isChairman) return ['btnExpel'];
    const isVice = this.member.job === GangJob.ViceChairman;
    return ['btnTransfer', isVice ? 'btnDismiss' : 'btnAppoint', 'btnExpel'];
  }

  private get name(): string {
    // Names are placed between colour tags in the questions, so their own markup must not take
    // effect.
    return escapeMarkup(this.member.name);
  }

  private onTouchTransferHandler(): void {
    // The id is read now and not in the callback: `this.member` changes if the menu is shown for
    // someone else.
    const { rid } = this.member;
    this.closeSelf();
    ask(say('是否转让会长？'), () => GangMrg.ins.transferChairman(rid));
  }

  private onTouchAppointHandler(): void {
    const { name, member } = this;
    this.closeSelf();
    ask(say('是否任命<color=#cc4e39>{name}</c>为<color=#cc4e39>副会长</c>？', { name }), () =>
      GangMrg.ins.appointViceChairman(member.rid),
    );
  }

  private onTouchDismissHandler(): void {
    // Both are fixed before the question opens, so the name in the text and the id in the request
    // belong to the same member.
    const { name, member } = this;
    this.closeSelf();
    ask(say('是否任命<color=#cc4e39>{name}</c>为<color=#cc4e39>普遍成员</c>？', { name }), () =>
      GangMrg.ins.appointMember(member.rid),
    );
  }

  private onTouchExpelHandler(): void {
    const { name, member } = this;
    this.closeSelf();
    ask(say('是否请退<color=#cc4e39>{name}</c>出公会？', { name }), () => GangMrg.ins.kick(member.rid));
  }
}

/*
 * Fills one row of a guild list and, where the view has an apply button, keeps that button in step
 * with the player's applications. GangMrg holds the time until which each application rests; the
 * row compares it with the server's clock on every change and once more when the rest ends.
 */
import { ResMrg } from '#core/Manager/ResMrg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { GangIconCfg } from '../../../../Config/GangIconCfg';
import { MrgEvent } from '../../../../Manager/Event/MrgEvent';
import { GangMrg } from '../../../../Manager/GangMrg';
import type { GangInfo } from '../../../../Protocol/Gang';
import { ClaimCom, ClaimState } from '../../../Coms/Button/ClaimCom';
import { membersOf } from './membersOf';

/** Another guild in a list. Where one can join it, a button applies, and then rests for a while. */
export class GangListItemCom extends UIComponent {
  /**
   * A view without this node leaves the field empty, and the contribution text and all button
   * states are then skipped.
   */
  private readonly btnApply = this.getNode('btnApply') && this.makeButton();
  private _data!: GangInfo;

  get data(): GangInfo {
    return this._data;
  }

  setData(guild: GangInfo): void {
    this._data = guild;
    const { icon, lv, name, ldName, wcb } = guild;
    ResMrg.loadSprite(this.part(Sprite, 'imgIcon'), GangIconCfg.ins.getIconById(icon));
    this.part(Label, 'level/txtLevel').text = `Lv.${lv}`;
    this.part(Label, 'txtName').text = name;
    this.part(Label, 'txtChairman').text = say('会长：{name}', { name: ldName });
    this.part(Label, 'txtMember').text = membersOf(guild);
    if (this.btnApply) this.part(Label, 'txtContribution').text = say('贡献：{n}', { n: wcb });
    this.checkState();
  }

  private makeButton(): ClaimCom {
    // Keeps the touch from also reaching the row, where a tap opens the guild's details.
    this.node('btnApply').on(TouchType.End, (touch: SceneTouch) => touch.stopPropagation(), this);
    this.follow(GangMrg.ins, MrgEvent.GangMyApplyChange, this.checkState);
    return this.addCom(ClaimCom.create(this.node('btnApply'), () => this.apply()));
  }

  /**
   * An entry 90000 ahead of server time gives Done and another check after 90000 / 1000 = 90. No
   * entry counts as 0, which is long past, so the button is Open.
   */
  private checkState(): void {
    if (!this.btnApply) return;
    const left = (GangMrg.ins.myApplys.get(this._data.gid) ?? 0) - TimeMrg.serverTime;
    // Rows are refilled and events repeat, so the pending check is dropped first; otherwise old
    // ones would pile up.
    this.removeDelayCall(this.checkState);
    this.btnApply.setState(left > 0 ? ClaimState.Done : ClaimState.Open);
    if (left > 0) this.delayCall(left / 1000, this.checkState);
  }

  private apply(): void {
    if (GangMrg.ins.canCreateOrApply) GangMrg.ins.apply([this._data.gid]);
    else GeneralTips.show(say('退出公会不足1小时，不能申请加入公会'));
  }
}

/*
 * Shows one recharge gift and switches between two buttons: one leads to the store, the other
 * takes the reward. A subclass supplies the title, the reward and the act of receiving, while this
 * class keeps the data and the stage. Data has to come first through setData, because setStage
 * redraws at once and reads the amount from it. Both end in the same refresh, which derives the
 * whole display from these two fields.
 */
import { UIMrg } from '#core/Manager/UIMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { ProgressBar } from '#engine/Widgets/ProgressBar';
import type { ItemAmount } from '../../../../Info/ItemAmount';
import { ClaimCom, ClaimState } from '../../../Coms/Button/ClaimCom';
import { ItemCom } from '../../../Coms/Item/ItemCom';
import { StorePanel } from '../../../Store/StorePanel';

/** How the player stands to a gift for recharging. */
export interface RechargeStage {
  /** What he has recharged of what is asked for. */
  progress: number;
  isTaken: boolean;
  /** Its day is still to come. */
  isLater?: boolean;
}

/** A gift for recharging so much. Until then its button leads to where that is done. */
export abstract class AbsRechargeItemCom<Data extends { id: number; amount: number }> extends UIComponent {
  private readonly items = this.rows('items/ItemCom', ItemCom);
  private readonly btnRecharge = this.addCom(
    ClaimCom.create(this.node('btnRecharge'), () => this.goToStore()),
  );
  private readonly btnReceive = this.addCom(ClaimCom.create(this.node('btnReceive'), () => this.receive()));
  data!: Data;
  private stage: RechargeStage = { progress: 0, isTaken: false };

  protected abstract get title(): string;
  protected abstract get reward(): ItemAmount;
  protected abstract receive(): void;

  /**
   * The language can change before the row has data, and refresh would then fail on the missing
   * amount.
   */
  protected override onLang(): void {
    if (this.data) this.refresh();
  }

  setData(data: Data): void {
    // Filling the row again with the same object keeps the stage it already has.
    if (data === this.data) return;
    this.data = data;
    // The stage belonged to the previous gift. Without this reset the row would show that gift's
    // progress until the next setStage.
    this.stage = { progress: 0, isTaken: false };
    this.items.fill(this.reward);
    this.refresh();
  }

  /** Enough was recharged for it. */
  get isReached(): boolean {
    // A gift whose day is still to come does not count as reached, whatever the progress. Reaching
    // the exact amount is enough.
    return !this.stage.isLater && this.stage.progress >= this.data.amount;
  }

  setStage(stage: RechargeStage): void {
    this.stage = stage;
    this.refresh();
  }

  private refresh(): void {
    const { amount } = this.data;
    const { progress, isTaken, isLater } = this.stage;
    this.part(Label, 'txtTitle').text = this.title;
    this.part(Label, 'progressBar/txtProgress').text = `${progress}/${amount}`;
    this.part(ProgressBar, 'progressBar').progress = progress / amount;
    // Exactly one button shows. With 60 of 100 the label reads "60/100", the bar stands at 0.6 and
    // the recharge button is visible; at 100 the other replaces it and stays after the gift is
    // taken, then marked as done.
    this.btnRecharge.active = !this.isReached;
    this.btnReceive.active = this.isReached;
    if (isLater) this.btnRecharge.setState(ClaimState.Locked, say('未开启'));
    else this.btnRecharge.setState(ClaimState.Open, say('前往充值'));
    if (isTaken) this.btnReceive.setState(ClaimState.Done, say('已领取'));
    else this.btnReceive.setState(ClaimState.Open, say('领取'));
  }

  private goToStore(): void {
    StorePanel.scrollToBottom();
    UIMrg.close('WelfarePanel');
  }
}

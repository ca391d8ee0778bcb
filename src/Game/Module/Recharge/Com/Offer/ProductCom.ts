import { say } from '#core/Utils/say';
import type { Node } from '#engine/Scene/Node';
import { PayCfg } from '../../../../Config/PayCfg';
import { PayMrg } from '../../../../Manager/PayMrg';
import { PlayerMrg } from '../../../../Manager/PlayerMrg';
import { ClaimCom, ClaimState } from '../../../Coms/Button/ClaimCom';

/** Sells a product that one has or has not: its price, or that it was bought. */
export class ProductCom extends ClaimCom {
  constructor(
    view: Node,
    private readonly payId: number,
  ) {
    super(view, () => PayMrg.ins.confirmPay(payId));
  }

  setBought(isBought: boolean): void {
    // Known only now: screens are built before the login tells the channel.
    const product = PayCfg.ins.getDataByPayId(this.payId, PlayerMrg.ins.channel);
    if (isBought) this.setState(ClaimState.Done, say('已充值'));
    else this.setState(ClaimState.Open, `￥${product?.amount ?? ''}`);
  }
}

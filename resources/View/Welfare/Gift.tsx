/*
 * Builds the row that the pages for daily and total recharges share as the content of their lists,
 * so a change here affects both.
 */
import { Button, OFFER, OfferRow, Progress, Text, type ViewNode } from '#view';

/**
 * In a row of height 150 the button reaches from 16 to 96 above the lower edge, and the progress
 * bar from 107 to 137.
 */
const BUTTON = { width: 190, height: 80, right: 18, bottom: 16 } as const;

/** A gift for recharging a certain amount, for `AbsRechargeItemCom`. */
export function Gift(): ViewNode {
  // Both buttons take the same place, so the code that fills the row has to show one at a time.
  return (
    <OfferRow width={OFFER.width} height={150}>
      <Progress name="progressBar" width={BUTTON.width} height={30} right={BUTTON.right} top={13}>
        <Text name="txtProgress" size="note" outline width={BUTTON.width - 20} height={28} />
      </Progress>
      <Button name="btnRecharge" label="前往充值" {...BUTTON} />
      <Button name="btnReceive" kind="green" label="领取" {...BUTTON} />
    </OfferRow>
  );
}

/*
 * Builds the page of gifts for the total recharge: a header, one line of explanation, and a list
 * with the same gift row as the page for daily recharges.
 */
import { colors, OFFER, OfferHead, OfferList, OfferPage, Text, type ViewNode } from '#view';
import { Gift } from './Gift.tsx';
import { Note } from './Note.tsx';

/**
 * The line starts 6 below the header and the list 6 below the line: OFFER.head + 6 + 34 + 6 is the
 * OFFER.head + HINT + 12 of the list.
 */
const HINT = 34;

/** The gifts for the total recharge. */
export function Haoli(): ViewNode {
  return (
    <OfferPage name="haoli">
      <OfferHead event="totalRecharge">
        <Note>充值越多，奖励越丰富</Note>
      </OfferHead>
      <Text
        size="note"
        outline
        color={colors.cream}
        width={OFFER.width}
        height={HINT}
        pin={{ top: OFFER.head + 6, centerX: 0 }}
      >
        所有充值档位均计入额度
      </Text>
      <OfferList top={OFFER.head + HINT + 12} bottom={8} gap={10}>
        <Gift />
      </OfferList>
    </OfferPage>
  );
}

import type { ViewNode } from '../node.ts';
import { CurrencyCounter } from './Currency.tsx';
import { List } from './List.tsx';
import { Popup, type PopupProps } from './Popup.tsx';
import { ShopGood } from './ShopGood.tsx';

/** A shop with its own currency, for `AbsFuncShopPanel`. */
export function ShopPopup(props: Omit<PopupProps, 'width' | 'height'>): ViewNode {
  return (
    <Popup
      tall
      tone="red"
      width={680}
      height={1000}
      close
      beside={<CurrencyCounter name="currency" width={200} y={546} />}
      {...props}
    >
      <List
        name="scrollView"
        width={608}
        height={876}
        y={-28}
        columns={3}
        gap={[14, 10]}
        padding={[8, 10, 8, 10]}
      >
        <ShopGood />
      </List>
    </Popup>
  );
}

import type { Samples } from '../samples';

const PASS = ['pass 12', 'paid 4001'];

export default {
  FirstRechargePanel: { role: 'new' },
  'FirstRechargePanel:paid': { orders: ['paid 3001'] },
  DiscountPanel: { data: () => 1 },
  'DiscountPanel:cards': { orders: ['paid 2001', 'paid 2002'], data: () => 1 },
  'DiscountPanel:pass': { orders: PASS, data: () => 2 },
  'DiscountPanel:week': { data: () => 3 },
  'DiscountPanel:fund': { data: () => 4 },
  BuyLevelPanel: { orders: PASS, taps: ['root/bottom/layout/btnMax'] },
} satisfies Samples;

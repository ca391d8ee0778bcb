import { TimeMrg } from '#core/Manager/TimeMrg';
import { Command } from '#core/Net/Command';
import { SignInMrg } from '#game/Manager/SignInMrg';
import { StorePanel } from '#game/Module/Store/StorePanel';
import { push } from '../push';
import type { Samples } from '../samples';

/** The sign-in after a day's reward was taken. */
function takeDay(day: number): null {
  SignInMrg.ins.init({ time: TimeMrg.serverTime, day, status: 1 });
  return null;
}

/** The store late in the day: some goods are cheaper, others are gone. */
function sellOut(): void {
  const goods = (ids: readonly number[], c: number) => ids.map(id => ({ id, c, time: 0 }));
  const t1 = [...goods([1001, 1062, 1063], 0), ...goods([1051, 1203, 1224], 1)];
  const shop = { rc: 3, t1, t2: [], t3: goods([3001, 3002, 3003], 1) };
  push(Command.ShopInfoResp, { shop });
  StorePanel.scrollToDay();
}

export default {
  StorePanel: {},
  'StorePanel:new': { role: 'new', event: () => StorePanel.scrollToChapter() },
  'StorePanel:chapter': { event: () => StorePanel.scrollToChapter() },
  'StorePanel:day': { event: () => StorePanel.scrollToDay() },
  'StorePanel:evening': { event: sellOut },
  'StorePanel:gold': { data: () => 2 },
  'StorePanel:diamonds': { event: () => StorePanel.scrollToBottom() },
  'StorePanel:packs': { taps: ['tabs/tab1'] },
  RecruitShopPanel: {},
  'RecruitShopPanel:heroes': { orders: ['cards 3'] },
  SignInPanel: { role: 'new' },
  'SignInPanel:again': { data: () => takeDay(3) },
  'SignInPanel:last': { data: () => takeDay(7) },
} satisfies Samples;

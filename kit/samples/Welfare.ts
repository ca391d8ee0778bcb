import { Command } from '#core/Net/Command';
import { WelfareMrg } from '#game/Manager/WelfareMrg';
import { push } from '../push';
import type { Samples } from '../samples';

const TAB = 'mask/bottom/layout';

/** The packs late in the day, when most of them are gone. */
function sellOut(): void {
  const dl = [
    { id: 101, c: 1 },
    { id: 102, c: 1 },
    { id: 103, c: 2 },
    { id: 105, c: 2 },
  ];
  push(Command.GreatGiftInfoResp, { greatGift: { ...WelfareMrg.ins.greatGift!, dl } });
}

export default {
  WelfarePanel: {},
  'WelfarePanel:evening': { event: sellOut },
  'WelfarePanel:week': { taps: ['root/libao/layout/btnWeek'] },
  'WelfarePanel:offers': { taps: [`${TAB}/btnTehui`] },
  'WelfarePanel:daily': { taps: [`${TAB}/btnChongzhi`] },
  'WelfarePanel:paid': {
    orders: ['paid 7001', 'paid 7002', 'paid 7003'],
    taps: [`${TAB}/btnChongzhi`, 'root/chongzhi/layout/btnLarge'],
  },
  'WelfarePanel:total': { taps: [`${TAB}/btnHaoli`] },
} satisfies Samples;

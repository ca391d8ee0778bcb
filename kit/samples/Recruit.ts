import { UIMrg } from '#core/Manager/UIMrg';
import { LotteryCfg } from '#game/Config/LotteryCfg';
import { PayLimitPackCfg } from '#game/Config/PayLimitPackCfg';
import { StoreMrg } from '#game/Manager/StoreMrg';
import type { PayLimitPackItemCom } from '#game/Module/Activity/Com/PayLimitPackItemCom';
import type { StoreRecruitVo } from '#game/Module/Store/Vo/StoreRecruitVo';
import type { Samples } from '../samples';

/** Tickets of both kinds. */
const TICKETS = ['additem 36 60', 'additem 37 4'];

const drawOf = (type: number, time: StoreRecruitVo['time'], run = true): StoreRecruitVo => ({
  data: LotteryCfg.ins.getDataByTypeAndLevel(type, 1)!,
  adData: LotteryCfg.ins.getAdsDataByType(type)!,
  run,
  time,
});

function chooseHeroes(): void {
  for (const slot of UIMrg.getPanel('PayLimitPackPanel')!['slots'].items) {
    [slot.data] = PayLimitPackCfg.ins.getDataByQuality(slot.quality);
  }
}

export default {
  StoreRecruitPanel: { orders: TICKETS, data: () => drawOf(1, 10) },
  'StoreRecruitPanel:one': { orders: TICKETS, data: () => drawOf(2, 1) },
  'StoreRecruitPanel:free': { role: 'new', data: () => drawOf(1, 0) },
  BoxProbabilityPanel: { data: () => StoreMrg.ins.lottery[0] },
  'BoxProbabilityPanel:advanced': {
    data: () => StoreMrg.ins.lottery[1],
    taps: ['root/layout/btnRight'],
  },
  LotteryTipPanel: { role: 'new', data: () => ({ lotteryData: drawOf(1, 10).data, times: 10 }) },
  'LotteryTipPanel:advanced': { role: 'new', data: () => ({ lotteryData: drawOf(2, 10).data, times: 10 }) },
  OnlinePanel: {},
  PayLimitPackPanel: {},
  'PayLimitPackPanel:chosen': { event: chooseHeroes },
  PayLimitPackSelPanel: { data: () => ({ quality: 3, data: null }) as PayLimitPackItemCom },
  SideBarAwardPanel: {},
  VideoAdPanel: { data: () => ({ succeed() {}, fail() {} }) },
} satisfies Samples;

import { OfferScreen } from '#view';
import { Chongzhi } from './Chongzhi.tsx';
import { Haoli } from './Haoli.tsx';
import { Libao } from './Libao.tsx';
import { Tehui } from './Tehui.tsx';

/** Welfare: gift packs, daily offers, and gifts for daily and total recharges. */
export default (
  <OfferScreen
    name="WelfareView"
    tabs={[
      { name: 'btnLibao', label: '超值礼包' },
      { name: 'btnTehui', label: '每日特惠' },
      { name: 'btnChongzhi', label: '每日充值' },
      { name: 'btnHaoli', label: '累充豪礼' },
    ]}
  >
    <Libao />
    <Tehui />
    <Chongzhi />
    <Haoli />
  </OfferScreen>
);

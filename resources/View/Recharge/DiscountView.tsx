import { OfferScreen } from '#view';
import { Jijing } from './Jijing.tsx';
import { Qiandao } from './Qiandao.tsx';
import { Yueka } from './Yueka.tsx';
import { Zhanling } from './Zhanling.tsx';

/** Privileges: cards, battle pass, weekly sign-in and diamond fund. */
export default (
  <OfferScreen
    name="DiscountView"
    tabs={[
      { name: 'btnYueka', label: '超级月卡' },
      { name: 'btnZhanling', label: '战令' },
      { name: 'btnQiandao', label: '每周签到' },
      { name: 'btnJijing', label: '钻石基金' },
    ]}
  >
    <Yueka />
    <Zhanling />
    <Qiandao />
    <Jijing />
  </OfferScreen>
);

import { Box, EVERY_EDGE, PAGE, PageFoot, Picture, Screen, Tabs, WINDOW } from '#view';
import { Jijing } from './Jijing.tsx';
import { ROOM } from './Page.tsx';
import { Qiandao } from './Qiandao.tsx';
import { Yueka } from './Yueka.tsx';
import { Zhanling } from './Zhanling.tsx';

const TAB = { reddot: true, lock: true } as const;

/** Privileges: cards, battle pass, weekly sign-in and diamond fund. */
export default (
  <Screen name="DiscountView" parts={[{ type: 'ClipPlayer', clips: 'Clip/Motion', defaultClip: 'page' }]}>
    {/* Its moon is behind the pages' heads. */}
    <Picture frame="Texture/Background/night" top={-48} pin={{ top: -48 }} />
    <Box name="root" {...ROOM} pin={{ left: 0, right: 0, top: 0, bottom: PAGE.foot, inset: true }}>
      <Yueka />
      <Zhanling />
      <Qiandao />
      <Jijing />
    </Box>
    <Box name="mask" {...WINDOW} pin={EVERY_EDGE}>
      <PageFoot narrow>
        <Tabs
          name="layout"
          width={598}
          height={78}
          right={12}
          tabs={[
            { name: 'btnYueka', label: '超级月卡', ...TAB },
            { name: 'btnZhanling', label: '战令', ...TAB },
            { name: 'btnQiandao', label: '每周签到', ...TAB },
            { name: 'btnJijing', label: '钻石基金', ...TAB },
          ]}
        />
      </PageFoot>
    </Box>
  </Screen>
);

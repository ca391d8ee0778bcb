import { Box, type BoxProps, CurrencyBar, List, PAGE, Screen, Tabs, WINDOW } from '#view';
import { ChapterGift } from './ChapterGift.tsx';
import { Diamond, Good } from './Goods.tsx';
import { Recruit } from './Recruit.tsx';
import { SalePacks } from './SalePack.tsx';
import { Shelves } from './Shelves.tsx';

/** The minimum height covered by the main tab bar. */
const TABS = 112;
/** The lower ends of the awning's stripes. The pages begin slightly higher, behind them. */
const AWNING = 186;
const TOP = AWNING - 45;
const HEIGHT = WINDOW.height - TOP - TABS;

/** A page of the store. Its sections scroll behind the awning. */
function Shop({ name, gap, children }: BoxProps & { name: string; gap: number }) {
  const place = { width: WINDOW.width, height: HEIGHT, y: WINDOW.height / 2 - TOP - HEIGHT / 2 };
  return (
    <Box name={name} {...place} pin={{ top: TOP, bottom: TABS, centerX: 0, inset: true }}>
      <List
        name="scrollView"
        width={WINDOW.width}
        height={HEIGHT}
        pin={{ left: 0, right: 0, top: 0, bottom: 0 }}
        gap={gap}
        padding={[0, 60, 0, 60]}
      >
        {children}
      </List>
    </Box>
  );
}

/** The store. The code sets all pictures of goods, so that the first screens do not have to wait for them. */
export default (
  <Screen name="StoreView" background="store">
    <Shop name="general" gap={24}>
      <Recruit />
      <ChapterGift />
      <Shelves name="type1" foot>
        <Good />
      </Shelves>
      <Shelves name="type3">
        <Good />
      </Shelves>
      <Shelves name="type4" title="钻石">
        <Diamond />
      </Shelves>
    </Shop>
    <Shop name="salepack" gap={20}>
      <SalePacks />
    </Shop>
    <Box
      width={WINDOW.width}
      height={244}
      pin={{ top: AWNING - 240, centerX: 0, inset: true }}
      parts={[{ type: 'Sprite', frame: 'Atlas/Main/awning', mode: 'tiled', tilingX: 4 }]}
    />
    <CurrencyBar />
    <Tabs
      width={440}
      height={62}
      tabs={['基础', { label: '特卖', lock: true }]}
      pin={{ top: PAGE.head + 8, centerX: 0, inset: true }}
    />
  </Screen>
);

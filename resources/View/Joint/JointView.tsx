/*
 * Puts a bar for collecting tokens above a list of chapter cards, which fills the rest of the page
 * down to PAGE.foot. In btnToken, txtTime and txtCount share one position, so only one of them can
 * be readable at a time. On a card the lock strip lies across btnMatching and comes after it in
 * the tree. The names btnDetails and txtCount each occur more than once on the page, and a card
 * has btnDetails in both "title" and "bottom", so look them up through their parent.
 */
import {
  Box,
  Button,
  colors,
  Heading,
  ItemCell,
  List,
  PAGE,
  Page,
  Picture,
  PictureButton,
  RedDot,
  Rich,
  Row,
  Text,
  WantedHeroes,
  WINDOW,
} from '#view';

/**
 * The bar's place under the page's title. Its top and height also determine LIST_TOP, so a higher
 * bar shortens the list instead of covering it.
 */
const SUPPLY = { top: PAGE.titledHead + 2, width: 684, height: 96 } as const;
/**
 * Leaves 4 below the bar, so the list begins at PAGE.titledHead + 2 + 96 + 4, which is
 * PAGE.titledHead + 102. The list's height and its top pin both use this value and must stay
 * equal.
 */
const LIST_TOP = SUPPLY.top + SUPPLY.height + 4;
/**
 * The height is the sum of fixed parts: the last one, "bottom", starts at 368 and is 122 high, so
 * it ends at 490 and leaves 22, the same as above the picture. The content's width of 632 leaves
 * 26 at either side.
 */
const CARD = { width: 684, height: 512 } as const;
/** The width of a card's content. */
const INNER = 632;
/**
 * The height of a chapter's picture. It starts at 22 and ends at 232, and the feature bar follows
 * at 238. That bar's top and those of the parts below it are plain numbers, so a higher picture
 * means moving them and raising CARD.height as well. The bar is 66 high, which holds two lines of
 * 27 but not three.
 */
const PICTURE = 210;

/** The co-op chapters, below today's tokens. */
export default (
  <Page name="JointView" background="coop" title="协作副本">
    <Picture
      name="shangdiantu"
      frame="Atlas/General/counter"
      mode="sliced"
      {...SUPPLY}
      pin={{ top: SUPPLY.top, centerX: 0, inset: true }}
    >
      <Picture frame="Atlas/Item/coopToken" width={84} height={84} left={22} />
      <Text size="label" outline align="left" left={122} top={14} width={300} height={36}>
        每日合作令牌
      </Text>
      <Text size="note" color={colors.lavender} align="left" left={122} top={52} width={300} height={28}>
        队长用它开启协作挑战
      </Text>
      <Box name="btnToken" width={224} height={84} right={14} parts={[{ type: 'Button' }]}>
        <Picture name="Background" frame="Atlas/General/btn_blue1" mode="sliced" width={224} height={84}>
          <Text size={30} outline="#173f86" y={18}>
            领取
          </Text>
          <RedDot name="redot" />
        </Picture>
        <Text name="txtTime" size="text" outline y={-16} />
        <Rich name="txtCount" size={22} y={-16} />
      </Box>
    </Picture>
    <List
      name="scrollView"
      free
      width={CARD.width}
      height={WINDOW.height - LIST_TOP - PAGE.foot}
      pin={{ top: LIST_TOP, bottom: PAGE.foot, centerX: 0, inset: true }}
    >
      <Picture name="ItemCom" frame="Atlas/General/window" mode="sliced" {...CARD}>
        <Box name="title" width={INNER} height={PICTURE} top={22}>
          <Picture name="imgTitle" width={INNER} height={PICTURE} />
          <Picture frame="Model/Effect/shadow" width={170} height={34} x={-196} y={-74} />
          <Box name="actor" x={-196} y={-104} />
          <Picture
            name="name"
            frame="Atlas/General/title"
            mode="sliced"
            width={330}
            height={72}
            left={-18}
            top={-12}
          >
            <Text name="txtName" size={30} outline="#7a1626" outlineWidth={4} y={6} width={220} height={44} />
          </Picture>
          <PictureButton
            name="btnDetails"
            frame="Atlas/General/btn_rule"
            width={52}
            height={52}
            right={12}
            top={12}
          />
          <Row name="expend" height={44} gap={6} align="center" x={178} y={-2}>
            <Text size="text" outline>
              拥有:
            </Text>
            <Picture frame="Atlas/Item/coopToken" width={42} height={42} />
            <Text name="txtCount" size="label" outline />
          </Row>
          <Button name="btnMatching" label="匹配玩家" width={246} height={82} x={178} y={-58} />
          <Picture
            name="lock"
            frame="Atlas/General/dark"
            mode="sliced"
            width={384}
            height={56}
            right={14}
            bottom={18}
          >
            <Picture frame="Atlas/General/lock" width={40} height={48} left={8} y={6} />
            <Text name="txtLock" size={22} outline x={20} width={320} height={36} />
          </Picture>
        </Box>
        <Picture
          name="feature"
          frame="Atlas/General/bar_back"
          mode="sliced"
          width={INNER}
          height={66}
          top={238}
        >
          <Rich name="txtFeature" size={22} lineHeight={27} maxWidth={INNER - 36} color={colors.cream} />
        </Picture>
        <WantedHeroes width={INNER} top={310} />
        <Box name="bottom" width={INNER} height={122} top={368}>
          <Heading words="概率掉落" top={0} />
          <PictureButton
            name="btnDetails"
            frame="Atlas/Feature/info"
            width={46}
            height={46}
            right={6}
            top={-2}
          />
          <Row name="award" height={70} gap={8} align="center" y={-22}>
            <ItemCell name="Item" size={68} />
          </Row>
        </Box>
      </Picture>
    </List>
  </Page>
);

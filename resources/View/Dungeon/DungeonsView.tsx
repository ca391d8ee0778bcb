import { colors, ItemCell, List, PAGE, Page, Picture, Row, Text, WINDOW } from '#view';

const CELL = 72;
const LIST = { width: 684, height: WINDOW.height - PAGE.titledHead - PAGE.foot } as const;

/** The list of dungeons, each shown as a door. */
export default (
  <Page name="DungeonsView" background="dungeons" title="副本">
    <List
      name="scrollView"
      {...LIST}
      pin={{ top: PAGE.titledHead, bottom: PAGE.foot, centerX: 0, inset: true }}
      gap={16}
      padding={[0, 14, 0, 20]}
    >
      <Picture name="Item" frame="Atlas/General/window" mode="sliced" width={680} height={224} press>
        <Picture name="imgIcon" width={156} height={156} left={34} />
        <Text
          name="txtName"
          size="heading"
          color={colors.brown}
          align="left"
          left={204}
          top={36}
          width={270}
          height={46}
        />
        <Row name="ndLayout" height={CELL} gap={6} anchorX={0} left={204} top={99} align="center">
          <ItemCell name="Item" size={CELL} />
        </Row>
        <Picture
          name="ndSweep"
          frame="Atlas/General/counter"
          mode="sliced"
          width={184}
          height={42}
          right={38}
          top={38}
        >
          <Text name="txtSweepTime" size={22} outline width={166} height={34} />
        </Picture>
        <Picture frame="Atlas/General/arrow_right" width={54} height={54} right={44} top={108} />
        <Picture
          name="ndLock"
          frame="Atlas/General/btn_feature"
          mode="sliced"
          width={190}
          height={94}
          right={35}
          top={92}
        >
          <Picture frame="Atlas/General/lock" width={38} height={46} y={18} />
          <Text name="txtLock" size={22} outline y={-22} width={172} height={32} />
        </Picture>
        <Text name="txtQidai" size="heading" color={colors.sand}>
          敬请期待
        </Text>
      </Picture>
    </List>
  </Page>
);

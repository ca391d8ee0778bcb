/*
 * Lays out the purchase of battle pass levels: the level before and after, three columns of
 * rewards, and a stepper above the price button. `Column` builds the three reward tracks alike,
 * differing only in node name, heading and heading frame. The same child names recur in each
 * column, so a lookup has to start from its `LevelItem` node.
 */
import {
  Box,
  Button,
  colors,
  ItemCell,
  List,
  Picture,
  PictureButton,
  Popup,
  PriceButton,
  Row,
  Text,
  type ViewNode,
} from '#view';

/**
 * Three columns and two gaps take 3 * 184 + 2 * 14 = 580 of the popup's 680. The row starts at 146
 * and ends at 546, while the bottom box starts at 860 - 40 - 250 = 570, so only 24 is left for
 * more height.
 */
const COLUMN = { width: 184, height: 400 } as const;

/** The choice of how many levels of the battle pass to buy, with their rewards. */
export default (
  <Popup name="BuyLevelView" title="购买等级" icon="battlePass" width={680} height={860} close>
    <Row name="level" height={60} gap={12} align="center" top={76}>
      <Text size="label" color={colors.brown}>
        等级
      </Text>
      <Text name="txtLevel1" size="heading" color={colors.sky} />
      <Picture frame="Atlas/General/arrow_right" width={36} height={36} />
      <Text name="txtLevel2" size="title" color={colors.good} />
      <Text size="text" color={colors.brown}>
        ，立即获得以下奖励
      </Text>
    </Row>
    <Row name="levels" height={COLUMN.height} gap={14} align="center" top={146}>
      <Column name="LevelItem0" words="免费" frame="bar_back" />
      <Column name="LevelItem1" words="进阶" frame="btn_purple1" />
      <Column name="LevelItem2" words="豪华" frame="btn_yellow1" />
    </Row>
    <Box name="bottom" width={600} height={250} bottom={40}>
      <Row name="layout" height={76} gap={16} align="center" top={14}>
        <PictureButton name="btnSubtract" frame="Atlas/General/minus" width={68} height={68} />
        <Picture name="count" frame="Atlas/General/input" mode="sliced" width={160} height={64}>
          <Text name="txtCount" size="heading" color={colors.brown} width={140} height={48} />
        </Picture>
        <PictureButton name="btnAdd" frame="Atlas/General/plus" width={68} height={68} />
        <Button name="btnMax" kind="blue" label="MAX" width={110} height={68} />
      </Row>
      <PriceButton name="btnBuy" priceName="txtValue" width={300} height={100} bottom={20} />
    </Box>
  </Popup>
);

/**
 * The heading takes the top 52, and `ndBlack` the other 348 of the 400, so a darkened column keeps
 * its heading readable. Both `ndBlack` and `ndLock` come after the list in sibling order and start
 * inactive. `frame` is given without its `Atlas/General/` prefix.
 */
function Column({ name, words, frame }: { name: string; words: string; frame: string }): ViewNode {
  return (
    <Picture name={name} frame="Atlas/General/inset" mode="sliced" {...COLUMN}>
      <Picture
        name="type"
        frame={`Atlas/General/${frame}`}
        mode="sliced"
        width={COLUMN.width}
        height={52}
        top={0}
      >
        <Text name="txtType" size="text" outline y={2} width={160} height={36}>
          {words}
        </Text>
      </Picture>
      <List name="scrollView" width={COLUMN.width} height={336} bottom={6} gap={8} padding={[0, 6, 0, 6]}>
        <ItemCell name="ItemCom" size={100} />
      </List>
      <Picture
        name="ndBlack"
        frame="Atlas/General/dark"
        mode="sliced"
        width={COLUMN.width}
        height={348}
        bottom={0}
        active={false}
      />
      <Picture name="ndLock" frame="Atlas/General/lock" y={-20} active={false} />
    </Picture>
  );
}

/*
 * Turns a fixed table into one wide pack for each entry, with a title, a row of heroes, a
 * countdown and a button to buy. The packs have the same node names, so their position in the list
 * tells them apart. A new entry needs a picture named card_ plus its colour in Atlas/General.
 */
import { Box, Button, Countdown, Picture, Rebate, Rich, Row, TagIcons, Text } from '#view';

/** One pack for each people, in the order of the server's list. */
const PACKS = [
  ['人族礼包', 'blue'],
  ['机械族礼包', 'yellow'],
  ['亡灵族礼包', 'frame'],
  ['精灵族礼包', 'green'],
  ['兽人族礼包', 'red'],
] as const;

export function SalePacks() {
  // The map keeps the order of the table, so moving an entry moves its pack.
  return PACKS.map(([title, color]) => <SalePack title={title} color={color} />);
}

/** Heroes of one people, for `SalePackCom`. */
function SalePack({ title, color }: { title: string; color: string }) {
  // The row of cards grows to the right from 20. Three heroes end at 20 + 3 * 146 + 2 * 8 = 474,
  // just before the button at 692 - 20 - 190 = 482. A fourth would run under it.
  return (
    <Picture name="pack" frame={`Atlas/General/card_${color}`} mode="sliced" width={692} height={318}>
      <Picture frame="Atlas/General/title_gold" mode="sliced" width={340} left={20} top={-14}>
        <Text size="heading" outline="#8a4407" outlineWidth={4} y={6} width={220} height={50}>
          {title}
        </Text>
      </Picture>
      <Row name="cards" height={206} gap={8} align="center" anchorX={0} left={20} bottom={22}>
        <Hero />
      </Row>
      <Countdown right={20} top={24} width={190} />
      <Rebate right={52} top={78} />
      <Rich name="txtLeft" size={26} x={236} y={-34} />
      <Button name="btnBuy" label="" width={190} height={82} right={20} bottom={22} />
    </Picture>
  );
}

/** A hero whose shards are in a pack, for `SalePackItemCom`. */
function Hero() {
  // Two nodes are called imgIcon: the large one here and the small one in grid, so look the second
  // up through grid.
  return (
    <Picture name="CardItem" frame="Atlas/General/card_frame" mode="sliced" width={146} height={200} press>
      <Picture name="imgIcon" width={128} height={128} top={10} />
      <Picture frame="Atlas/General/fade" width={128} height={50} top={88} />
      <TagIcons size={28} left={12} top={10} />
      <Box name="grid" width={34} height={34} right={10} top={10}>
        <Picture name="imgIcon" width={34} height={34} />
      </Box>
      <Text name="txtName" size={22} lineHeight={24} outline top={96} width={134} height={50} />
      <Text name="txtAmount" size="label" outline bottom={14} />
    </Picture>
  );
}

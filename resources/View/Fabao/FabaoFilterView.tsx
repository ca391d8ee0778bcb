import { Column, colors, Picture, Screen, Text, Toggle } from '#view';

/** A list of the kinds of equipment, which opens upwards from its button. */
export default (
  <Screen name="FabaoFilterView">
    <Column
      name="root"
      width={330}
      padding={12}
      gap={2}
      align="center"
      anchorX={0}
      anchorY={0}
      parts={[{ type: 'Sprite', frame: 'Atlas/General/menu', mode: 'sliced' }]}
    >
      <Picture name="Item" frame="Atlas/General/row" mode="sliced" width={306} height={70} press>
        <Picture name="imgIcon" frame="Atlas/FaBao/icon_filter_all" width={56} height={56} left={10} />
        <Text name="txtName" size="text" color={colors.brown} align="left" left={78} width={164} height={40}>
          全部
        </Text>
        <Toggle name="toggle" right={12} parts={[]} />
      </Picture>
      <Picture name="Line" frame="Atlas/General/line" mode="sliced" width={290} />
    </Column>
  </Screen>
);

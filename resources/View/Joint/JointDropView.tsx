import { colors, List, Picture, Popup, Text } from '#view';

/** The chances of getting equipment, by quality. */
export default (
  <Popup name="JointDropView" title="掉落概率" icon="equipment" width={540} height={480} close>
    <List name="scroll" width={480} height={372} y={-14} gap={10} padding={[0, 8, 0, 8]}>
      <Picture name="Item" frame="Atlas/General/row" mode="sliced" width={468} height={78}>
        <Picture name="name" width={230} height={54} left={20} mode="sliced" frame="Atlas/General/quality1">
          <Text name="txtName" size="text" outline y={2} width={190} height={38} />
        </Picture>
        <Text
          name="txtRand"
          size="heading"
          color={colors.brown}
          align="right"
          right={30}
          width={160}
          height={46}
        />
      </Picture>
    </List>
  </Popup>
);

import { Box, Button, ComboBox, ItemCell, List, Picture, Popup, Row } from '#view';
import { LevelSign } from './Equipment.tsx';

const CELL = 112;

/** Breaks equipment up into materials. */
export default (
  <Popup
    tall
    name="FabaoBreakupView"
    tone="blue"
    title="装备分解"
    icon="equipment"
    width={680}
    height={1040}
    close
  >
    <Row name="layout" height={56} gap={16} align="center" top={76}>
      <ComboBox name="levelFilter" width={292} height={54} menuHeight={520} />
      <ComboBox name="qualityFilter" width={292} height={54} menuHeight={380} />
    </Row>
    <List name="bag" free width={5 * CELL + 40} height={590} top={146}>
      <ItemCell name="ItemCom" size={CELL}>
        <Picture
          name="ndSelectedbg"
          frame="Atlas/General/selected"
          mode="sliced"
          width={CELL}
          height={CELL}
          active={false}
        />
        <LevelSign size={CELL} />
        <Picture
          name="ndSelectedCheck"
          frame="Atlas/General/tick"
          width={46}
          height={46}
          right={2}
          bottom={2}
          active={false}
        />
      </ItemCell>
    </List>
    <Box name="gain" width={620} height={126} bottom={134}>
      <Picture frame="Atlas/General/inset" mode="sliced" width={620} height={126} />
      <Row name="layout" height={104} gap={14} align="center">
        <ItemCell name="ItemCom" size={100} />
      </Row>
    </Box>
    <Button name="btnBreakup" kind="purple" label="分解" width={250} height={84} bottom={34} />
  </Popup>
);

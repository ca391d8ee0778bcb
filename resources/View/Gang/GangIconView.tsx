/*
 * Shows a large preview of a flag above a grid of flags to choose from. Each cell can carry two
 * separate marks, one for the flag in use and one for the selected flag, and both start inactive.
 * The name imgIcon occurs in the preview and in the cell, so the parent decides which one is
 * meant.
 */
import { Button, List, Picture, Popup, Text } from '#view';

/**
 * Fits the cell of 120 by 138 with 14 to spare on every side. Four cells, three gaps of 8 and side
 * padding of 10 fill the list exactly: 480 + 24 + 20 = 524.
 */
const FLAG = { width: 92, height: 110 } as const;

/** The choice of the guild's flag. */
export default (
  <Popup name="GangIconView" title="旗帜更换" icon="guild" width={600} height={900} close>
    <Picture name="imgIcon" frame="Atlas/Gang/flag1" width={150} height={180} top={74} />
    <Picture frame="Atlas/General/inset" mode="sliced" width={540} height={456} top={272} />
    <List
      name="scrollView"
      width={524}
      height={444}
      top={278}
      columns={4}
      gap={[8, 8]}
      padding={[6, 10, 6, 10]}
    >
      <Picture name="Item" frame="Atlas/General/panel" mode="sliced" width={120} height={138} press>
        <Picture name="imgIcon" frame="Atlas/Gang/flag1" {...FLAG} />
        <Picture
          name="used"
          frame="Atlas/General/crest"
          mode="sliced"
          width={96}
          height={34}
          bottom={4}
          active={false}
        >
          <Text size="note" outline y={2} width={88} height={28}>
            使用中
          </Text>
        </Picture>
        <Picture
          name="selected"
          frame="Atlas/General/selected"
          mode="sliced"
          width={128}
          height={146}
          active={false}
        />
      </Picture>
    </List>
    <Button name="btnUse" label="使用" sold="使用中" width={240} height={88} bottom={52} />
  </Popup>
);

/*
 * Lays out the server picker: two tabs, two lists in the same place, and a legend for the state
 * icons. `cur` starts checked and `allScroll` starts inactive, so the first tab and the visible
 * list agree. The row `ServerItem` stands beside the lists, not inside either.
 */
import { Box, colors, List, Picture, Popup, Text, ToggleTab } from '#view';

/**
 * Order runs from left to right: (i - 1) * 160 puts the entries at -160, 0 and 160.
 */
const LEGEND = [
  ['state3', '流畅'],
  ['state2', '爆满'],
  ['state1', '维护'],
];

/**
 * Both lists share this box; the 560 by 560 inset behind reuses its `y`.
 */
const LIST = { width: 540, height: 544, y: -32, ground: '#e9cb98' };

/** All servers, and those on which the player has a role. */
export default (
  <Popup name="ServerListView" title="选择服务器" width={620} height={820} close>
    <Box name="toggles" width={540} height={66} top={82} parts={[{ type: 'ToggleGroup' }]}>
      <ToggleTab name="cur" label="我的服务器" width={262} left={0} checked />
      <ToggleTab name="all" label="最新服务器" width={262} right={0} />
    </Box>
    <Picture name="ServerItem" frame="Atlas/General/panel" mode="sliced" width={520} height={76}>
      <Picture name="imgState" frame="Atlas/Loading/state3" left={24} />
      <Text name="txtName" size="label" color={colors.brown} left={78} />
      <Picture name="xinfu" frame="Atlas/Loading/new" right={24}>
        <Text size="note" color={colors.white} width={54} height={30}>
          新
        </Text>
      </Picture>
    </Picture>
    <Picture frame="Atlas/General/inset" mode="sliced" width={560} height={560} y={LIST.y} />
    <List name="curScroll" {...LIST} gap={8} />
    <List name="allScroll" {...LIST} gap={8} active={false} />
    {LEGEND.map(([icon, word], i) => (
      <Box width={150} height={40} x={(i - 1) * 160} bottom={42}>
        <Picture frame={`Atlas/Loading/${icon}`} left={24} />
        <Text size="text" color={colors.cocoa} left={68}>
          {word}
        </Text>
      </Box>
    ))}
  </Popup>
);

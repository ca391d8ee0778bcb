/*
 * Combines a search field with a scrolling list of guild rows in a popup, and shows a prompt in
 * the list's place when there are no results.
 */
import { Box, Empty, List, Picture, Popup, SearchField } from '#view';
import { GuildRow } from './GuildRow.tsx';

/**
 * The inset takes 716 of the height from the bottom, which leaves 84 at the top for the search
 * field. The list is 16 narrower and 12 shorter than the inset.
 */
const AREA = { width: 600, height: 800 } as const;

/** The list of guilds for players who already have one. */
export default (
  <Popup tall name="GangFindView" title="查找公会" icon="guild" width={660} height={920} close>
    <Box name="list" {...AREA} top={74}>
      <SearchField
        name="search"
        placeholder="点击输入公会名或编号"
        maxLength={12}
        width={AREA.width}
        top={0}
      />
      <Picture frame="Atlas/General/inset" mode="sliced" width={AREA.width} height={716} bottom={0} />
      <List name="scrollView" width={AREA.width - 16} height={704} bottom={6} gap={8} ground="#e9cb98">
        <GuildRow width={576} />
      </List>
      <Empty words="输入公会名或编号，看看别人家" icon="guild" y={-30} />
    </Box>
  </Popup>
);

/*
 * Fills the page between its title and foot with a searchable list of guilds, and puts the buttons
 * for founding and quick joining in the foot. Each row extends the shared guild row with a
 * contribution text and a button to apply. The sizes derive from the window, so only the list
 * changes in height on a taller screen.
 */
import { Box, Button, colors, Empty, List, PAGE, Page, Picture, SearchField, Text, WINDOW } from '#view';
import { GuildRow } from './GuildRow.tsx';

/**
 * Base for the search field, which is 40 narrower, and the list, which is 32 narrower.
 */
const WIDTH = 680;
/**
 * Room reserved at the right of a row: the button is 156 - 14 = 142 wide and sits 14 from the
 * edge.
 */
const BUTTON = 156;
/**
 * Spread straight into the pin of the list's box, so the keys must remain top and bottom.
 */
const AREA = { top: PAGE.titledHead + 4, bottom: PAGE.foot + 8 } as const;
/**
 * Has to use the same margins as the pin. With a window of 1280 and margins of 104 and 128, it
 * would be 1048.
 */
const HEIGHT = WINDOW.height - AREA.top - AREA.bottom;
/**
 * Start of the list below the search field. Its height subtracts this and the lower margin of 14,
 * matching its pins.
 */
const HEAD = 96;

/** The list of guilds for players without one, who can also found a guild here. */
export default (
  <Page
    name="GangListView"
    title="公会列表"
    background="guild"
    foot={
      <>
        <Button name="btnCreate" kind="green" label="创建公会" width={240} height={84} x={-30} />
        <Button name="btnJoin" label="快速加入" width={240} height={84} right={18} />
      </>
    }
  >
    <Box name="list" width={WIDTH} height={HEIGHT} pin={{ ...AREA, centerX: 0, inset: true }}>
      <Picture
        frame="Atlas/General/menu"
        mode="sliced"
        width={WIDTH}
        height={HEIGHT}
        pin={{ left: 0, right: 0, top: 0, bottom: 0 }}
      />
      <SearchField
        name="search"
        placeholder="点击输入公会名或编号"
        maxLength={12}
        width={WIDTH - 40}
        pin={{ top: 18, centerX: 0 }}
      />
      <List
        name="scrollView"
        width={WIDTH - 32}
        height={HEIGHT - HEAD - 14}
        pin={{ top: HEAD, bottom: 14, centerX: 0 }}
        ground="#fff2d4"
        gap={8}
      >
        <GuildRow room={BUTTON}>
          <Text
            name="txtContribution"
            size="note"
            color={colors.sand}
            align="left"
            left={292}
            bottom={12}
            width={170}
            height={28}
          />
          <Button
            name="btnApply"
            kind="green"
            label="申请"
            sold="已申请"
            width={BUTTON - 14}
            height={74}
            right={14}
          />
        </GuildRow>
      </List>
      <Empty words="没有找到这样的公会" icon="guild" light />
    </Box>
  </Page>
);

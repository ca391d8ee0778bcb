/*
 * Stacks the hall from the bottom up: the block of nooks stands just above PAGE.foot, and the
 * members' places are pinned 14 above the height of that block, so a change to NOOK or GAP moves
 * them too. The menu picture at the top is the ground of GuildSign, which draws none itself, so
 * the two must keep the same size and pin. Because GuildSign gets children here, it moves the name
 * up and leaves space for the progress bar and the details button. The nook "bargain" has no
 * label, so Nook leaves out its txtName and the row with the timer takes that spot, while "boss"
 * keeps its label and adds a node for a figure. A nook's name also selects its picture in
 * Atlas/GuildHall, so renaming one changes the picture it asks for. The four nodes called "place"
 * differ only in their order, which follows PLACES.
 */
import { Box, colors, Grid, PAGE, Page, Picture, PictureButton, Progress, Row, Text, WINDOW } from '#view';
import { GuildSign } from './GuildSign.tsx';
import { Hearth } from './Hearth.tsx';
import { NOOK, Nook } from './Nook.tsx';

/**
 * The space between nooks, also used for the grid's padding. NOOKS counts on both uses, so a
 * different gap in the grid alone would no longer fit the block.
 */
const GAP = 8;
/**
 * The size of the whole block, shared by the scroll view, its "view" and the grid. With nooks of
 * 340 by 206, the width is 2 * 340 + 8 = 688, which leaves nothing for the sides. The height is 3
 * * 214 + 8 = 650: three rows and two gaps take 634, and the other 16 are two paddings of 8. A
 * seventh nook would need a fourth row, which this height does not include.
 */
const NOOKS = { width: 2 * NOOK.width + GAP, height: 3 * (NOOK.height + GAP) + GAP } as const;
/** The positions of the members, from the middle. The first is the player's. */
const PLACES = [-118, 118, -246, 246];
/** Figures face left, so those on the left of the fire are mirrored. */
const SIZE = 0.42;

/** The guild's main screen: a hall with its sign above the hearth, members, and a nook for each activity. */
export default (
  <Page name="GangView" background="guild" plain>
    <Hearth />
    <Box
      name="hearth"
      width={WINDOW.width}
      height={10}
      pin={{ bottom: PAGE.foot + NOOKS.height + 14, centerX: 0 }}
    >
      {PLACES.map((x, index) => (
        <Box name="place" x={x} y={index < 2 ? -4 : 8} scaleX={x < 0 ? -SIZE : SIZE} scaleY={SIZE}>
          <Picture frame="Model/Effect/shadow" width={260} height={56} y={6} opacity={110} />
        </Box>
      ))}
    </Box>
    <Picture
      frame="Atlas/General/menu"
      mode="sliced"
      width={500}
      height={132}
      pin={{ top: 14, left: 16, inset: true }}
    />
    <GuildSign width={500} height={132} flag={88} pin={{ top: 14, left: 16, inset: true }}>
      <Progress name="pbExp" kind="yellow" width={300} height={34} left={116} bottom={20}>
        <Text name="txrProgress" size="note" outline y={1} width={280} height={28} />
      </Progress>
      <PictureButton
        name="btnDetails"
        frame="Atlas/General/btn_rule"
        width={54}
        height={54}
        right={14}
        bottom={12}
      />
    </GuildSign>
    <Box
      name="btnRank"
      width={172}
      height={132}
      pin={{ top: 14, right: 16, inset: true }}
      parts={[{ type: 'Button' }]}
    >
      <Picture frame="Atlas/General/btn_feature" mode="sliced" width={172} height={132} />
      <Picture frame="Atlas/Feature/ranking" width={62} height={62} x={-40} y={26} />
      <Text size="text" outline x={36} y={26} width={80} height={34}>
        排行
      </Text>
      <Picture name="rank" frame="Atlas/General/counter" mode="sliced" width={150} height={40} bottom={18}>
        <Text name="txtRank" size={22} outline color={colors.gold} width={134} height={32} />
      </Picture>
    </Box>
    <Box
      name="scrollView"
      {...NOOKS}
      pin={{ bottom: PAGE.foot + 2, centerX: 0 }}
      parts={[{ type: 'ScrollView', vertical: true, horizontal: false }]}
    >
      <Box name="view" {...NOOKS}>
        <Grid name="content" {...NOOKS} anchorY={1} top={0} columns={2} gap={GAP} padding={[0, GAP, 0, GAP]}>
          <Nook name="member" label="成员大厅" />
          <Nook name="shop" label="公会商店" />
          <Nook name="task" label="公会任务" />
          <Nook name="boss" label="公会BOSS">
            <Box name="actor" y={-58} scale={0.42} />
          </Nook>
          <Nook name="contribute" label="每日捐献" />
          <Nook name="bargain">
            <Row name="title" height={44} gap={8} align="center" bottom={9}>
              <Text size="label" outline>
                砍价
              </Text>
              <Box name="timer" width={36} height={36}>
                <Picture frame="Atlas/GuildHall/dial" width={36} height={36} />
                <Picture
                  name="imgtime"
                  frame="Atlas/GuildHall/dial_on"
                  mode="filled"
                  fillType="radial"
                  fillStart={0.25}
                  fillRange={-0.6}
                  width={36}
                  height={36}
                />
              </Box>
              <Text name="txtTime" size="label" outline>
                00:00:00
              </Text>
            </Row>
          </Nook>
        </Grid>
      </Box>
    </Box>
  </Page>
);

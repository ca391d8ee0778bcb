/*
 * Shows the king and the player's name and ID at the top, a row of tabs below them, a panel with
 * five pages, and the buttons at the bottom. The pages have the panel's size and no position of
 * their own, so they lie on top of each other in it. The tabs are numbered from 0 and the pages
 * from 1, so `tab0` goes with `info1`. `Page` gives the common size, and `Treasure` adds rays,
 * arrows and a text to it for the two pages that share this form.
 */
import {
  Arrow,
  Box,
  type BoxProps,
  Button,
  CardCell,
  colors,
  Grid,
  Head,
  List,
  PetFace,
  Picture,
  Popup,
  Rays,
  Row,
  Tab,
  Text,
  type ViewNode,
} from '#view';
import { SlotCell } from '../Fabao/Equipment.tsx';

/**
 * The fixed heights inside depend on this one. The panel ends at 482 + 444 = 926, and the buttons,
 * measured from the lower edge, begin at 1070 - 32 - 78 = 960, so 34 remain between them.
 */
const WINDOW = { width: 660, height: 1070 } as const;
/**
 * The width of the tabs, the panel and its pages. Five tabs of 114 with four gaps of 6 take 594,
 * so a narrower value or a sixth tab would make the row too wide.
 */
const WIDTH = 596;
/**
 * The tabs end at 410 + 66 = 476, which leaves 6 above the panel. The height is also that of each
 * page, and the list of cards is 20 less.
 */
const INFOS = { top: 482, height: 444 } as const;

/**
 * Uses only the name and the children. Other box properties are accepted by the type but have no
 * effect, so a page cannot be moved or resized from outside.
 */
function Page({ name, children }: BoxProps): ViewNode {
  return (
    <Box name={name} width={WIDTH} height={INFOS.height}>
      {children}
    </Box>
  );
}

/** A treasure between two arrows, with its name below. */
function Treasure({ name, children }: BoxProps): ViewNode {
  // The children come after the rays and before the arrows, which keeps the picture between the
  // two. The widest picture, 400 in `info4`, takes 98 to 498 of the page's 596 and so leaves space
  // for the arrows at both edges.
  return (
    <Page name={name}>
      <Rays size={400} opacity={90} y={20} />
      {children}
      <Arrow name="btnLeft" left={6} />
      <Arrow name="btnRight" right={6} isRight />
      <Text name="txtLevel" size="label" outline bottom={16} width={420} height={44} />
    </Page>
  );
}

/** Another player: king, heroes and treasures, and buttons to add him as a friend, chat with him or block him. */
export default (
  <Popup name="PlayerInfoView" title="个人信息" icon="info" {...WINDOW} close>
    <Box name="king" width={250} height={290} left={36} top={102}>
      <Rays size={290} opacity={110} />
      <Picture frame="Model/Effect/shadow" width={170} height={38} y={-100} />
      <Box name="actors" y={-100}>
        <Box name="hero" scale={0.8} />
      </Box>
      <Picture frame="Atlas/General/crest" mode="sliced" width={190} height={42} bottom={-4} />
      <Text name="txtKing" size="text" outline bottom={0} width={170} height={34} />
    </Box>
    <Picture
      name="role"
      frame="Atlas/General/panel"
      mode="sliced"
      width={320}
      height={250}
      right={34}
      top={112}
    >
      <Head size={100} top={20} />
      <Text name="txtName" size="text" color={colors.brown} top={142} width={290} height={40} />
      <Row name="layout" height={48} gap={10} align="center" top={186}>
        <Text size="text" color={colors.sand}>
          ID
        </Text>
        <Text name="txtID" size="text" color={colors.sand} />
        <Button name="btnCopy" kind="blue" icon="Atlas/Feature/copy" width={62} height={48} />
      </Row>
    </Picture>
    <Box name="tabs" width={WIDTH} height={66} top={410}>
      <Row name="layout" height={66} gap={6} align="center">
        {['英雄', '魔灵', '圣器', '星图', '装备'].map((label, index) => (
          <Tab name={`tab${index}`} label={label} lock width={114} height={66} />
        ))}
      </Row>
    </Box>
    <Picture
      name="infos"
      frame="Atlas/General/slate"
      mode="sliced"
      width={WIDTH}
      height={INFOS.height}
      top={INFOS.top}
    >
      <Page name="info1">
        <List name="cards" width={WIDTH - 20} height={INFOS.height - 20} columns={4} gap={10} padding={6}>
          <CardCell />
        </List>
      </Page>
      <Page name="info2">
        <Row name="pets" height={280} gap={40} align="center">
          <PetFace name="PetItem0" />
          <PetFace name="PetItem1" />
        </Row>
      </Page>
      <Treasure name="info3">
        <Picture name="imgIcon" width={260} height={260} />
      </Treasure>
      <Treasure name="info4">
        <Picture name="imgIcon" width={400} height={320} y={24}>
          <Picture name="Item" frame="Atlas/City/star" width={54} height={54} />
        </Picture>
      </Treasure>
      <Page name="info5">
        <Grid name="fabaoslot" columns={3} gap={[44, 36]} width={500}>
          <SlotCell size={124} />
        </Grid>
      </Page>
    </Picture>
    <Row name="bottom" height={78} gap={16} align="center" bottom={32}>
      <Button name="btnBlack" kind="gray" label="拉黑" width={160} height={74} />
      <Button name="btnDel" kind="red" label="删好友" width={160} height={74} />
      <Button name="btnChat" kind="blue" label="私聊" width={160} height={74} />
      <Button name="btnFriend" kind="green" label="加好友" width={190} height={74} />
    </Row>
  </Popup>
);

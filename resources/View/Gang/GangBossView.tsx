/*
 * Splits the page into a window-sized upper layer, with the title, the boss and the side buttons,
 * and a panel pinned above the page's foot. The panel shows the current bonus and its layers, a
 * line for the time, and two hunt buttons built by one component. Texts such as txtName, txtBonus
 * and txtLayer start without content and have to be filled in. The chest and ranking entries are
 * plain boxes that become pressable through their Button part, so removing that part leaves only
 * pictures.
 */
import {
  Box,
  type BoxProps,
  Button,
  type ButtonKind,
  colors,
  PAGE,
  Page,
  Picture,
  RedDot,
  Rich,
  Row,
  RuleButton,
  Text,
  type ViewNode,
  WINDOW,
} from '#view';

/**
 * The height is used up exactly by fixed offsets: the slate covers 34 to 174, the time counter 182
 * to 222, and the hunt buttons 224 to 342, with 30 left below. Anything taller in one of these
 * bands runs into the next, so the height and the offsets have to change together.
 */
const CONTENT = { width: 688, height: 372 } as const;

/** A button that starts the hunt, with the ticket that it may cost. */
function Hunt({ label, ...button }: BoxProps & { name: string; label: string; kind?: ButtonKind }): ViewNode {
  // The size comes after the spread, so a caller cannot change it. This keeps the pair in place:
  // centred at -160 and 160 with a width of 310, the buttons leave 10 between them and span 630 of
  // the panel's 688. The label is taken out of the properties and drawn as a separate text in the
  // upper half, which frees the lower half for the cost. Without a kind, as for btnBattle, the
  // default of Button applies. Both buttons contain the same inner names, such as expend, imgCost
  // and txtCost, so a lookup has to start from btnSweep or btnBattle.
  return (
    <Button {...button} width={310} height={118}>
      <Text size={36} outline y={22} width={270} height={50}>
        {label}
      </Text>
      <Box name="expend" width={200} height={40} y={-24}>
        <Row name="layout" height={40} gap={4} align="center">
          <Picture name="imgCost" width={40} height={40} />
          <Text name="txtCost" size="text" outline />
        </Row>
      </Box>
      <RedDot right={-4} top={-6} />
    </Button>
  );
}

/** The guild's boss, with the members standing in front of it. */
export default (
  <Page name="GangBossView" background="dungeons" plain>
    <Box name="top" {...WINDOW} pin={{ top: 0, left: 0, right: 0 }}>
      <Picture
        name="title"
        frame="Atlas/General/title"
        mode="sliced"
        width={400}
        pin={{ top: 26, centerX: 0, inset: true }}
      >
        <Text size={38} outline="#7a1626" outlineWidth={4} y={6} width={284} height={56}>
          公会BOSS
        </Text>
        <RuleButton name="btnDetails" right={-66} top={12} />
      </Picture>
      <Picture frame="Model/Effect/shadow" width={420} height={80} top={706} opacity={150} />
      <Box name="actor" y={-104} scale={1.5} />
      <Picture
        frame="Atlas/General/toast"
        mode="sliced"
        width={480}
        height={58}
        pin={{ top: 128, centerX: 0, inset: true }}
      />
      <Text
        name="txtName"
        size="heading"
        outline
        color={colors.cream}
        pin={{ top: 132, centerX: 0, inset: true }}
        width={420}
        height={48}
      />
      <Box name="rightLayout" width={110} height={270} pin={{ top: 210, right: 14, inset: true }}>
        <Box name="btnBox" width={104} height={112} top={0} parts={[{ type: 'Button' }]}>
          <Picture frame="Atlas/General/btn_feature" mode="sliced" width={100} height={100} y={6} />
          <Picture frame="Atlas/Feature/bossChest" width={76} height={76} y={14} />
          <Text size={22} outline y={-44} width={104} height={30}>
            财宝
          </Text>
          <Picture
            name="boxNum"
            frame="Atlas/General/crest"
            mode="sliced"
            width={72}
            height={34}
            left={-30}
            top={0}
          >
            <Text name="txtCount" size="note" outline y={2} width={62} height={28} />
          </Picture>
          <RedDot right={-4} top={-6} />
        </Box>
        <Box name="btnRank" width={104} height={112} top={134} parts={[{ type: 'Button' }]}>
          <Picture frame="Atlas/General/btn_feature" mode="sliced" width={100} height={100} y={6} />
          <Picture frame="Atlas/Feature/ranking" width={72} height={72} y={14} />
          <Text size={22} outline y={-44} width={104} height={30}>
            排行
          </Text>
        </Box>
      </Box>
    </Box>
    <Picture
      name="content"
      frame="Atlas/General/window"
      mode="sliced"
      {...CONTENT}
      pin={{ bottom: PAGE.foot + 10, centerX: 0 }}
    >
      <Picture frame="Atlas/General/slate" mode="sliced" width={624} height={140} top={34} />
      <Text size="text" outline align="left" left={54} top={50} width={150} height={36}>
        当前助威：
      </Text>
      <Text
        name="txtBonus"
        size="text"
        outline
        color={colors.gold}
        align="left"
        left={54}
        top={86}
        width={310}
        height={36}
      />
      <Text size="text" outline align="left" left={54} top={124} width={140} height={36}>
        叠加层数：
      </Text>
      <Text
        name="txtLayer"
        size="text"
        outline
        color={colors.gold}
        align="left"
        left={194}
        top={124}
        width={150}
        height={36}
      />
      <Button
        name="btnCheer"
        kind="purple"
        label="助威"
        icon="Atlas/Feature/cheer"
        width={230}
        height={92}
        right={52}
        top={58}
        reddot
      />
      <Picture frame="Atlas/General/counter" mode="sliced" width={320} height={40} top={182} />
      <Rich name="txtTime" size={22} top={186} />
      <Hunt name="btnSweep" kind="blue" label="扫荡" x={-160} bottom={30} />
      <Hunt name="btnBattle" label="讨伐" x={160} bottom={30} />
    </Picture>
  </Page>
);

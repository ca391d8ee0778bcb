/*
 * Builds the arena's main screen: a ladder of nine places, a column of buttons beside it, and a
 * foot with the match button, the player's grade and the income. The ladder is moved 46 to the
 * left to make room for the buttons. `PLACES` sets the order of the children while names keep the
 * index, so the second child is `MineItem0`; look places up by name. In `btnOutput` the invitation
 * is visible and `output` inactive at first, and the two occupy the same area, so switch them
 * together.
 */
import {
  Box,
  Button,
  Countdown,
  CurrencyCounter,
  colors,
  List,
  PAGE,
  Page,
  Picture,
  Progress,
  RedDot,
  Row,
  RuleButton,
  Text,
  WINDOW,
} from '#view';
import { HallButton } from './HallButton.tsx';
import { Place } from './Place.tsx';

/**
 * Three places of 198 with gaps of 4 need 602, so 26 remain. A wider `Place` has to be matched
 * here.
 */
const WIDTH = 628;
/** The height of the player's own rank, between the ladder and the foot. */
const OWN = 128;
/**
 * Space kept free above the ladder for the title and counters. The column of buttons starts 48
 * below it, so both move together.
 */
const HEAD = 156;
/**
 * Space kept free below the ladder: the page's foot, the boxes of height `OWN`, and a gap of 4.
 * Those boxes use `(PAGE.foot + OWN) / 2 + 4` from the middle of the foot; with a foot of 120 that
 * is 128, so they span 64 to 192, starting 4 above the foot's edge at 60. The list subtracts the
 * same value from its height and pins its bottom to it, so change the formulas together.
 */
const FOOT = PAGE.foot + OWN + 4;
/** The first is in the middle, above the second and third; the others are in rows of three. */
const PLACES = [1, 0, 2, 3, 4, 5, 6, 7, 8];

/** The main screen of the arena. */
export default (
  <Page
    name="ArenaView"
    background="arena"
    plain
    foot={
      <>
        <Button
          name="btnBattle"
          label="开始匹配"
          labelSize={42}
          icon="Atlas/Feature/battle"
          width={400}
          height={104}
          x={128}
          y={2}
        />
        <Box
          name="stage"
          width={344}
          height={OWN}
          x={-180}
          y={(PAGE.foot + OWN) / 2 + 4}
          parts={[{ type: 'Button', zoom: 0.97 }]}
        >
          <Picture frame="Atlas/General/menu" mode="sliced" width={344} height={OWN} />
          <Picture name="imgStage" width={104} height={80} left={20} />
          <Text name="txtStage" size={26} color={colors.brown} x={36} y={28} width={172} height={36} />
          <Progress name="progressBar" kind="yellow" width={180} height={32} x={36} y={-16}>
            <Text name="txrProgress" size="note" outline y={1} width={170} height={28} />
          </Progress>
          <Picture name="award" frame="Atlas/Feature/welfare" width={54} height={54} right={-4} top={-8}>
            <RedDot name="checked" />
          </Picture>
        </Box>
        <Box name="btnOutput" width={352} height={OWN} x={178} y={(PAGE.foot + OWN) / 2 + 4}>
          <Picture name="Background" frame="Atlas/General/menu" mode="sliced" width={352} height={OWN} press>
            <Text name="txtParticipate" size="heading" color={colors.brown} width={300} height={50}>
              参与竞技排位
            </Text>
            <Box name="output" width={352} height={OWN} active={false}>
              <Row name="layout" height={44} gap={6} align="center" x={-52} y={24}>
                <Picture frame="Atlas/Item/jade" width={42} height={42} />
                <Text name="txtValue" size={26} color={colors.brown} />
              </Row>
              <Progress name="progressBar" kind="green" width={196} height={32} x={-50} y={-20}>
                <Text name="txtTime" size="note" outline y={1} width={180} height={28} />
              </Progress>
              <Picture
                name="ndFlag"
                frame="Atlas/General/btn_green1"
                mode="sliced"
                width={96}
                height={72}
                right={18}
              >
                <Text size="label" outline="#1d5c1c" y={3}>
                  领取
                </Text>
              </Picture>
            </Box>
          </Picture>
        </Box>
      </>
    }
  >
    <Picture
      name="title"
      frame="Atlas/General/title"
      mode="sliced"
      width={400}
      pin={{ top: 74, centerX: 0, inset: true }}
    >
      <Text size={38} outline="#7a1626" outlineWidth={4} y={6} width={284} height={56}>
        竞技场
      </Text>
      <RuleButton right={-66} top={12} />
    </Picture>
    <Countdown width={370} pin={{ top: 17, left: 24, inset: true }} />
    <CurrencyCounter name="token" width={170} pin={{ top: 16, right: 24, inset: true }} />
    <List
      name="scrollView"
      width={WIDTH}
      height={WINDOW.height - HEAD - FOOT}
      pin={{ top: HEAD, bottom: FOOT, centerX: -46, inset: true }}
      columns={3}
      gap={[4, 12]}
      padding={[0, 52, 0, 16]}
    >
      {PLACES.map(index => (
        <Place name={`MineItem${index}`} index={index} />
      ))}
    </List>
    <Box name="right" width={96} height={470} pin={{ top: HEAD + 48, right: 8, inset: true }}>
      <HallButton name="btnToken" icon="battlePass" top={0}>
        <Text name="txtTask" size="note" color="#ffe067" outline y={-58} width={100} height={28} />
      </HallButton>
      <HallButton name="btnRank" icon="ranking" label="排行" top={134} />
      <HallButton name="btnShop" icon="store" label="商店" top={250} />
      <HallButton name="btnRecord" icon="record" label="交战" top={366} />
    </Box>
  </Page>
);

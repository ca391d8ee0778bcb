/*
 * Builds the screen for choosing a rival: a title, a row of three banners, and buttons to leave or
 * to draw other rivals. The row is made from `CLOTHS`, whose order sets both the colour and the
 * name, from a blue `Item0` to a yellow `Item2`. Each `Rival` has a `btnBattle` of its own, so
 * that button has to be looked up within its item.
 */
import { Box, Button, Picture, Row, Screen, Shade, Text, type ViewNode, WINDOW } from '#view';

/**
 * Three banners with gaps of 12 take 3 * 222 + 2 * 12 = 690 of the width.
 */
const RIVAL = { width: 222, height: 620 } as const;
/** Banners behind the rivals. */
const CLOTHS = ['blue', 'red', 'yellow'] as const;

/** The choice of a rival: three of them step out of the arena's gates. */
export default (
  <Screen name="ArenaMatchingView" background="arena">
    <Shade opacity={90} />
    <Box name="root" {...WINDOW} y={-44}>
      <Picture frame="Atlas/General/title" mode="sliced" width={400} y={452}>
        <Text size={38} outline="#7a1626" outlineWidth={4} y={6} width={284} height={56}>
          选择对手
        </Text>
      </Picture>
      <Row name="layout" height={RIVAL.height} y={54} gap={12} align="center">
        {CLOTHS.map((cloth, index) => (
          <Rival name={`Item${index}`} cloth={cloth} />
        ))}
      </Row>
      <Box name="bottom" width={WINDOW.width} height={120} y={-370}>
        <Button name="btnExit" kind="blue" label="返回" width={220} height={92} x={-150} />
        <Button
          name="btnRefresh"
          kind="purple"
          label="换一批"
          icon="Atlas/Feature/refresh"
          width={260}
          height={92}
          x={130}
        />
      </Box>
    </Box>
  </Screen>
);

/**
 * The type of `cloth` comes from `CLOTHS`, so only colours listed there are accepted, and each
 * needs a `card_` frame.
 */
function Rival({ name, cloth }: { name: string; cloth: (typeof CLOTHS)[number] }): ViewNode {
  // The fade comes first so that the details lie over it. Positions are measured from the middle
  // of the banner, which reaches 310 up and down.
  return (
    <Picture name={name} frame={`Atlas/General/card_${cloth}`} mode="sliced" {...RIVAL}>
      <Picture frame="Atlas/General/fade" width={RIVAL.width - 18} height={230} bottom={10} />
      <Text name="txtName" size={26} outline top={18} width={RIVAL.width - 24} height={40} />
      <Picture name="imgIcon" width={206} height={247} y={112} />
      <Box name="stage" width={190} height={54} y={-62}>
        <Picture name="imgStage" width={70} height={54} x={-52} />
        <Text name="txtExp" size="label" outline x={30} width={110} height={40} />
      </Box>
      <Picture name="jifendiban" frame="Atlas/General/counter" mode="sliced" width={200} height={44} y={-126}>
        <Text name="txtWinExp" size={22} outline color="#ffe067" width={184} height={34} />
      </Picture>
      <Button name="btnBattle" label="挑战" width={186} height={100} bottom={30} />
    </Picture>
  );
}

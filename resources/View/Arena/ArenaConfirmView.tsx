/*
 * Builds the screen that confirms a fight, with `LineUp` used once for each side. Both sides share
 * the sizes in `SIDE` and `CELLS` and differ in name, colour, position and children. The cancel
 * and fight buttons are children of the player's side, so they move with it.
 */
import {
  Box,
  Button,
  CardCell,
  Grid,
  Picture,
  Rays,
  Screen,
  Shade,
  Text,
  type ViewNode,
  WINDOW,
} from '#view';

/**
 * At y 318 and -222, two sides of this height leave the band from -2 to 98 free, and its middle,
 * 48, is where the "VS" stands.
 */
const SIDE = { width: 560, height: 440 } as const;
/** Cards are at the places of the line-up, some of which may be empty. */
const CELLS = {
  width: SIDE.width - 60,
  columns: 3,
  gap: [22, 10] as [number, number],
  anchorY: 1,
  top: 66,
  align: 'center',
} as const;
/**
 * Six places in three columns make two rows. With plates 172 high and a gap of 10 they end at 66 +
 * 354 = 420, inside the 440 of a side.
 */
const CARDS = [0, 1, 2, 3, 4, 5];

/** Both line-ups: the rival's above, the player's below. */
export default (
  <Screen name="ArenaConfirmView">
    <Shade opacity={200} />
    <Rays size={900} opacity={70} y={56} />
    <Box name="root" {...WINDOW}>
      <Box name="layout" {...WINDOW}>
        <LineUp name="rival" cloth="red" y={318} />
        <LineUp name="self" cloth="blue" y={-222}>
          <Button name="btnCancel" kind="gray" label="取消" width={220} height={92} x={-150} y={-290} />
          <Button
            name="btnConfirm"
            label="战斗"
            icon="Atlas/Feature/battle"
            width={280}
            height={104}
            x={130}
            y={-290}
          />
        </LineUp>
      </Box>
      <Text size={84} color="#ffe067" outline="#7a1626" outlineWidth={10} y={48} rotation={8}>
        VS
      </Text>
      <Picture frame="Atlas/General/title" mode="sliced" width={400} y={582}>
        <Text size={38} outline="#7a1626" outlineWidth={4} y={6} width={284} height={56}>
          确认挑战
        </Text>
      </Picture>
    </Box>
  </Screen>
);

function LineUp({
  name,
  cloth,
  y,
  children,
}: {
  name: string;
  /**
   * Completes a frame name: "red" gives `Atlas/General/card_red`.
   */
  cloth: string;
  y: number;
  children?: ViewNode[];
}): ViewNode {
  // Two grids with the same settings lie on top of each other: dark plates first, then the cards
  // `CardItem0` to `CardItem5`. They line up only while a card has the size of a plate, and the
  // plates still mark the places where no card is shown.
  return (
    <Box name={name} {...SIDE} y={y}>
      <Picture frame={`Atlas/General/card_${cloth}`} mode="sliced" {...SIDE} />
      <Text name="txtName" size="heading" outline top={14} width={400} height={46} />
      <Grid {...CELLS}>
        {CARDS.map(() => (
          <Picture frame="Atlas/General/dark" mode="sliced" width={130} height={172} opacity={110} />
        ))}
      </Grid>
      <Grid name="layout" {...CELLS}>
        {CARDS.map(index => (
          <CardCell name={`CardItem${index}`} />
        ))}
      </Grid>
      {children}
    </Box>
  );
}

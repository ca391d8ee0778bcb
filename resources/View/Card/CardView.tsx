/*
 * Fills in `Roster`, which receives two fixed sizes and a separate picture of a hero for each
 * state he can be in. The fighting face and the unused slot's box share one size, the waiting and
 * missing faces share the other, and the swapping face is given only an offset and a scale.
 */
import { Box, CardFace, Picture, Roster, Text } from '#view';

/**
 * A change here resizes the roster's slots, the fighting face and the box with the lock together.
 * The unlock tips do not follow: their width of 100 is fixed, and leaves 5 on each side of 110.
 */
const SLOT = { width: 110, height: 162 } as const;
const CELL = { width: 160, height: 212 } as const;

/** All heroes, and the six who go into battle. */
export default (
  <Roster
    name="CardView"
    background="cards"
    item="CardItem"
    columns={4}
    slot={SLOT}
    cell={CELL}
    fighting={
      <CardFace {...SLOT}>
        <Picture name="imgStar" width={36} height={36} left={6} top={40} active={false} />
      </CardFace>
    }
    waiting={<CardFace {...CELL} />}
    missing={<CardFace {...CELL} missing />}
    swapping={<CardFace y={40} scale={1.4} />}
    unused={
      <Box name="lock" {...SLOT}>
        <Picture frame="Atlas/General/lock" y={34} />
        <Text name="txtUnlockTips" size="note" outline y={-34} width={100} height={62} />
      </Box>
    }
    bonus={
      <Picture
        name="star"
        frame="Atlas/General/counter"
        mode="sliced"
        width={440}
        height={44}
        right={16}
        press
      >
        {/* This also loads the faces, so that they are visible when the screen opens. */}
        <Picture name="imgStar" frame="Atlas/Cards/star1" width={44} height={44} left={6} />
        <Text name="txtAdd" size={22} outline x={24} width={360} height={36} />
      </Picture>
    }
  />
);

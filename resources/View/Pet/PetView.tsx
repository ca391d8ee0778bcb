/*
 * Fills the shared `Roster` with a pet face for each state.
 */
import { PetFace, Roster } from '#view';

/**
 * Two slots take 380 of the lineup's 440, leaving 60 for spacing.
 */
const SLOT = { width: 190, height: 228 } as const;
const CELL = { width: 160, height: 200 } as const;

/** All pets, and the two who go into battle. */
export default (
  <Roster
    name="PetView"
    background="pets"
    item="PetItem"
    columns={4}
    slot={SLOT}
    lineupWidth={440}
    cell={CELL}
    fighting={<PetFace {...SLOT} />}
    waiting={<PetFace {...CELL} />}
    missing={<PetFace {...CELL} missing />}
    swapping={<PetFace y={20} />}
  />
);

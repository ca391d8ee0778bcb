import type { Step } from '../Player';
import { battles } from './battles';
import { company } from './company';
import { day } from './day';
import { equipment } from './equipment';
import { growth } from './growth';
import { guilds } from './guild';
import { neighbours } from './neighbour';
import { payments } from './payments';
import { rest } from './rest';
import { shops } from './shops';

/** Everything that a player can do, in an order in which each becomes possible. */
export const steps: readonly Step[] = [
  ...growth,
  ...equipment,
  ...battles,
  ...shops,
  ...payments,
  ...day,
  ...guilds,
  ...company,
  ...neighbours,
  ...rest,
];

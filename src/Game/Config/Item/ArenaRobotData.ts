import { tableRow } from '#core/Config/TableRow';

/** A computer opponent, as the server hands it out. */
export class ArenaRobotData extends tableRow('arenaRobot', {
  id: 'int',
  name: 'string?',
  head: 'int?',
  ap: 'int?',
  chapter: 'int?',
  level: 'int?',
  fabao: 'ints?',
  opr: 'int?',
  card1: 'ints?',
  card2: 'ints?',
  card3: 'ints?',
  card4: 'ints?',
  card5: 'ints?',
  card6: 'ints?',
  artifact: 'ints?',
  formation: 'ints?',
  pet: 'ints?',
}) {}

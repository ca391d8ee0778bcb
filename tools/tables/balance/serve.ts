import { type Bout, Challenger } from './Challenger';

/** The program of a process that fights one battle after the other, as it is told. */
const challenger = await Challenger.open();
process.on('disconnect', () => process.exit());
process.on('message', async (bout: Bout) => {
  process.send!(await challenger.fight(bout));
});
process.send!(null);

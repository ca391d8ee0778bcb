import { type Bout, Challenger } from './Challenger';

/** The program of a process that fights the battles that it is sent. */
const challenger = await Challenger.open();
process.on('disconnect', () => process.exit());
process.on('message', async (bout: Bout) => {
  process.send!(await challenger.fight(bout));
});
process.send!(null);

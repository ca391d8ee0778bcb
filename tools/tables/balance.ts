import { execFileSync } from 'node:child_process';
import { loadTables } from '../../server/tables';
import { casesOf } from './balance/cases';
import { Fighters } from './balance/Fighters';
import { BATTLE_HEAD, battleLine, type Line, WAVE_HEAD, waveLines } from './balance/report';

/**
 * Fights the battles of the game, ten times each: as the plan counts on, with less growth, with more or less thought,
 * against stronger monsters. `npx tsx tools/tables/balance.ts`, or with the ids of some chapters after it.
 */
const BATTLES = 10;

execFileSync('npm', ['run', '--silent', 'resources'], { stdio: 'inherit' });
loadTables('build/resources');

const fighters = await Fighters.open();
const cases = casesOf(process.argv.slice(2).map(Number)).map(bout => ({
  bout,
  battles: fighters.fight(bout, BATTLES),
}));
let chapter = 0;
for (const { bout, battles } of cases) {
  const outcomes = await battles;
  if (bout.chapter !== chapter) print(WAVE_HEAD, ...waveLines(outcomes), BATTLE_HEAD);
  chapter = bout.chapter;
  print(battleLine(bout, outcomes));
}
fighters.close();

function print(...lines: readonly Line[]): void {
  for (const line of lines) console.log(line.map(cell => String(cell).padEnd(15)).join(''));
}

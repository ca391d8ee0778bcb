import { execFileSync } from 'node:child_process';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { loadTables } from '../../server/tables';
import { expectKnown, readWords } from '../words.mjs';
import { casesOf } from './balance/cases';
import { Fighters } from './balance/Fighters';
import { BATTLE_HEAD, battleLine, type Line, WAVE_HEAD, waveLines } from './balance/report';

const USAGE = `npx tsx tools/tables/balance.ts [chapters]

Fights the battles of the game, ten times each: as the plan counts on, with less growth, with more or less thought,
against stronger monsters. Without ids of chapters ("4 2001") it fights all of them.`;
const BATTLES = 10;

const words = readWords(USAGE);
execFileSync('npm', ['run', '--silent', 'resources'], { stdio: 'inherit' });
loadTables('build/resources');
expectKnown(
  words,
  ChapterCfg.ins.list.map(({ id }) => String(id)),
  USAGE,
);

const fighters = await Fighters.open();
const cases = casesOf(words.map(Number)).map(bout => ({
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

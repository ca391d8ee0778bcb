import { execFileSync } from 'node:child_process';
import { ChapterRoundCfg } from '#game/Config/ChapterRoundCfg';
import { loadTables } from '../../server/tables';
import type { Bout, Outcome } from './balance/Challenger';
import { casesOf } from './balance/cases';
import { fightAll } from './balance/fightAll';

/**
 * Fights the battles of the game as a beginner does, ten times each, with the growth that the plan counts on and with less:
 * `npx tsx tools/tables/balance.ts`, or with the ids of some chapters after it.
 */
const BATTLES = 10;
const COLUMNS = [9, 8, 10, 5, 15, 9, 15];

execFileSync('npm', ['run', '--silent', 'resources'], { stdio: 'inherit' });
loadTables('build/resources');

const cases = casesOf(process.argv.slice(2).map(Number));
const outcomes = await fightAll(
  cases.flatMap(bout => Array.from({ length: BATTLES }, (_, index) => ({ ...bout, seed: index + 1 }))),
);
print(['chapter', 'growth', 'rival at', 'won', 'waves', 'minutes', 'king left in %']);
for (const [index, bout] of cases.entries()) {
  print(report(bout, outcomes.slice(index * BATTLES, (index + 1) * BATTLES)));
}

function print(cells: readonly (string | number)[]): void {
  console.log(cells.map((cell, column) => String(cell).padEnd(COLUMNS[column])).join(''));
}

function report({ chapter, stand, growth = stand, points = 0 }: Bout, battles: Outcome[]) {
  const rounds = ChapterRoundCfg.ins.getDataByChapter(chapter).length;
  const waves = battles.map(({ wave }) => wave);
  const average = (of: (battle: Outcome) => number) =>
    battles.reduce((sum, battle) => sum + of(battle), 0) / BATTLES;
  return [
    chapter,
    growth,
    points || '',
    battles.filter(({ isWon }) => isWon).length,
    `${Math.min(...waves)} to ${Math.max(...waves)} of ${rounds}`,
    average(({ fought }) => fought / 60).toFixed(1),
    Math.round(average(({ king }) => king * 100)),
  ];
}

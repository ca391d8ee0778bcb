import { execFileSync, fork } from 'node:child_process';
import { expectKnown, readWords } from '../words.mjs';
import { buildProgram } from './buildProgram';
import type { DayReport } from './week/Life';
import { PLAYERS } from './week/players';

const USAGE = `npx tsx tools/tables/week.ts [days] [players]

Plays the first days of new players, each in a process of his own, in the real game against the real server, and tells
what each day has brought: 21 days of all of them, or "7 free". Players: ${Object.keys(PLAYERS).join(', ')}.`;

const [days = '21', ...names] = readWords(USAGE);
expectKnown(Number(days) > 0 ? names : [days], Object.keys(PLAYERS), USAGE);

execFileSync('npm', ['run', '--silent', 'resources'], { stdio: 'inherit' });
const program = await buildProgram('tools/tables/week/live.ts');
const players = names.length > 0 ? names : Object.keys(PLAYERS);
const weeks = await Promise.all(players.map(live));
console.log(['\nchapter', ...players].join('\t'));
for (let chapter = 2; chapter <= 12; chapter++) {
  const entered = weeks.map(week => week.find(day => day.chapter >= chapter)?.day ?? '');
  console.log([chapter, ...entered].join('\t'));
}

/** Each player gets different random numbers. */
function live(name: string, index: number): Promise<DayReport[]> {
  const reports: DayReport[] = [];
  const player = fork(program, [name, days, String(index + 1)]);
  player.on('message', (report: DayReport) => {
    reports.push(report);
    console.log(`\n${name}, ${describe(report)}`);
  });
  return new Promise(resolve => {
    player.once('exit', code => {
      // The other players continue.
      if (code) console.error(`${name} has broken off after day ${reports.length}`);
      resolve(reports);
    });
  });
}

function describe(report: DayReport): string {
  const { day, chapter, won, lost, gold, goldWanted, diamonds, news, lacking } = report;
  return [
    `day ${day}: chapter ${chapter}, ${report.growth}; ${won} battles won, ${lost} lost`,
    ...report.conquests.map(conquest => `  won chapter ${conquest}`),
    `  has ${gold} of ${goldWanted} gold for the next steps, ${diamonds} diamonds`,
    `  new: ${news.join(', ') || '-'}`,
    `  lacks: ${lacking.join(', ') || '-'}`,
    ...(report.isLockedOut ? ['  LOCKED OUT: a slot stands open, and he has nobody for it'] : []),
    ...(report.refusals.length > 0 ? [`  refused: ${[...new Set(report.refusals)].join(', ')}`] : []),
  ].join('\n');
}

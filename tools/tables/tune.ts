import { execFileSync } from 'node:child_process';
import { loadTables } from '../../server/tables';
import { expectKnown, readWords } from '../words.mjs';
import type { Outcome } from './balance/Challenger';
import { Fighters } from './balance/Fighters';
import { average } from './balance/report';
import { readSheet } from './readSheet';

const USAGE = `npx tsx tools/tables/tune.ts chapters

Finds the "strength" of main chapters ("3 4") with which plain play leaves the king as much as it should. Write what it
says into battle/source/chapters.tsv.`;

/** The share of the king's hit points that should be left. */
const KING_LEFT = 0.72;
/** The second chapter is played with the possessions from the first. */
const GROWTH: Readonly<Record<number, number>> = { 2: 1 };
const KING_LEFT_EARLY = 0.55;

const ROUNDS = 8;
const BATTLES = 9;
/**
 * How strongly the monsters' strength is corrected if the king has too many or too few hit points left. It converges
 * from round to round.
 */
const STEP = 0.8;
const SETTLING = 0.8;

const words = readWords(USAGE, 1);
const places = readSheet<{ id: number; strength: number }>('battle/source/chapters');
expectKnown(
  words,
  places.map(({ id }) => String(id)),
  USAGE,
);

execFileSync('npm', ['run', '--silent', 'resources'], { stdio: 'inherit' });
loadTables('build/resources');
const fighters = await Fighters.open();
await Promise.all(words.map(Number).map(tune));
fighters.close();

async function tune(chapter: number): Promise<void> {
  const growth = GROWTH[chapter] ?? chapter;
  const wanted = growth === chapter ? KING_LEFT : KING_LEFT_EARLY;
  const tried: number[] = [];
  let strength = 1;
  for (let round = 0; round < ROUNDS; round++) {
    const battles = await fighters.fight(
      { chapter, stand: chapter, growth, strength },
      BATTLES,
      round * BATTLES + 1,
    );
    tried.push(strength);
    strength *= Math.exp(STEP * SETTLING ** round * (average(battles, kingLeft) - wanted));
  }
  const settled = average(tried.slice(ROUNDS / 2), factor => factor);
  const before = places.find(({ id }) => id === chapter)!.strength;
  console.log(`chapter ${chapter}: ${before} → ${(before * settled).toPrecision(3)}`);
}

/** A defeat counts more than a victory with no hit points left. */
function kingLeft({ isWon, king }: Outcome): number {
  return isWon ? king : -0.5;
}

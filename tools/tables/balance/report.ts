import { ChapterRoundCfg } from '#game/Config/ChapterRoundCfg';
import type { Bout, Outcome } from './Challenger';
import type { WaveNotes } from './Diary';

/** A line of a table: the header or a row. */
export type Line = readonly (string | number)[];

export const BATTLE_HEAD: Line = [
  'chapter',
  'growth',
  'player',
  'strength',
  'rival at',
  'won',
  'king left',
  'waves',
  'minutes',
  'most by one hero',
];

export const WAVE_HEAD: Line = [
  '',
  'wave',
  'loss',
  'at most',
  'came through',
  'others missed',
  'first blow',
  'seconds',
  'boss lived',
];

/** The results of several fights of the same battle. */
export function battleLine(
  { chapter, stand, growth = stand, points = 0, player = 'plain', strength = 1 }: Bout,
  battles: readonly Outcome[],
): Line {
  const waves = battles.map(({ wave }) => wave);
  return [
    chapter,
    growth,
    player,
    strength === 1 ? '' : strength,
    points || '',
    `${battles.filter(({ isWon }) => isWon).length}/${battles.length}`,
    percent(average(battles, ({ king }) => king)),
    `${Math.min(...waves)}-${Math.max(...waves)}/${ChapterRoundCfg.ins.getDataByChapter(chapter).length}`,
    average(battles, ({ fought }) => fought / 60).toFixed(1),
    bestHero(battles),
  ];
}

/** The results for each of their waves. */
export function waveLines(battles: readonly Outcome[]): Line[] {
  const waves = battles.flatMap(battle => battle.waves);
  const rounds = [...new Set(waves.map(({ round }) => round))].sort((a, b) => a - b);
  return rounds.map(round => waveLine(waves.filter(wave => wave.round === round)));
}

function waveLine(waves: readonly WaveNotes[]): Line {
  const missing = waves.flatMap(wave => wave.missing);
  const boss = average(waves, wave => wave.boss);
  return [
    '',
    waves[0].round,
    percent(average(waves, ({ loss }) => loss)),
    percent(Math.max(...waves.map(({ loss }) => loss))),
    `${average(waves, ({ through }) => through).toFixed(1)} of ${Math.max(...waves.map(({ monsters }) => monsters))}`,
    `${average(missing, cells => cells).toFixed(1)} cells`,
    `${average(waves, ({ firstBlow }) => firstBlow).toFixed(1)} s`,
    average(waves, ({ seconds }) => seconds).toFixed(0),
    boss > 0 ? `${boss.toFixed(0)} s` : '',
  ];
}

/** The hero with the most damage, and the share of it. */
function bestHero(battles: readonly Outcome[]): string {
  const shares = new Map<string, number>();
  for (const { harm } of battles) {
    const all = Object.values(harm).reduce((sum, value) => sum + value, 0);
    for (const [name, value] of Object.entries(harm)) {
      shares.set(name, (shares.get(name) ?? 0) + value / all / battles.length);
    }
  }
  const [name, share] = [...shares].sort(([, a], [, b]) => b - a)[0];
  return `${percent(share)} ${name}`;
}

export function average<T>(items: readonly T[], valueOf: (item: T) => number): number {
  return items.reduce((sum, item) => sum + valueOf(item), 0) / Math.max(items.length, 1);
}

function percent(share: number): string {
  return `${Math.round(share * 100)}%`;
}

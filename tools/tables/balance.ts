import { ConfigData } from '#core/Config/ConfigData';
import { BattleCfg } from '#game/Config/BattleCfg';
import { CardCfg } from '#game/Config/CardCfg';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ChapterRoundCfg } from '#game/Config/ChapterRoundCfg';
import { HeroCfg } from '#game/Config/HeroCfg';
import type { ChapterData } from '#game/Config/Item/ChapterData';
import { ChapterType, DUNGEON_TYPES } from '#game/Config/Item/ChapterType';
import type { StatColumns } from '#game/Config/Item/StatColumns';
import { floorChapter } from '../../resources/Tables/generate/battleCurves';
import { Field } from './balance/Field';
import { fightWave, type Shooter } from './balance/fight';
import { growthAt, heroesAt } from './balance/plan';
import { Team, type Tower } from './balance/Team';
import { readGameTables } from './gameTables';
import { packArchives } from './pack';

/**
 * Plays the main story and the dungeons with average hits: `npx tsx tools/tables/balance.ts`. For each chapter it
 * prints the share of the planned growth with which it can just be won, and how the planned player comes out of it.
 */
const BATTLES = 7;

const fields = new Map<string, Field>();

ConfigData.init(packArchives(readGameTables()).data);

console.log('chapter   won from   king left   towers by battle level');
for (const chapter of ChapterCfg.ins.list) {
  const { type, part } = chapter;
  if (type === ChapterType.Main || (DUNGEON_TYPES.includes(type) && [1, 5, 10].includes(part)))
    console.log(report(chapter));
}

function report(chapter: ChapterData): string {
  const planned = median(chapter, 1);
  const levels = [1, 2, 3, 4, 5, 6].map(level => planned.levels.filter(other => other === level).length);
  return [
    String(chapter.id).padEnd(9),
    `${Math.round(leastGrowth(chapter) * 100)} %`.padEnd(10),
    `${Math.round(Math.max(planned.king, 0) * 100)} %`.padEnd(11),
    levels.join(' '),
  ].join(' ');
}

/** The main chapter whose player this one is made for. */
function standOf({ type, id, chapterLimit, part }: ChapterData): number {
  return type === ChapterType.Main ? id : Math.floor(floorChapter(chapterLimit, part));
}

/** The smallest share of the planned growth with which most battles are won. */
function leastGrowth(chapter: ChapterData): number {
  let [low, high] = [0.1, 4];
  while (high / low > 1.04) {
    const middle = Math.sqrt(low * high);
    if (median(chapter, middle).king > 0) high = middle;
    else low = middle;
  }
  return high;
}

interface Outcome {
  /** Share of the king's hit points that is left; 0 and less is a defeat. */
  king: number;
  levels: number[];
}

function median(chapter: ChapterData, growth: number): Outcome {
  const outcomes = Array.from({ length: BATTLES }, (_, seed) => fight(chapter, growth, seed + 1));
  return outcomes.sort((a, b) => a.king - b.king)[Math.floor(BATTLES / 2)];
}

function fieldOf({ map }: ChapterData): Field {
  if (!fields.has(map)) fields.set(map, new Field(JSON.parse(ConfigData.readString(map)!)));
  return fields.get(map)!;
}

function fight(chapter: ChapterData, growth: number, seed: number): Outcome {
  const stand = standOf(chapter);
  const field = fieldOf(chapter);
  const team = new Team(field, chapter, heroesAt(stand), dice(seed));
  const king = HeroCfg.ins.getData(growthAt(stand).king)!;
  let hp = king.hp * growth;
  for (const wave of ChapterRoundCfg.ins.getDataByChapter(chapter.id)) {
    team.prepare(wave.roundReward);
    const shooters = team.towers.map(tower => shooterOf(tower, stand, growth));
    hp -= fightWave(wave, field, shooters, king.def * growth);
    if (hp <= 0) break;
  }
  return { king: hp / (king.hp * growth), levels: team.towers.map(({ piece }) => piece.level) };
}

function shooterOf({ piece, place }: Tower, chapter: number, growth: number): Shooter {
  const plan = growthAt(chapter);
  const card = CardCfg.ins.getDataByLevel(piece.cardId, plan.card)!;
  const total = (column: keyof StatColumns) => card[column] + BattleCfg.ins.getData(piece.id)![column];
  return {
    place,
    skills: piece.skillId,
    jobs: card.job,
    atk: (card.atk + plan.atk) * growth * (1 + total('atkPer') / 100),
    def: 0,
    dex: (card.dex + plan.dex) * growth,
    hit: total('hit'),
    dodge: 0,
    crit: total('crit'),
    critDmg: total('critDmg'),
    incDmg: total('incDmg') + plan.incDmg,
    resist: [],
  };
}

/** A repeatable row of chances. */
function dice(seed: number): () => number {
  let state = seed * 7919;
  return () => {
    state = (state * 48271) % 2147483647;
    return state / 2147483647;
  };
}

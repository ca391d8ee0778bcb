import { readSheet } from '../../../tools/tables/readSheet';
import { fillIn, highlight } from './battleTexts';

interface Skill {
  id: number;
  name: string;
  icon: string;
  type: number;
  kind: number;
  element: number;
  cd: number;
  rate: number;
  distance: number;
  range: number;
  hits: number;
  time: number;
  interval: number;
  speed: number;
  model: string;
  buffs: string;
  more: string;
  desc: string;
}

/** Ways to find who is hit (column collideType). */
const DISTANCE = 0;
const IN_OUTLINE = 2;
const OUTLINES = 3;
const CELLS = 4;

/** A single hit at a place. It is late enough for the model to be loaded, and long enough to be seen. */
const blow = { time: 0.6, interval: 0.2, intervalNum: 1 };

/** The default behaviour of shots, by kind. Other kinds stay in place or fly at a target. */
const usual: Record<number, Record<string, unknown>> = {
  0: { intervalNum: 1 },
  7: { lockType: 0, collideType: OUTLINES, interval: 0.05, zindex: 5 },
  8: { collideType: OUTLINES, interval: 0.05 },
  9: { collideType: OUTLINES, interval: 0.05 },
  13: { intervalNum: 1 },
  14: { lockType: 0, ...blow },
  16: { lockType: 0, intervalNum: 1 },
  17: { lockType: 0, collideType: OUTLINES },
  20: { collideType: IN_OUTLINE, zindex: 4 },
  21: { collideType: OUTLINES, interval: 0.05 },
};

/** Skills that the player drags onto the field need no target, and hit everybody within their outline. */
const DRAGGED = 3;

/** Models that lie on the ground, beneath everybody's feet. */
const GROUND = /Pool|Circle|Field|Crack|Spikes/;

const elements = ['', 'Water', 'Fire', 'Thunder', 'Ice', 'Poison', 'Earth', 'Wind'];
const hitEffects = [
  'HitSlash',
  '蓝色受击',
  'HitFire',
  'HitThunder',
  'HitIce',
  'HitPoison',
  'HitBlunt',
  'HitArrow',
];

const skills = readSheet<Skill>('battle/source/skills');
const rates = new Map(skills.map(skill => [skill.id, skill.rate]));
/** By places like `42.p0`. */
const buffParams = Object.fromEntries(
  readSheet('battle/buff').flatMap(({ id, param }) =>
    (param as number[]).map((value, place) => [`${id}.p${place}`, value]),
  ),
);

export function tables() {
  return { skill: skills.map(row) };
}

function row(skill: Skill) {
  const { id, type, kind, element, rate, buffs } = skill;
  const { aura, ...more } = settings(skill.more);
  const chances = buffs ? buffs.split(',').map(buff => buff.split(':').map(Number)) : [];
  return {
    id,
    name: skill.name,
    icon: skill.icon,
    type,
    kind,
    cd: skill.cd,
    skillRate: rate,
    range: skill.range || 45,
    distance: skill.distance,
    speed: skill.speed,
    castRate: 1,
    collideType: DISTANCE,
    dmgType: rate > 0 ? 1 : 0,
    jobAtkType: element,
    // A chain triggers itself again.
    nextStage: kind === 12 ? id : 0,
    stageTrigger: 1,
    lockType: 1,
    target: [2],
    targetType: 1,
    targetNum: skill.hits || 1,
    targetbuff: chances.map(([buff]) => buff),
    targetBuffRate: chances.map(([, chance]) => chance),
    model: skill.model,
    isOpacity: kind === 2 && skill.time > 1,
    zindex: GROUND.test(skill.model) ? 1 : 0,
    hitEffect: rate > 0 ? hitEffects[element] : '',
    audio: more.effectType === '3' ? 'Heal' : elements[element],
    desc: describe(skill),
    ...usual[kind],
    ...(type === DRAGGED && { lockType: 0, collideType: IN_OUTLINE }),
    ...(kind <= 2 && skill.model && !skill.time && blow),
    ...(aura && { lockType: 0, collideType: CELLS, target: [1] }),
    ...timing(skill),
    ...more,
  };
}

/** Piercing shots last until they have reached their distance. */
function timing({ kind, time, interval, distance, speed }: Skill) {
  const flight = kind === 9 || kind === 21 ? Number((distance / speed + 0.1).toFixed(2)) : 0;
  return { ...((flight || time) && { time: flight || time }), ...(interval && { interval }) };
}

/** Reads `attackNum=5 attackDelay=0.12`. */
function settings(more: string): Record<string, string> {
  return Object.fromEntries(
    more
      .split(' ')
      .filter(Boolean)
      .map(setting => setting.split('=')),
  );
}

function describe({ id, desc }: Skill): string {
  const percent = (_: string, other?: string) =>
    `[${Math.round((rates.get(Number(other ?? id)) ?? 0) * 100)}%]`;
  return highlight(fillIn(desc.replace(/\{rate(?: (\d+))?\}/g, percent), buffParams));
}

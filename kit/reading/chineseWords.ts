import { ArenaRobotCfg } from '#game/Config/ArenaRobotCfg';
import { RandNameCfg } from '#game/Config/RandNameCfg';
import { ODD_PEOPLE } from '../../server/features/company/oddPeople';
import { readWordsOfPeople } from '../../tools/checks/fixedTexts';

const CHINESE = /\p{Script=Han}+/gu;
/** Samples use repeated characters as long names and notices. */
const REPEATED = /^(.)\1+$/;
/** Texts of people may be cut off if there is no room. Shorter beginnings could belong to any text. */
const LEAST_CUT = 5;

let known: Set<string> | null = null;

/** The texts that contain Chinese, except those that people have typed: names, messages, notices. */
export function chineseWords(texts: readonly string[]): string[] {
  known ??= new Set([...ODD_PEOPLE.flat(), ...readWordsOfPeople(), ...robots()].flatMap(runsOf));
  const typed = [...known];
  const isTyped = (run: string) =>
    known!.has(run) ||
    REPEATED.test(run) ||
    isRandomName(run) ||
    (run.length >= LEAST_CUT && typed.some(words => words.startsWith(run)));
  return texts.filter(text => !runsOf(text).every(isTyped));
}

function runsOf(text: string): string[] {
  return text.match(CHINESE) ?? [];
}

function robots(): string[] {
  return ArenaRobotCfg.ins.list.map(({ name }) => name ?? '');
}

function isRandomName(run: string): boolean {
  const part = (position: number) =>
    RandNameCfg.ins.list
      .filter(row => row.position === position)
      .flatMap(({ names }) => names)
      .join('|');
  return new RegExp(`^(?:${part(1)})(?:${part(2)})?(?:${part(3)})$`).test(run);
}

import { ArenaRobotCfg } from '#game/Config/ArenaRobotCfg';
import { RandNameCfg } from '#game/Config/RandNameCfg';
import { ODD_PEOPLE } from '../server/features/company/oddPeople';
import { readWordsOfPeople } from '../tools/checks/fixedTexts';

const CHINESE = /\p{Script=Han}+/gu;
/** Names and notices of samples are this long. */
const REPEATED = /^(.)\1+$/;
/** Words of people may be cut where there is no room; shorter ones could be anybody's. */
const LEAST_CUT = 5;

let known: Set<string> | null = null;

/** Those of the texts that have Chinese in them, but for what people have typed: names, messages, notices. */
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

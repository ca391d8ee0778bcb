import { parseSync } from 'vite';
import type { NodeData } from '#engine/Scene/Prefab';
import { readSources, type Source } from './sources';

const CHINESE = /\p{Script=Han}/u;
const FILE_ENDING = /\.\w+$/;
/** Texts for the log, which only developers read. */
const FOR_THE_LOG = /^(?:Logger\.\w+|console\.\w+|reportError|Error|this\.log|this\.failLogin)$/;

/** Calls that show a text at once. */
const SHOWS = /^(?:GeneralTips|RuleTips)\.show$/;
/** Files with texts for the log of updates and packets, and for a platform. */
const FOR_OTHERS = /(?:HotUpdateMrg|trafficLine|LumaroSdk)\.ts$/;
/** Names and messages of inhabitants, which are Chinese like texts typed by players. */
const BY_PEOPLE = /(?:inhabitants|smallTalk|oddPeople|firstGuilds)\.ts$/;

interface SyntaxNode {
  type: string;
  start: number;
  end: number;
  [field: string]: unknown;
}

/** The wordings that a player reads in a view. */
export function wordingsOfView({ parts = [], children = [] }: NodeData): string[] {
  const own = parts.flatMap(({ text, wording, placeholder }) => [text, wording, placeholder]);
  return [...own.filter(isChinese), ...children.flatMap(wordingsOfView)];
}

/**
 * The wordings in a module that players can read, shown at once or kept in a list: every Chinese text except those for
 * the log and the names of resources. Texts with inserted values are returned as they are written, and cannot be
 * translated.
 */
export function wordingsOfCode({ path, text }: Source, resources: ReadonlySet<string>): string[] {
  if (!CHINESE.test(text) || FOR_OTHERS.test(path)) return [];
  const sourceOf = ({ start, end }: SyntaxNode) => text.slice(start, end);
  const visit = (value: unknown, isSaid: boolean): string[] => {
    if (Array.isArray(value)) return value.flatMap(item => visit(item, isSaid));
    if (!isSyntax(value)) return [];
    const callee = isSyntax(value['callee']) ? sourceOf(value['callee']) : '';
    if (FOR_THE_LOG.test(callee)) return [];
    if (value.type === 'Literal') {
      const words = value['value'];
      return isChinese(words) && (isSaid || !resources.has(words.replace(FILE_ENDING, ''))) ? [words] : [];
    }
    if (value.type === 'TemplateElement') {
      const { cooked } = value['value'] as { cooked: string };
      return isChinese(cooked) && (isSaid || !resources.has(cooked)) ? [cooked] : [];
    }
    return Object.values(value).flatMap(child => visit(child, isSaid || callee === 'say'));
  };
  return visit(parseSync(path, text).program, false);
}

/** The wordings that a module shows without `say`, so that they would stay Chinese in every language. */
export function unsaidWordings({ path, text }: Source): string[] {
  if (!CHINESE.test(text)) return [];
  const sourceOf = ({ start, end }: SyntaxNode) => text.slice(start, end);
  const visit = (value: unknown, isShown: boolean): string[] => {
    if (Array.isArray(value)) return value.flatMap(item => visit(item, isShown));
    if (!isSyntax(value)) return [];
    if (value.type === 'Literal') return isShown && isChinese(value['value']) ? [value['value']] : [];
    if (value.type === 'AssignmentExpression' && /\.text$/.test(sourceOf(value['left'] as SyntaxNode))) {
      return visit(value['right'], true);
    }
    const callee = isSyntax(value['callee']) ? sourceOf(value['callee']) : '';
    const isSaid = callee === 'say';
    return Object.values(value).flatMap(child => visit(child, !isSaid && (isShown || SHOWS.test(callee))));
  };
  return visit(parseSync(path, text).program, false);
}

/**
 * The wordings that a module of the server sends. Those with inserted values only occur in answers to test commands.
 */
export function wordingsOfServer({ path, text }: Source): string[] {
  return CHINESE.test(text) && !BY_PEOPLE.test(path) ? literalsOf(parseSync(path, text).program) : [];
}

/** The names and messages of inhabitants that are longer than a word. */
export function readWordsOfPeople(): string[] {
  const sources = [...readSources('server').values()].filter(({ path }) => BY_PEOPLE.test(path));
  return sources
    .flatMap(({ path, text }) => literalsOf(parseSync(path, text).program))
    .filter(words => words.length > 2);
}

function literalsOf(value: unknown): string[] {
  if (Array.isArray(value)) return value.flatMap(literalsOf);
  if (!isSyntax(value)) return [];
  if (value.type === 'Literal') return isChinese(value['value']) ? [value['value']] : [];
  return Object.values(value).flatMap(literalsOf);
}

function isSyntax(value: unknown): value is SyntaxNode {
  return typeof value === 'object' && value !== null && 'type' in value;
}

function isChinese(text: unknown): text is string {
  return typeof text === 'string' && CHINESE.test(text);
}

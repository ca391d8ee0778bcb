import { parseSync } from 'vite';
import type { NodeData } from '#engine/Scene/Prefab';
import type { Source } from './sources';

const CHINESE = /\p{Script=Han}/u;
/** What is said there is for the log, and for who writes the game. */
const FOR_THE_LOG = /^(?:Logger\.\w+|console\.\w+|reportError|Error|this\.log)$/;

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
 * The wordings that a player reads out of a module, whether they are said at once or kept in a list: every Chinese text
 * but those for the log and the names of resources. Texts into which the code itself puts values come as they are
 * written, and can have no translation.
 */
export function wordingsOfCode({ path, text }: Source, resources: ReadonlySet<string>): string[] {
  if (!CHINESE.test(text)) return [];
  const sourceOf = ({ start, end }: SyntaxNode) => text.slice(start, end);
  const visit = (value: unknown, isSaid: boolean): string[] => {
    if (Array.isArray(value)) return value.flatMap(item => visit(item, isSaid));
    if (!isSyntax(value)) return [];
    const callee = isSyntax(value['callee']) ? sourceOf(value['callee']) : '';
    if (FOR_THE_LOG.test(callee)) return [];
    if (value.type === 'Literal') {
      const words = value['value'];
      return isChinese(words) && (isSaid || !resources.has(words)) ? [words] : [];
    }
    if (value.type === 'TemplateElement') {
      const { cooked } = value['value'] as { cooked: string };
      return isChinese(cooked) && (isSaid || !resources.has(cooked)) ? [cooked] : [];
    }
    return Object.values(value).flatMap(child => visit(child, isSaid || callee === 'say'));
  };
  return visit(parseSync(path, text).program, false);
}

function isSyntax(value: unknown): value is SyntaxNode {
  return typeof value === 'object' && value !== null && 'type' in value;
}

function isChinese(text: unknown): text is string {
  return typeof text === 'string' && CHINESE.test(text);
}

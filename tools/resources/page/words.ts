import type { ViewNode } from '../../../resources/kit/node.ts';
import { NOTICE } from '../../../server/http/notice.ts';

/** Characters by their weight. */
export interface Words {
  normal: string;
  bold: string;
}

/** Numbers, English words and signs: "!" to "~". */
const LATIN = Array.from({ length: 94 }, (_, index) => String.fromCharCode(33 + index)).join('');

/** Texts on the first screens that are not in their views: names from the tables, and texts from the server. */
const SPOKEN: Words = {
  normal: NOTICE.content,
  bold: '© 黎明之城 果冻农场 第1章 ￥返利 金币 每日 永久限购 开放 今日剩余 后',
};

/** All characters in the views, and those shown on them before the player is in the game. */
export function wordsOf(views: Iterable<ViewNode>): Words {
  const texts = { normal: [LATIN, SPOKEN.normal], bold: [LATIN, SPOKEN.bold] };
  const read = ({ parts = [], children = [] }: ViewNode) => {
    for (const { wording, text = wording, bold } of parts) {
      if (typeof text === 'string') texts[bold ? 'bold' : 'normal'].push(text);
    }
    children.forEach(read);
  };
  for (const view of views) read(view);
  return { normal: characters(texts.normal), bold: characters(texts.bold) };
}

function characters(texts: string[]): string {
  return [...new Set(texts.join(''))]
    .filter(character => character.trim())
    .sort()
    .join('');
}

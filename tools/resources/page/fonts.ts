import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import subsetFont from 'subset-font';
import { BOLD_WEIGHT, NORMAL_WEIGHT } from '#engine/Text/font';
import type { Store } from '../Store.ts';
import type { Words } from './words.ts';

const require = createRequire(import.meta.url);

const FILES = {
  normal: { weight: NORMAL_WEIGHT, file: '500Medium/NotoSansSC_500Medium.ttf' },
  bold: { weight: BOLD_WEIGHT, file: '700Bold/NotoSansSC_700Bold.ttf' },
};

/** The style rules of a font with only the characters of the first screens, which loads at once. */
export async function fontRules(words: Words, store: Store): Promise<string> {
  const rules = Object.entries(FILES).map(async ([kind, { weight, file }]) => {
    const text = words[kind as keyof Words];
    const small = await store.make(['font', weight, text], async write => {
      const whole = readFileSync(require.resolve(`@expo-google-fonts/noto-sans-sc/${file}`));
      return write(await subsetFont(whole, text, { targetFormat: 'woff2', noLayoutClosure: true }), 'woff2');
    });
    const range = [...text].map(character => `U+${character.codePointAt(0)!.toString(16)}`);
    return `@font-face{font-family:"First Screens";font-weight:${weight};src:url(/resources/${small});unicode-range:${range}}`;
  });
  return (await Promise.all(rules)).join('');
}

import { FIRST_VIEWS } from '../firstPackage.ts';
import type { Plan } from '../recipes.ts';
import type { Store } from '../Store.ts';
import { fontRules } from './fonts.ts';
import { firstPicture } from './picture.ts';
import { wordsOf } from './words.ts';

/** The contents of the page itself, which are shown before the game has started. */
export interface FirstPage {
  /** Style rules. */
  fonts: string;
  /** The address of a picture. */
  picture: string;
}

export async function firstPage({ views, pictures }: Plan, store: Store): Promise<FirstPage> {
  const words = wordsOf(FIRST_VIEWS.flatMap(path => views.get(path) ?? []));
  const drawn = ['Texture/Background/login', 'Atlas/Loading/logo'].map(path => pictures.get(path)!);
  return {
    fonts: await fontRules(words, store),
    picture: await store.make(['first picture', drawn], () => firstPicture(drawn[0], drawn[1])),
  };
}

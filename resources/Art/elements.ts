/*
 * Describes how each element looks and what it is called, as a list in which the position is the
 * element's number. Inserting or reordering entries would therefore give existing numbers another
 * element.
 */
import { type Tone, tones } from './style.ts';

export interface Element {
  name: string;
  icon: string;
  tone: Tone;
  /** The colour of icons on the tone. */
  sign: Tone;
}

/**
 * Takes the colours from lightest to darkest, the reverse of the order in which the fields are
 * written below. Swapping arguments goes unnoticed by the type checker, as all are strings.
 */
const pale = (shine: string, light: string, base: string, dark: string): Tone => ({
  dark,
  base,
  light,
  shine,
});
/**
 * Shared by entry 0 and the snowflake entry, so a change affects both.
 */
const snow = pale('#ffffff', '#f4f8ff', '#d5e2fb', '#8ea4d2');

/** The elements by their numbers in the tables; 0 is none. */
export const elements: readonly Element[] = [
  { name: '', icon: 'crossed-swords', tone: tones.stone, sign: snow },
  {
    name: '水系',
    icon: 'droplets',
    tone: tones.blue,
    sign: pale('#ffffff', '#e2f6ff', '#a9defe', '#4f8fd0'),
  },
  { name: '火系', icon: 'flame', tone: tones.red, sign: pale('#fffbd8', '#ffe580', '#ffb13c', '#c4560e') },
  {
    name: '雷系',
    icon: 'lightning-trio',
    tone: tones.purple,
    sign: pale('#fffde0', '#fff08a', '#ffd23e', '#b97a12'),
  },
  { name: '冰系', icon: 'snowflake-1', tone: tones.teal, sign: snow },
  {
    name: '毒系',
    icon: 'poison-bottle',
    tone: tones.green,
    sign: pale('#fbffd8', '#e4fb8e', '#b6e33f', '#5a8f16'),
  },
  {
    name: '土系',
    icon: 'stone-block',
    tone: tones.wood,
    sign: pale('#fff7e2', '#fbdfa8', '#e2b36a', '#8d5b28'),
  },
  { name: '风系', icon: 'tornado', tone: tones.gray, sign: pale('#ffffff', '#eafff2', '#b6efcf', '#549a78') },
];

/** Inhabitants who only appear by a test command. Screens have to cope with their names and messages. */
export const ODD_PEOPLE: readonly (readonly [name: string, words: string])[] = [
  ['<b><size=60>大', '<color=#ff0000>没有关上的<b>颜色</color><br/><img src="x"/> &lt; {0} %s \\n'],
  ['国'.repeat(12), '这座城墙从东边修到西边又从西边修回东边。'.repeat(25)],
  ['WWWWWWWWWWWW', 'W'.repeat(500)],
  ['👨‍👩‍👧‍👦🐉🏰', '🐉🔥🏰 👨‍👩‍👧‍👦 👍🏽 🇨🇳 '.repeat(12)],
  ['שלום مرحبا', 'מלך 123 שלום، مرحبا بالملك (3/5)! '.repeat(4)],
  ['一', '。'],
];

// How a tool hears the words after its name. Plain JavaScript, since `tools/look` runs without a loader.

/** The words after the tool's name. Asked for help, or given fewer than it needs, it says how it is used and ends. */
export function readWords(usage, least = 0) {
  const words = process.argv.slice(2);
  if (words.includes('--help')) {
    console.log(usage);
    process.exit();
  }
  if (words.length < least) refuse(usage);
  return words;
}

/** Ends the tool if there is a word that it doesn't know. */
export function expectKnown(words, known, usage) {
  const wrong = words.find(word => !known.includes(word));
  if (wrong !== undefined) refuse(`"${wrong}" is unknown.\n\n${usage}`);
}

export function refuse(answer) {
  console.error(answer);
  process.exit(1);
}

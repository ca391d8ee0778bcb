/** Reads a bonus on an attribute: `crit:20`. */
export function readGain(gain: string) {
  const [attr, amount] = gain.split(':');
  return { attr, amount: Number(amount) };
}

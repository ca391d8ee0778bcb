import { translation } from '#engine/Text/translation';

/** The names of the placeholders in a wording. */
type NamesIn<Wording extends string> = Wording extends `${string}{${infer Name}}${infer Rest}`
  ? Name | NamesIn<Rest>
  : never;

type Value = string | number;

/** The values that a wording needs: one for each placeholder, or any if the wording is only known at run time. */
type ValuesFor<Wording extends string> = string extends Wording
  ? [values?: Readonly<Record<string, Value>>]
  : [NamesIn<Wording>] extends [never]
    ? []
    : [values: Readonly<Record<NamesIn<Wording>, Value>>];

/**
 * A text of the code in the player's language: `say('还剩{n}次', { n })`. It is known by its Chinese wording and
 * translated in `resources/Lang/fixed`.
 */
export function say<const Wording extends string>(wording: Wording, ...[values]: ValuesFor<Wording>): string {
  const text = translation.of(wording);
  if (!values) return text;
  const known: Readonly<Record<string, Value>> = values;
  return text.replace(/\{(\w+)\}/g, (place, name) => String(known[name] ?? place));
}

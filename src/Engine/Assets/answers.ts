import type { AssetAnswer } from './AssetTypes';

/** The answer to a step that another one follows. An error, of either step, goes straight to the asker. */
export function followed<T>(answer: AssetAnswer<any>, next: (value: T) => void): AssetAnswer<T> {
  return (error, value) => {
    if (error) answer(error, null);
    else attempt(answer, () => next(value!));
  };
}

/** The answer to a step whose result only needs another form. */
export function mapped<T, Result>(
  answer: AssetAnswer<Result>,
  convert: (value: T) => Result,
): AssetAnswer<T> {
  return followed(answer, value => answer(null, convert(value)));
}

/**
 * Does a step for each item and answers when all are done: with the results in the order of the items or, if
 * one failed, with the first error. One that fails does not keep back the others.
 */
export function forAll<Item, T>(
  items: readonly Item[],
  step: (item: Item, answer: AssetAnswer<T>) => void,
  answer: AssetAnswer<T[]>,
): void {
  const results: T[] = [];
  let left = items.length;
  let failure: Error | null = null;
  if (left === 0) answer(null, results);
  items.forEach((item, index) => {
    step(item, (error, result) => {
      failure ??= error;
      results[index] = result!;
      if (--left === 0) answer(failure, failure ? null : results);
    });
  });
}

/** Does a step that answers; what it throws is an answer too. */
export function attempt(answer: AssetAnswer<any>, step: () => void): void {
  try {
    step();
  } catch (error) {
    answer(error instanceof Error ? error : new Error(String(error)), null);
  }
}

/** The whole numbers from the first to the last: most tables have a row for each. */
export const levels = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);

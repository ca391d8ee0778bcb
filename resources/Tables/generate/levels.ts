/** All integers from the first to the last, since most tables have a row for each level. */
export const levels = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);

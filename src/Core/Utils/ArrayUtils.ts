import { MathUtils } from './MathUtils';

export class ArrayUtils {
  /** Cuts a list into rows of a size; the last row holds the rest. */
  static convert2Array<T>(list: readonly T[], size: number): T[][] {
    const rows: T[][] = [];
    for (let start = 0; start < list.length; start += size) rows.push(list.slice(start, start + size));
    return rows;
  }

  static randomAverage<T>(list: readonly T[] | null): T | null {
    return MathUtils.randomAverage(list);
  }
}

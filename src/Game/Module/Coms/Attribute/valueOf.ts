/** An attribute of a table row or of battle attributes; 0 where there is no such field. */
export function valueOf(record: object, attr: string): number {
  return (record as Record<string, number | undefined>)[attr] ?? 0;
}

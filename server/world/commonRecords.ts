import { isMap } from './maps';
import type { Watched } from './Watched';
import type { Common } from './World';

/** The shared records without their lists, of which it only holds the lengths. */
export const COMMON = 'common';

/** A placeholder for a list whose members have records of their own. */
interface Members {
  members: number;
}

/** The changed records by name. A change in one guild does not save the others. */
export function changedRecords({ source, changedParts }: Watched<Common>): Record<string, object> {
  const rest: Record<string, unknown> = { ...source };
  const records: Record<string, object> = { [COMMON]: rest };
  for (const [key, part] of Object.entries(source)) {
    if (!Array.isArray(part) || !part.every(isMap)) continue;
    rest[key] = { members: part.length } satisfies Members;
    for (const [index, member] of part.entries()) {
      if (changedParts.has(member)) records[nameOf(key, index)] = member;
    }
  }
  return records;
}

/** Reads the records back. Members whose record is lost are missing. */
export function readCommon(read: (name: string) => object | null): Common | null {
  const common = read(COMMON) as Record<string, unknown> | null;
  for (const [key, part] of Object.entries(common ?? {})) {
    if (!isMap(part) || !('members' in part)) continue;
    const members = Array.from({ length: part['members'] }, (_, index) => read(nameOf(key, index)));
    common![key] = members.filter(member => member !== null);
  }
  return common as Common | null;
}

function nameOf(key: string, index: number): string {
  return `${COMMON} ${key} ${index}`;
}

import { EntryCfg } from '../../../Config/EntryCfg';
import type { EntryData } from '../../../Config/Item/EntryData';
import { RefineCfg } from '../../../Config/RefineCfg';
import type { FabaoInfo } from '../../../Info/FabaoInfo';

export enum EntryKind {
  Ordinary,
  /** Can be locked against refining. */
  Special,
  /** Room for one that the piece has not got yet. */
  Missing,
  /** The piece cannot have any. */
  None,
}

/** A line in the list of what refining has given to a piece. */
export interface EntryLine {
  readonly kind: EntryKind;
  readonly entry: EntryData | null;
  /** Whether it stays as it is; null where that cannot be chosen. */
  readonly isLocked: boolean | null;
  /** Whether it is better than what the piece has of its kind. */
  readonly isBetter: boolean;
}

/** What a piece has, and the room that is left. */
export function currentEntries({ sid, ext }: FabaoInfo): EntryLine[] {
  const lines = [
    ...entriesOf(ext?.rfId1).map(entry => line(EntryKind.Ordinary, entry)),
    ...entriesOf(ext?.rfId2).map(entry =>
      line(EntryKind.Special, entry, ext?.lockId?.includes(entry.id) ?? false),
    ),
  ];
  return fill(lines, sid);
}

/** What the last refining has brought; nothing once it is decided. */
export function pendingEntries({ sid, ext }: FabaoInfo): EntryLine[] {
  const owned = entriesOf(ext?.rfId1);
  const isBetter = ({ group, param }: EntryData) => {
    const same = owned.find(entry => entry.group === group);
    return same !== undefined && Number(param) > Number(same.param);
  };
  const lines = [
    ...entriesOf(ext?.nrfId1).map(entry => line(EntryKind.Ordinary, entry, null, isBetter(entry))),
    ...entriesOf(ext?.nrfId2).map(entry => line(EntryKind.Special, entry)),
  ];
  return lines.length > 0 ? fill(lines, sid) : [];
}

function entriesOf(ids: readonly number[] = []): EntryData[] {
  return ids.flatMap(id => EntryCfg.ins.getData(id) ?? []);
}

function line(
  kind: EntryKind,
  entry: EntryData | null = null,
  isLocked: boolean | null = null,
  isBetter = false,
): EntryLine {
  return { kind, entry, isLocked, isBetter };
}

function fill(lines: EntryLine[], fabaoId: number): EntryLine[] {
  const room = RefineCfg.ins.getEntryMaxCount(fabaoId) - lines.length;
  return [...lines, ...Array.from({ length: Math.max(0, room) }, () => line(EntryKind.Missing))];
}

/** The single line of a piece that cannot have any. */
export const NO_ENTRIES: readonly EntryLine[] = [line(EntryKind.None)];

import { ChapterType } from '#game/Config/Ids/ChapterType';
import type { ChapterMap } from '#game/Config/Item/ChapterMap';
import type { AssetPaths } from './assetPaths';
import { checkReferences, type Sources } from './checkReferences';
import { checkRows } from './checkRows';
import type { GameTables } from './readTables';
import { checkShards } from './rules/checkShards';
import { checkSlots } from './rules/checkSlots';
import { checkWorth } from './rules/checkWorth';
import { checkEncounters } from './rules/encounters';
import { checkMap, checkPath } from './rules/maps';
import { checkPromises } from './rules/promises';
import { complain, TypedTables } from './TypedTables';

/** All errors in the tables, one sentence each. Tables that do not exist yet are not reported. */
export function checkTables(source: GameTables, assets: AssetPaths): string[] {
  const tables = new TypedTables(source);
  const sources = { tables, documents: source.documents, assets };
  return [
    ...source.faults,
    ...checkRows(tables),
    ...checkReferences(sources),
    ...checkDocuments(sources),
    ...checkEncounters(tables),
    ...checkPromises(tables),
    ...checkShards(tables),
    ...checkSlots(tables),
    ...checkWorth(tables),
  ];
}

function checkDocuments({ tables, documents }: Sources): string[] {
  const read = (name: string) => JSON.parse(documents.get(name) ?? 'null');
  const withSideLane = new Set(
    tables
      .rows('chapterRound')
      .filter(({ data }) => data.sideMonsters.length > 0)
      .map(({ data }) => data.chapterId),
  );

  const faults = tables.rows('chapter').flatMap(chapter => {
    const { id, type, map } = chapter.data;
    const content: ChapterMap | null = read(map);
    const found = content ? checkMap(content, { id, type, hasSideLane: withSideLane.has(id) }) : [];
    return found.map(fault => complain('chapter', chapter, 'map', `${map}: ${fault}`));
  });

  const arena = tables.rows('chapter').find(({ data }) => data.type === ChapterType.Arena);
  const arenaMap: ChapterMap | null = arena && read(arena.data.map);
  if (!arenaMap) return faults;
  const paths = tables.rows('arenaRobotPath').flatMap(row => {
    const found = checkPath(read(row.data.path) ?? [], arenaMap);
    return found.map(fault => complain('arenaRobotPath', row, 'path', `${row.data.path}: ${fault}`));
  });
  return [...faults, ...paths];
}

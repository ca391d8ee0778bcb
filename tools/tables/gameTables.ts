import { RESOURCES } from '../resources/folder';
import { generators } from './generators';
import { type GameTables, readTables } from './readTables';

/** The game's own tables. */
export function readGameTables(): GameTables {
  return readTables(RESOURCES, generators);
}

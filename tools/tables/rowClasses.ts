/*
 * Builds the map from table names to row classes by importing every module in the folder whose
 * name ends in "Data.ts". The await at the top level makes importers wait until the map is
 * complete.
 */
import { readdirSync } from 'node:fs';
import { FixedTextData } from '#core/Config/FixedTextData';
import { LangData } from '#core/Config/LangData';
import type { RowClass } from '#core/Config/TableRow';

const FOLDER = new URL('../../src/Game/Config/Item/', import.meta.url);

const files = readdirSync(FOLDER).filter(name => name.endsWith('Data.ts'));
const modules = await Promise.all(files.map(name => import(new URL(name, FOLDER).href)));
/**
 * Every export of these modules is taken for a row class, so they shouldn't export anything else
 * at run time.
 */
const classes: RowClass<any>[] = modules.flatMap(module => Object.values<any>(module));

/** The row class of every table of the game. */
export const rowClasses: ReadonlyMap<string, RowClass<any>> = new Map(
  [LangData, FixedTextData, ...classes].map(type => [type.cfgFile, type]),
);

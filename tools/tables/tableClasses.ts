import { readdirSync } from 'node:fs';
import type { AbsConfig, IdRow } from '#core/Config/AbsConfig';

const FOLDER = new URL('../../src/Game/Config/', import.meta.url);

const files = readdirSync(FOLDER).filter(name => name.endsWith('Cfg.ts'));
const modules = await Promise.all(files.map(name => import(new URL(name, FOLDER).href)));

/** The classes through which the game asks its tables. */
export const tableClasses: { ins: AbsConfig<IdRow> }[] = modules.flatMap(module =>
  Object.values<any>(module),
);

import { CfgTextAnalysis } from './CfgTextAnalysis';

const FIRST_RECORD = 2;

/**
 * A parsed table. The first line holds the names of the columns, the second their types, and every other line a record.
 * Lines end with CR LF, and cells are separated by tabs.
 */
export class CfgTextData {
  /** The values of each record, in the order of the requested columns; undefined for missing columns. */
  readonly children: unknown[][] = [];

  constructor(text: string, columns: readonly string[]) {
    const lines = text.split('\r\n');
    const places = new Map(lines[0].split('\t').map((name, place) => [name, place]));
    const types = (lines[1] ?? '').split('\t');
    const readers = columns.map(name => {
      const place = places.get(name);
      return place === undefined ? null : { place, read: CfgTextAnalysis.getReader(types[place] ?? '') };
    });

    for (let line = FIRST_RECORD; line < lines.length; line++) {
      const cells = lines[line].split('\t');
      this.children.push(readers.map(reader => reader?.read(cells[reader.place] ?? '')));
    }
  }
}

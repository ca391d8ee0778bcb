import { tableRow } from '#core/Config/TableRow';

/** A badge for a job, a camp or the kind of a monster. */
export class TagData extends tableRow('tag', {
  id: 'int',
  icon: 'string',
  background: 'string',
  tag: 'text',
  langTagId: 'int?',
  tagColor: 'color',
  outlineColor: 'color',
}) {}

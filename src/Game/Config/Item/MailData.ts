import { tableRow } from '#core/Config/TableRow';

/** A letter of the game. */
export class MailData extends tableRow('mail', {
  id: 'int',
  mailId: 'int',
  language: 'int?',
  title: 'string',
  /** Rich text with placeholders. */
  context: 'string',
}) {}

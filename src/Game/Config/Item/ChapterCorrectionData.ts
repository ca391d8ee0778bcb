import { tableRow } from '#core/Config/TableRow';

/** Texts and tags that the server can put in place of a chapter's own. */
export class ChapterCorrectionData extends tableRow('chapterCorrection', {
  id: 'int',
  chapterId: 'int?',
  heroBuffs: 'ints?',
  monsterBuffs: 'ints?',
  tag: 'ints',
  feature: 'text',
  langTagId: 'int?',
  langFeatureId: 'int?',
  title: 'text',
  tips: 'text',
}) {}

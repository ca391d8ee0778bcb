import { tableRow } from '#core/Config/TableRow';

/** Texts and tags with which the server can replace those of a chapter. */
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

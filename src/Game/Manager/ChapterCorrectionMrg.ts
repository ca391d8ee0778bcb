import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { ChapterCorrectionCfg } from '../Config/ChapterCorrectionCfg';
import type { ChapterCorrectionData } from '../Config/Item/ChapterCorrectionData';
import type { ChapterData } from '../Config/Item/ChapterData';
import type { ChapterCorrectionState } from '../Protocol/Battle';

/** The texts and tags that the server has put in place of chapters' own. */
export class ChapterCorrectionMrg {
  private static _ins: ChapterCorrectionMrg | null = null;

  /** By chapter. */
  private readonly corrections = new Map<number, ChapterCorrectionData>();

  static get ins(): ChapterCorrectionMrg {
    return (ChapterCorrectionMrg._ins ??= new ChapterCorrectionMrg());
  }

  init(list: readonly ChapterCorrectionState[]): void {
    this.corrections.clear();
    for (const { id, cid } of list) {
      const row = ChapterCorrectionCfg.ins.getData(id);
      if (row) this.corrections.set(cid, row);
    }
    GameClient.ins.onNetCmd(Command.FbCorrectionResp, this.onCorrection, this);
  }

  private onCorrection({ chapterC }: Replies[Command.FbCorrectionResp]): void {
    this.init(chapterC);
  }

  /** The row whose texts hold for a chapter. */
  getChapterData(chapter: ChapterData): ChapterData | ChapterCorrectionData {
    return this.corrections.get(chapter.id) ?? chapter;
  }

  /** Title of the rules. */
  getTitle(chapter: ChapterData): string {
    return this.getChapterData(chapter).title;
  }

  /** The rules. */
  getTips(chapter: ChapterData): string {
    return this.getChapterData(chapter).tips;
  }

  getFeature(chapter: ChapterData): string {
    return this.getChapterData(chapter).feature;
  }

  /** Tags of the cards that do well. */
  getTag(chapter: ChapterData): readonly number[] {
    return this.getChapterData(chapter).tag;
  }
}

import { AbsObject } from '#core/Base/AbsObject';
import { ActionOpenCfg } from '../Config/ActionOpenCfg';
import type { FeatureId } from '../Config/Ids/FeatureId';
import type { ActionOpenData } from '../Config/Item/ActionOpenData';
import type { FeatureControl } from './controls';
import { MrgEvent } from './Event/MrgEvent';
import { PlayerMrg } from './PlayerMrg';

/** Opens when the player has passed a chapter; other features are open from the start. */
const BY_CHAPTER = 2;

/** Opens the game's features as the player passes the chapters, and locks the buttons that lead to closed ones. */
export class ActionOpenMrg extends AbsObject {
  private static _ins: ActionOpenMrg | null = null;

  private controls: { row: ActionOpenData; control: FeatureControl }[] = [];

  static get ins(): ActionOpenMrg {
    return (ActionOpenMrg._ins ??= new ActionOpenMrg());
  }

  init(): void {
    PlayerMrg.ins.on(MrgEvent.ChapterChange, this.upControls, this);
    this.upControls();
  }

  isOpen(featureId: FeatureId): boolean {
    const row = ActionOpenCfg.ins.getData(featureId);
    return row !== null && isPassed(row);
  }

  /** Locks a control until its feature opens. A control of an unknown feature is left as it is. */
  register(featureId: number, control: FeatureControl): void {
    const row = ActionOpenCfg.ins.getData(featureId);
    if (!row) return;
    this.controls.push({ row, control });
    control.openData = row;
    control.setOpen(row.opentype !== BY_CHAPTER || isPassed(row));
  }

  private upControls(): void {
    // Rows of lists register their buttons too, and are destroyed with the list.
    this.controls = this.controls.filter(({ control }) => control.isValid);
    for (const { row, control } of this.controls) {
      if (row.opentype === BY_CHAPTER) control.setOpen(isPassed(row));
    }
  }
}

function isPassed(row: ActionOpenData): boolean {
  return row.openLevel < PlayerMrg.ins.chapter.id;
}

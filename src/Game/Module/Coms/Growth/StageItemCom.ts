import { UIComponent } from '#core/UI/UIComponent';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { outlined } from '../../../Utils/outlined';

/** What a line tells of a stage of a weapon, star chart or pet. */
export interface StageText {
  readonly stage: number;
  readonly name: string;
  readonly desc: string;
}

/** A stage and what it brings, gray until it is reached. */
export class StageItemCom extends UIComponent {
  private data: StageText | null = null;

  protected override onInit(): void {
    this.node('imgLock').active = false;
  }

  setData(data: StageText): void {
    if (data === this.data) return;
    this.data = data;
    this.part(Label, 'txtName').text = data.name;
    this.part(RichText, 'txtDesc').text = outlined(data.desc);
  }

  /** Locks it while the thing stands at a lower stage. */
  setReached(stage: number): void {
    const isLocked = (this.data?.stage ?? 0) > stage;
    this.node('imgLock').active = isLocked;
    this.setGray(isLocked);
  }
}

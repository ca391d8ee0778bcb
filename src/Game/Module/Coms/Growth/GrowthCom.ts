import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import type { Node } from '#engine/Scene/Node';
import { Alignment } from '#engine/Widgets/Alignment';
import { Label } from '#engine/Widgets/Label';
import type { ItemAmount } from '../../../Info/ItemAmount';
import { AttributeContainer } from '../Attribute/AttributeContainer';
import { ExpendsCom } from '../Currency/ExpendsCom';
import { UpgradeType } from './UpgradeType';

const LABELS: Partial<Record<UpgradeType, string>> = {
  [UpgradeType.ACTIVE]: '激活',
  [UpgradeType.LEVEL]: '升级',
  [UpgradeType.STAGE]: '升阶',
};

/** How far the list ends above the lower edge once there is no price and no button beneath it. */
const REST = 20;

export interface GrowthStep {
  readonly type: UpgradeType;
  readonly price: ItemAmount;
  /** Whether it can be taken now. */
  readonly isDue: boolean;
}

/**
 * The lower half of the screens on which something grows: its attributes now and after the next step, a list, the price
 * and the button. Tells by `Click` of a press that the bag can pay for; otherwise the bag says what is short.
 */
export class GrowthCom extends UIComponent {
  protected readonly attrs = this.addCom(AttributeContainer.create(this.node('attrs')));
  private readonly expend = this.addCom(ExpendsCom.create(this.node('expend')));

  constructor(
    view: Node,
    /** How far the list ends above the lower edge while price and button stand there. */
    private readonly room: number,
    private readonly labelName = 'txtLabel',
  ) {
    super(view);
  }

  protected override onInit(): void {
    this.onClick('btnUpgrade', this.onTouchUpgradeHandler);
  }

  /** Lists these attributes only. */
  setKeys(keys: readonly string[]): void {
    this.attrs.setKeys(keys);
  }

  /** The next values belong to something else, and come without a pulse. */
  forget(): void {
    this.attrs.clear();
  }

  setLevels(current: object, next: object | null): void {
    this.attrs.setData(current, next);
  }

  /** Null at the end of all growth. */
  setStep(step: GrowthStep | null): void {
    this.expend.active = step !== null;
    this.node('btnUpgrade').active = step !== null;
    const list = this.getComponent(Alignment, 'scroll');
    if (list) list.bottom = step ? this.room : REST;
    if (!step) return;
    this.expend.setData(step.price);
    this.part(Label, `btnUpgrade/Background/${this.labelName}`).text = this.labelOf(step.type);
    this.node('btnUpgrade/Background/reddot').active = step.isDue;
  }

  protected labelOf(type: UpgradeType): string {
    return say(LABELS[type] ?? '');
  }

  private onTouchUpgradeHandler(): void {
    if (this.expend.pay()) this.emit(UIEvent.Click, this);
  }
}

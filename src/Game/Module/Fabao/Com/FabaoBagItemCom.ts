import { FabaoItemCom } from './FabaoItemCom';

/** A piece in the bag, with an arrow while it is better than what the king wears. */
export class FabaoBagItemCom extends FabaoItemCom {
  protected override onInit(): void {
    super.onInit();
    this.hideArrow();
  }

  showArrow(): void {
    this.node('imgArrow').active = true;
  }

  hideArrow(): void {
    this.node('imgArrow').active = false;
  }
}

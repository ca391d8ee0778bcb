import { FabaoItemCom } from './FabaoItemCom';

/** A piece with a mark while it is to be broken up. */
export class FabaoBreakupItemCom extends FabaoItemCom {
  get selected(): boolean {
    return this.node('ndSelectedCheck').active;
  }

  set selected(value: boolean) {
    this.node('ndSelectedbg').active = value;
    this.node('ndSelectedCheck').active = value;
  }
}

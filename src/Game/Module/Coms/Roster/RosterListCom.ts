import { RosterSectionCom } from './RosterSectionCom';

/** A list in a roster. It leaves no gap while it is empty, and is back with its first entry. */
export abstract class RosterListCom<Info> extends RosterSectionCom<Info> {
  override refresh(): void {
    super.refresh();
    this.active = this.infos.length > 0;
  }
}

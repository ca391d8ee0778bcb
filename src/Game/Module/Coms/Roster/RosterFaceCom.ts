import { UIComponent } from '#core/UI/UIComponent';

/** A card or pet as the rosters show it. */
export abstract class RosterFaceCom<Info> extends UIComponent {
  private _info: Info | null = null;

  /** What never changes of it. */
  protected abstract drawLook(info: Info): void;
  /** Its level, and how near the next one is. */
  protected abstract drawGrowth(info: Info): void;

  get info(): Info | null {
    return this._info;
  }

  setInfo(info: Info | null): void {
    this.active = info !== null;
    const isOther = info !== this._info;
    this._info = info;
    if (!info) return;
    if (isOther) this.drawLook(info);
    this.drawGrowth(info);
  }
}

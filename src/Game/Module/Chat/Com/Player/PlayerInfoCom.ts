import { UIComponent } from '#core/UI/UIComponent';
import type { RoleProfile } from '../../../../Protocol/Role';

/** A page of another player's card. */
export abstract class PlayerInfoCom extends UIComponent {
  private _data: RoleProfile | null = null;

  get data(): RoleProfile | null {
    return this._data;
  }

  setData(profile: RoleProfile): void {
    this._data = profile;
    this.refresh(profile);
  }

  protected abstract refresh(profile: RoleProfile): void;
}

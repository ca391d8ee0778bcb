/*
 * Turns the id of a guild's flag into the atlas path of its picture.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { GangIconData } from './Item/GangIconData';

/** The flags of guilds. */
export class GangIconCfg extends AbsConfig<GangIconData> {
  static get ins(): GangIconCfg {
    return GangIconCfg.only(GangIconCfg, GangIconData);
  }

  /**
   * An unknown id gives an empty string, not null.
   */
  getIconById(id: number): string {
    const flag = this.getData(id);
    return flag ? `Atlas/Gang/${flag.icon}` : '';
  }
}

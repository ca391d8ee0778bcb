/*
 * Turns the id of a head into the atlas path of its picture.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { HeadData } from './Item/HeadData';

/** The heads that players can choose. */
export class HeadCfg extends AbsConfig<HeadData> {
  static get ins(): HeadCfg {
    return HeadCfg.only(HeadCfg, HeadData);
  }

  /**
   * Empty when the table has no such head, so check before loading.
   */
  getIcon(id: number): string {
    const head = this.getData(id);
    return head ? `Atlas/Head/${head.icon}` : '';
  }
}

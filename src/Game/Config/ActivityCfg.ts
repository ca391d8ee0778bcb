import { AbsConfig } from '#core/Config/AbsConfig';
import { ActivityData } from './Item/ActivityData';

/** The events that the server opens and closes. */
export class ActivityCfg extends AbsConfig<ActivityData> {
  static get ins(): ActivityCfg {
    return ActivityCfg.only(ActivityCfg, ActivityData);
  }

  getIdListByType(type: number): number[] {
    return this.list.filter(row => row.type === type).map(row => row.id);
  }
}

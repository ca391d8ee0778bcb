import type { Node } from '#engine/Scene/Node';
import { FeatureId } from '../../../Config/Item/FeatureId';
import type { TabColors } from '../../Coms/Button/TabButtonCom';
import { TabsCom } from '../../Coms/Button/TabsCom';

const OTHERS: TabColors = ['#D9CCF5', '#45336A'];
const SELECTED: TabColors = ['#FFFFFF', '#8A4407'];

/** The tabs of an arena screen. */
export class ArenaTabsCom extends TabsCom {
  constructor(view: Node, group: string) {
    super(view, group, index => FeatureId.GiftPacks + index, { others: OTHERS, selected: SELECTED });
  }
}

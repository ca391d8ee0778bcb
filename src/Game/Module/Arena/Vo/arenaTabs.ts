import { FeatureId } from '../../../Config/Ids/FeatureId';
import type { TabsOptions } from '../../Coms/Button/TabsCom';

/** How the tabs of the arena's screens look, and what opens them. */
export const ARENA_TABS: TabsOptions = {
  features: [FeatureId.GiftPacks, FeatureId.DailyOffers],
  others: ['#D9CCF5', '#45336A'],
  selected: ['#FFFFFF', '#8A4407'],
};

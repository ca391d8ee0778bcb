/** The events by which records, and some managers and battle objects, announce their changes. */
export const InfoEvent = {
  Changed: 'IFE_EVENT_CHANGE',
  TimeChanged: 'IFE_EVENT_MONEY_TIME',
  LevelChanged: 'IFE_EVENT_LEVEL_CHANGE',
  StageChanged: 'IFE_EVENT_Stage_CHANGE',
  CampChanged: 'IFE_EVENT_Camp_CHANGE',
  CountChanged: 'IFE_EVENT_Count_CHANGE',
  AwardChanged: 'IFE_EVENT_Award_CHANGE',
  PowerChanged: 'IFE_EVENT_POWER_CHANGE',
  PowerMaxChange: 'PowerMaxChange',
  MoneyChanged: 'IFE_EVENT_MONEY_CHANGE',
  HPChanged: 'IFE_EVENT_HP_CHANGE',
  StateChanged: 'IFE_EVENT_STATE_CHANGE',
  JobAdditionChanged: 'IFE_EVENT_JOBADDITION_CHANGED',
  RedDotStateChanged: 'IFE_EVENT_REDDOTSTATE_CHANGE',
  ItemExtChanged: 'ItemExtChanged',
  ItemEntryLocked: 'ItemEntryLocked',
  ItemEntryUnlocked: 'ItemEntryUnlocked',
} as const;

declare module '../Base/AbsObject' {
  interface ObjectEvents {
    /** With the instance id if an item emits it. */
    [InfoEvent.CountChanged]: [itemId?: number];
    /** Emitted by a unit in battle: the hit points it has lost; negative if it was healed. */
    [InfoEvent.HPChanged]: [lost: number];
    [InfoEvent.CampChanged]: [camp: number];
  }
}

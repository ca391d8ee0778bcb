import type { ActionOpenData } from '../Config/Item/ActionOpenData';

// What managers know of the screens' controls, which they drive without knowing the screens.

/** A main tab that can show that something waits behind it. */
export interface RedDotTab {
  setReddot(on: boolean): void;
}

/** The card tab also marks an open slot that holds no card. */
export interface FlagTab extends RedDotTab {
  setFlagState(on: boolean): void;
}

/** A control that leads to a feature, and is locked until the feature opens. */
export interface FeatureControl {
  /** False once its screen has destroyed it. */
  readonly isValid: boolean;
  openData: ActionOpenData | null;
  setOpen(on: boolean): void;
}

/** A control that leads to an event, and is there only while the event is open. */
export interface EventControl {
  readonly isValid: boolean;
  isActivity: boolean;
}

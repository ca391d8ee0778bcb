import type { DataOf, PanelName } from '#core/Manager/UIMrg';

/** How a panel is shown with something in it: to tests, and to those who want to look at it. */
export interface Sample<Data = any> {
  /** A player who has just begun, or one who has come far and owns a little of everything; the latter if not given. */
  role?: SampleRole;
  /** Orders to the server before the panel is shown: "mail 3". */
  orders?: string[];
  /** What the panel is shown with, made after the orders. */
  data?: () => Data;
  /** What the player presses then, by paths of names from the panel's view: "root/tabs/tab1". */
  taps?: string[];
  /** What happens to the panel after that. */
  event?: () => void;
}

export type SampleRole = 'new' | 'grown';

/** Samples by the panel's name; further ones of the same panel have a word behind it: "MailPanel:empty". */
export type Samples = { [Name in PanelName]?: Sample<DataOf<Name>> } & {
  [Name in PanelName as `${Name}:${string}`]?: Sample<DataOf<Name>>;
};

/** Makes a new player one who has come far: what he owns takes as much room as it ever does, up to shards in their hundreds. */
export const GROWTH = [
  'chapter 12',
  ...['1 876543', '2 123456', '7 50000', '9 50000', '12 50000'].map(things => `additem ${things}`),
  ...[102, 105, 108, 110, 112, 114].map(shard => `additem ${shard} 789`),
];

/** All samples of the game. Each feature has its own file in `kit/samples`. */
export const samples: Record<string, Sample> = Object.assign(
  {},
  ...Object.values(import.meta.glob<Samples>('./samples/*.ts', { eager: true, import: 'default' })),
);

/** The panel that a sample's name speaks of. */
export function panelOf(sample: string): PanelName {
  return sample.split(':')[0] as PanelName;
}

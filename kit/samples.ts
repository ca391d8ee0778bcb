import type { DataOf, PanelName } from '#core/Manager/UIMrg';

/** How to show a panel with content, for tests and for `tools/look`. */
export interface Sample<Data = any> {
  /** A new player, or by default an advanced one who owns a little of everything. */
  role?: SampleRole;
  /** Test commands that are sent before the panel is shown: "mail 3". */
  orders?: string[];
  /** The panel's data, created after the test commands. */
  data?: () => Data;
  /** What is pressed then, by paths of names from the panel's view: "root/tabs/tab1". */
  taps?: string[];
  /** What happens after that. */
  event?: () => void;
}

export type SampleRole = 'new' | 'grown';

/** Samples by the name of the panel. Additional ones for the same panel have a suffix: "MailPanel:empty". */
export type Samples = { [Name in PanelName]?: Sample<DataOf<Name>> } & {
  [Name in PanelName as `${Name}:${string}`]?: Sample<DataOf<Name>>;
};

/** Turns a new player into an advanced one, whose possessions need as much room on the screens as they ever do. */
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

/** The panel to which a sample belongs. */
export function panelOf(sample: string): PanelName {
  return sample.split(':')[0] as PanelName;
}

import type { UIPanel } from '#core/UI/UIPanel';

/**
 * What others expect of the panels that they open by name and that are still to come. Whoever writes one declares
 * its class in `Panels` and takes it out here.
 */
interface NamedPanels {
  // Tutorial
  /** The guide's id. */
  GuidePanel: UIPanel<number>;
  WeakGuidePanel: UIPanel;
}

declare module '#core/Manager/UIMrg' {
  interface Panels extends NamedPanels {}
}

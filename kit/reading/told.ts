import { beforeAll, beforeEach, vi } from 'vitest';
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';

/** The tips that have been shown since the test began. */
export function toldTips(): string[] {
  const tips: string[] = [];
  beforeAll(() => void vi.spyOn(GeneralTips, 'show').mockImplementation(text => void tips.push(text)));
  beforeEach(() => void tips.splice(0));
  return tips;
}

/** The panels that would have been shown since the test began. */
export function shownPanels(): unknown[] {
  const panels: unknown[] = [];
  beforeAll(() => void vi.spyOn(UIMrg, 'show').mockImplementation(panel => void panels.push(panel)));
  beforeEach(() => void panels.splice(0));
  return panels;
}

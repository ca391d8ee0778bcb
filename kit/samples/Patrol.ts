import { TimeMrg } from '#core/Manager/TimeMrg';
import { PatrolMrg } from '#game/Manager/PatrolMrg';
import type { Samples } from '../samples';

/** The patrol after a number of hours, with some quick patrols used. */
function patrol(hours: number, qc: number): null {
  PatrolMrg.ins.init({ qc, rt: TimeMrg.serverTime - hours * 3600_000, chapter: 11 });
  return null;
}

export default {
  PatrolPanel: {},
  'PatrolPanel:new': { role: 'new' },
  'PatrolPanel:full': { data: () => patrol(13, 2) },
  'PatrolPanel:tired': { data: () => patrol(5, 4) },
} satisfies Samples;

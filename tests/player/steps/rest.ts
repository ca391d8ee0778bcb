import { PlayerMrg } from '#game/Manager/PlayerMrg';
import type { Step } from '../Player';

const MINUTE = 60_000;

const power = () => PlayerMrg.ins.power;

/** Stamina is used and restored. */
export const rest: readonly Step[] = [
  ['is worn out', power, player => player.order('power -100000')],
  ['recovers with time', power, player => player.world.pass(11 * MINUTE)],
  ['is well again', power, player => player.order('power 1000')],
];

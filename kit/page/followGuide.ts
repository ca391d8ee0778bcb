import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { Follower } from '../browser/Follower';
import { hurry } from './hurry';
import { pointer } from './pointer';

/** Does with the visitor's pointer what the tutorial shows, until a guide is done. */
export function followGuide(guide: number): Promise<void> {
  return hurry(wait => new Follower(wait, pointer).follow(() => !PlayerMrg.ins.hasGuide(guide)));
}

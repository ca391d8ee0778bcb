import { Node } from '#engine/Scene/Node';
import { SceneMrg } from '#game/Manager/SceneMrg';
import { skipGuides } from '../visit/skipGuides';

/** Lets a player enter battles without the tutorials of the first ones. */
export function openBattles(): void {
  SceneMrg.ins.init(new Node('Scene'));
  skipGuides();
}

import { Node } from '#engine/Scene/Node';
import { GuideId } from '#game/Config/Ids/GuideId';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { SceneMrg } from '#game/Manager/SceneMrg';

const GUIDES = [GuideId.FirstBattle, GuideId.Cards, GuideId.Land, GuideId.PetSkills];

/** Lets a player who has logged in go into battles, without the lessons of the first ones. */
export function openBattles(): void {
  SceneMrg.ins.init(new Node('Scene'));
  for (const guide of GUIDES) PlayerMrg.ins.guideComplete(guide);
}

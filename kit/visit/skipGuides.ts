import { GuideId } from '#game/Config/Ids/GuideId';
import { PlayerMrg } from '#game/Manager/PlayerMrg';

const GUIDES = [GuideId.FirstBattle, GuideId.Cards, GuideId.Land, GuideId.PetSkills];

/** Lets a player who has logged in go his own ways: he has had all lessons. */
export function skipGuides(): void {
  for (const guide of GUIDES) PlayerMrg.ins.guideComplete(guide);
}

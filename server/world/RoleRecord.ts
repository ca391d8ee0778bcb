import type {
  ArtifactState,
  CardState,
  FabaoSlotState,
  FashionState,
  FormationState,
  PetState,
} from '#game/Manager/LoginRespData';
import { mainChapter } from './mainChapter';
import type { Role } from './Role';
import type { World } from './World';

/** A role as others meet it in a battle. */
export interface RoleRecord {
  /** 0 for a player; a robot's way of playing otherwise. */
  robot: number;
  rid: number;
  name: string;
  head: number;
  si: number;
  rsi: number;
  /** The king's level. */
  lv: number;
  /** The main chapter that it has reached. */
  chapter: number;
  /** Its deployed cards, and the pets that fight. */
  card: CardState[];
  pet: PetState[];
  fabao: FabaoSlotState[];
  artifact: ArtifactState[];
  formation: FormationState[];
  fashion: FashionState;
}

export function recordOf(role: Role, world: World): RoleRecord {
  const { rid, name, head, si, rsi, lv, card, pet, fabao, data } = world.describe(role);
  const { artifact, formation, fashion } = data;
  const deployed = <T extends { slot: number }>(list: T[]) =>
    list.filter(({ slot }) => slot > 0).sort((a, b) => a.slot - b.slot);
  return {
    ...{ robot: 0, rid, name, head, si, rsi, lv, chapter: mainChapter(role) },
    ...{ card: deployed(card), pet: deployed(pet), fabao, artifact, formation, fashion },
  };
}

import { UIMrg } from '#core/Manager/UIMrg';
import { Command } from '#core/Net/Command';
import { ChapterType } from '#game/Config/Ids/ChapterType';
import type { ChapterData } from '#game/Config/Item/ChapterData';
import { SceneMrg } from '#game/Manager/SceneMrg';
import { TeamMrg } from '#game/Manager/TeamMrg';
import type { TestWorld } from '#kit/world';
import { namedInhabitants } from '../../../server/features/company/inhabitants';
import { enterTeam, teamOf } from '../../../server/features/company/teams';

/** The rival with the same rank as the player. */
const EQUAL = 1;

/** Enters a battle in the way that its kind requires, and waits for its screen. */
export async function enter(chapter: ChapterData, world: TestWorld): Promise<void> {
  if (chapter.type === ChapterType.Coop) await enterWithPartner(chapter, world);
  else if (chapter.type === ChapterType.Arena) await enterArena(chapter, world);
  else SceneMrg.ins.enterScene(chapter.id);
  await world.until(() => UIMrg.getPanel('BattlePanel')?.battle?.selfOpr != null, 'the battle');
}

async function enterArena({ id }: ChapterData, world: TestWorld): Promise<void> {
  await world.ask(Command.ArenaMatchReq);
  const { role } = (await world.ask(Command.ArenaSelectRivalReq, { idx: EQUAL }))!;
  SceneMrg.ins.enterScene(id, role);
}

/** A computer partner joins, as if no player had answered. */
async function enterWithPartner({ id, chapterLimit }: ChapterData, world: TestWorld): Promise<void> {
  TeamMrg.ins.createrTeam(id);
  await world.settle();
  const partner = namedInhabitants().find(({ chapter }) => chapter === chapterLimit + 1)!;
  enterTeam(teamOf(world.role.rid, world.server.world)!, partner.rid, world.server.world);
  await world.settle();
  TeamMrg.ins.startBattle();
}

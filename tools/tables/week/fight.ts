import { UIMrg } from '#core/Manager/UIMrg';
import type { ChapterData } from '#game/Config/Item/ChapterData';
import { PrivilegeMrg } from '#game/Manager/PrivilegeMrg';
import { SceneMrg } from '#game/Manager/SceneMrg';
import { Beginner } from '#kit/battle/Beginner';
import { enter } from '../balance/enter';
import type { Person } from './Person';

const TWICE = 2;

/** Fights a battle like a beginner, and returns whether it was won. */
export async function fight(chapter: ChapterData, { world }: Person): Promise<boolean> {
  UIMrg.closeAll();
  await enter(chapter, world);
  // Numbers and bars over the units are not needed here, and would take a third of the time.
  UIMrg.getPanel('BattlePanel')!.signs.stop();
  const beginner = new Beginner(async seconds => {
    world.game.run(seconds);
    await world.hear();
  });
  await beginner.play();
  const { win } = UIMrg.getPanel('BattleResultPanel')!.getData()!;
  if (win && PrivilegeMrg.ins.isFbDoubleReward(chapter)) SceneMrg.ins.fbAward(chapter.id, true, TWICE);
  UIMrg.closeAll();
  await world.settle();
  return win;
}

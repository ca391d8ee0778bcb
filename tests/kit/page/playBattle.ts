import { UIMrg } from '#core/Manager/UIMrg';
import { CardBattleInfo } from '#game/Info/CardBattleInfo';
import { Beginner } from '../../battle/kit/Beginner';
import { hurry } from './hurry';
import { pointer } from './pointer';

/** Plays a battle to its result with the visitor's pointer, and gives the levels of the heroes that then stand. */
export async function playBattle(): Promise<number[]> {
  await hurry(wait => new Beginner(wait, pointer).play());
  return levelsOfTowers();
}

function levelsOfTowers(): number[] {
  const cells = UIMrg.getPanel('BattlePanel')!.selfGrid.flat();
  const items = new Set(cells.map(({ data }) => data));
  return [...items].flatMap(item => (item instanceof CardBattleInfo ? item.battleLevel : []));
}

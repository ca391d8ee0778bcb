import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { stillBuilt } from './stillBuilt';

/** The card asks the server for the player before it opens. */
type PlayerCard = (new () => unknown) & { show(rid: number, si: number): void };

/** Opens the card of another player, from his role id and his server. */
export function openPlayer(rid: number, si: number): void {
  const card = ClassUtils.getClassByName<PlayerCard>('PlayerInfoPanel');
  if (card) card.show(rid, si);
  else GeneralTips.show(stillBuilt('玩家名片'));
}

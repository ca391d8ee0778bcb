import { ClassUtils } from '#core/Utils/ClassUtils';

/** The card asks the server for the player before it opens. */
type PlayerCard = (new () => unknown) & { show(rid: number, si: number): void };

/** Opens the card of another player, from his role id and his server. */
export function openPlayer(rid: number, si: number): void {
  ClassUtils.getClassByName<PlayerCard>('PlayerInfoPanel')!.show(rid, si);
}

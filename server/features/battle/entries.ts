import { Command } from '#core/Net/Command';
import type { ChapterData } from '#game/Config/Item/ChapterData';
import type { FbTypeState } from '#game/Protocol/Battle';
import type { Call } from '../../world/Call';
import { refuse } from '../../world/Refusal';
import type { Role } from '../../world/Role';
import { addPower, spendPower, takePower } from '../power';

const NO_BATTLES_LEFT = 1011;

/**
 * Uses one of today's entries, or pays for an additional one, and takes the stamina. In co-op, the stamina only counts
 * when both are there.
 */
export function payEntry(call: Call, { type, vit, times, cost, timesCost, roleCount }: ChapterData): void {
  const state = typeOf(call.role, type);
  const isBeyond = times > 0 && state !== null && state.times >= times;
  if (isBeyond && timesCost.length === 0) refuse(NO_BATTLES_LEFT);
  call.purse.spend(isBeyond ? timesCost : cost);
  if (roleCount > 1) takePower(call, vit);
  else spendPower(call, vit);
  if (!state || times === 0) return;
  state.times++;
  tellType(call, type);
}

/** Refunds the price of a battle that could not start. */
export function callOff(call: Call, { vit, cost }: ChapterData): void {
  call.purse.grant(cost, { quiet: true });
  addPower(call, vit);
}

/** A role's progress in a type of chapter, and the entries used today. */
export function typeOf({ progress }: Role, type: number): FbTypeState | null {
  return progress.types.find(({ t }) => t === type) ?? null;
}

export function tellType(call: Call, type: number): void {
  call.push(Command.FbTypeInfoResp, { info: { ...typeOf(call.role, type)! } });
}

import { Command } from '#core/Net/Command';
import type { ChapterData } from '#game/Config/Item/ChapterData';
import type { FbTypeState } from '#game/Protocol/Battle';
import type { Call } from '../../world/Call';
import { refuse } from '../../world/Refusal';
import type { Role } from '../../world/Role';
import { addPower, spendPower } from '../power';

const NO_BATTLES_LEFT = 1011;

/** Uses an entry of today or what it costs beyond them, and the stamina. */
export function payEntry(call: Call, { type, vit, times, cost, timesCost }: ChapterData): void {
  const state = typeOf(call.role, type);
  const isBeyond = times > 0 && state !== null && state.times >= times;
  if (isBeyond && timesCost.length === 0) refuse(NO_BATTLES_LEFT);
  call.purse.spend(isBeyond ? timesCost : cost);
  spendPower(call, vit);
  if (!state || times === 0) return;
  state.times++;
  tellType(call, type);
}

/** A battle has not come about: nobody can report its end, and whoever has paid for it gets that back. */
export function callOff(call: Call, { vit, cost }: ChapterData, hasPaid: boolean): void {
  call.role.progress.entered = 0;
  if (!hasPaid) return;
  call.purse.grant(cost, { quiet: true });
  addPower(call, vit);
}

/** How far a role is in a type of chapter, and what it has used today. */
export function typeOf({ progress }: Role, type: number): FbTypeState | null {
  return progress.types.find(({ t }) => t === type) ?? null;
}

export function tellType(call: Call, type: number): void {
  call.push(Command.FbTypeInfoResp, { info: { ...typeOf(call.role, type)! } });
}

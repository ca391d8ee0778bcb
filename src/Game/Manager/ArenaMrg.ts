import { AbsObject } from '#core/Base/AbsObject';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { ItemId } from '../Config/Ids/ItemId';
import type { ArenaState } from '../Protocol/Arena';

/** Remembers what the arena's screens were told last. */
export class ArenaMrg extends AbsObject {
  /** Items: the ticket, and what the arena's shop takes. */
  static readonly Token = ItemId.ArenaTicket;
  static readonly Currency = ItemId.Jade;

  private static _ins: ArenaMrg | null = null;

  private state: ArenaState | null = null;

  static get ins(): ArenaMrg {
    return (ArenaMrg._ins ??= new ArenaMrg());
  }

  init(): void {
    GameClient.ins.onNetCmd(Command.ArenaInfoResp, this.onArenaInfo, this);
  }

  /** The player's grade; 0 before the arena was asked for. */
  get grade(): number {
    return this.state?.grade ?? 0;
  }

  private onArenaInfo(state: ArenaState): void {
    this.state = state;
  }
}

import { AbsObject } from '#core/Base/AbsObject';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { ClassUtils } from '#core/Utils/ClassUtils';
import type { ArenaState } from '../Info/ArenaState';

/** Remembers what the arena's screens were told last. */
export class ArenaMrg extends AbsObject {
  /** Items: the ticket, and what the arena's shop takes. */
  static readonly Token = 31;
  static readonly Currency = 7;

  private static _ins: ArenaMrg | null = null;

  private state: ArenaState | null = null;

  static {
    ClassUtils.register('ArenaMrg', this);
  }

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

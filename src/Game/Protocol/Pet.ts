/*
 * Defines a pet's record and merges the pet commands into the protocol's maps, so the compiler can
 * tie a command to its payload.
 */
import type { Command } from '#core/Net/Command';

export interface PetState {
  pid: number;
  lv: number;
  stage: number;
  slot: number;
}

declare module '#core/Net/Protocol' {
  interface Requests {
    [Command.PetUpgradeReq]: { pid: number };
    [Command.PetStageReq]: { pid: number };
    /** As for cards. */
    [Command.PetBattleReq]: { upId: number; downId: number };
  }

  interface Replies {
    /** The pets that have changed. */
    [Command.PetChangeResp]: { list: PetState[] };
  }
}

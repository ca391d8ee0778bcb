import type { Command } from '#core/Net/Command';
import type { NetItem } from './Bag';

export interface FabaoSlotState {
  slv: number;
  item?: NetItem;
}

export interface ArtifactState {
  aid: number;
  lv: number;
  stage: number;
}

export interface FormationState {
  fid: number;
  lv: number;
  stage: number;
}

export interface FashionState {
  /** The skin that is worn. */
  id: number;
  l: { id: number; lv: number }[];
}

declare module '#core/Net/Protocol' {
  interface Requests {
    [Command.LevelUpgradeReq]: Nothing;

    // Weapons, star charts and skins

    [Command.ArtifactUpgradeReq]: { aid: number };
    [Command.ArtifactStageReq]: { aid: number };
    [Command.FormationUpgradeReq]: { fid: number };
    [Command.FormationStageReq]: { fid: number };
    [Command.FashionDressReq]: { id: number };
    [Command.FashionUpgradeReq]: { id: number };

    // Equipment: its places by their index, its pieces by their instance

    [Command.FaBaoSlotUpReq]: { idx: number };
    [Command.FaBaoRefineReq]: { id: number };
    /** `eid` is the entry that is locked or unlocked. */
    [Command.FaBaoRefineLockReq]: { id: number; eid: number };
    [Command.FaBaoRefineReplaceReq]: { id: number };
  }

  interface Replies {
    [Command.LevelUpgradeResp]: { lv: number };

    [Command.ArtifactUpgradeResp]: { aid: number; lv: number };
    [Command.ArtifactStageResp]: { aid: number; stage: number };
    [Command.FormationUpgradeResp]: { fid: number; lv: number };
    [Command.FormationStageResp]: { fid: number; stage: number };
    [Command.FashionDressResp]: { id: number };
    [Command.FashionUpgradeResp]: { id: number; lv: number };

    [Command.FaBaoSlotUpResp]: { idx: number; slv: number };
    /** The result of refining is sent with `ItemChangeResp`. */
    [Command.FaBaoRefineResp]: Nothing;
    [Command.FaBaoRefineLockResp]: Nothing;
    [Command.FaBaoRefineReplaceResp]: Nothing;
  }
}

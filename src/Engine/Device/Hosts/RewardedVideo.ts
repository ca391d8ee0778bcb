/** A rewarded video of a mini-game host. One object plays any number of videos, one after another. */
export interface RewardedVideo {
  load(): Promise<void>;
  /** Fails when no video is loaded: load one, and try again. */
  show(): Promise<void>;
  /** Hosts that are old give no result when the player closes a video. */
  onClose(listener: (result?: { isEnded: boolean }) => void): void;
  onError(listener: (error: HostError) => void): void;
}

export interface HostError {
  errMsg: string;
  errCode?: number;
}

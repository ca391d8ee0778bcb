import type { HostError, RewardedVideo } from './RewardedVideo';

export interface WeChatShareCard {
  title?: string;
  query?: string;
  imageUrlId?: string;
  imageUrl?: string;
}

/** What the game uses of the WeChat mini-game host. */
export interface WeChatHost {
  login(options: { success: (result: { code?: string }) => void; fail: (error: HostError) => void }): void;
  showShareMenu(options: { withShareTicket: boolean }): void;
  /** Asked for the card when the player shares from the host's own menu. */
  onShareAppMessage(provider: () => WeChatShareCard): void;
  shareAppMessage(card: WeChatShareCard): void;
  getLaunchOptionsSync(): { query: Record<string, string> } | undefined;
  /** The closed part of a mini game that may read the player's friends. */
  getOpenDataContext(): { postMessage(message: object): void };
  createRewardedVideoAd(options: { adUnitId?: string }): RewardedVideo;
}

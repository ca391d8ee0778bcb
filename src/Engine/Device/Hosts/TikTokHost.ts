import type { HostError, RewardedVideo } from './RewardedVideo';

/** How the player came into the game this time. */
export interface TikTokLaunch {
  query?: Record<string, string>;
  refererInfo?: object;
  scene?: string;
  launch_from?: string;
  /** "sidebar_card" when the game was opened from the host's side bar. */
  location?: string;
}

interface Answers<T> {
  success?: (result: T) => void;
  fail?: (error: HostError) => void;
}

/** What the game uses of the TikTok mini-game host. */
export interface TikTokHost {
  /** `force` shows the host's login where the player has none yet. */
  login(options: { force: boolean } & Answers<{ code?: string; anonymousCode?: string }>): void;
  onShow(listener: (launch: TikTokLaunch) => void): void;
  checkScene(options: { scene: 'sidebar' } & Answers<{ isExist: boolean }>): void;
  navigateToScene(options: { scene: 'sidebar' } & Answers<object>): void;
  shareAppMessage(
    options: { channel: 'invite'; title?: string; query: string; imageUrl?: string } & Answers<object>,
  ): void;
  createRewardedVideoAd(options: { adUnitId: string }): RewardedVideo;
}

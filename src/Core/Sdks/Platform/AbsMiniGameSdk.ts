import { runSafely } from '#engine/Base/reportError';
import type { RewardedVideo } from '#engine/Device/Hosts/RewardedVideo';
import { Logger } from '../../Base/Logger';
import { SoundMrg } from '../../Manager/SoundMrg';
import { AbsSDK, type VideoCallback } from '../AbsSDK';

/** The stages of a rewarded video that an adapter may react to. */
export enum VideoAdEvent {
  Asked = 0,
  Watched = 1,
  Closed = 2,
}

/** The rewarded videos of the mini-game hosts, which all work alike. */
export abstract class AbsMiniGameSdk extends AbsSDK {
  private video: RewardedVideo | null = null;

  protected onVideoAdEvent(_event: VideoAdEvent): void {}

  /** The host's video object for the unit id; null if there can be none. */
  protected abstract createVideo(): RewardedVideo | null;

  override showVideoAd(callback: VideoCallback, target: unknown): void {
    if (!this.adUnitId || this.isAdFree) {
      callback.call(target, true);
      return;
    }
    if (this.isVideoPlaying) return;
    SoundMrg.pauseMusic();
    this.videoCallback = callback;
    this.videoTarget = target;
    this.isVideoPlaying = true;
    this.onVideoAdEvent(VideoAdEvent.Asked);
    this.playVideo().catch(() => {
      Logger.log('激励视频 广告显示失败');
      this.completeVideo(false);
    });
  }

  videoAdBuy(_kind: unknown, _id: unknown, callback: VideoCallback, target: unknown): void {
    this.showVideoAd(callback, target);
  }

  protected checkVideoInit(): void {
    if (this.video) return;
    this.video = this.createVideo();
    this.video?.onClose(result => {
      const isWatched = result?.isEnded ?? true;
      this.completeVideo(isWatched);
      if (isWatched) this.onVideoAdEvent(VideoAdEvent.Watched);
      this.onVideoAdEvent(VideoAdEvent.Closed);
    });
    this.video?.onError(error => {
      Logger.log('videoAd onError', error);
      this.completeVideo(false);
    });
  }

  private async playVideo(): Promise<void> {
    if (!this.video) throw new Error('no video');
    try {
      await this.video.show();
    } catch {
      await this.video.load();
      // Meanwhile the host may have reported the failure itself, and the game has gone on.
      if (this.isVideoPlaying) await this.video.show();
    }
  }

  private completeVideo(success: boolean): void {
    // Hosts may report the same failure twice.
    if (!this.isVideoPlaying) return;
    SoundMrg.resumeMusic();
    runSafely(() => this.showVideoAdComplete(this.videoCallback, this.videoTarget, success));
  }
}

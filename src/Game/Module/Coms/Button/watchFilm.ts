import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { replyTo } from '#core/Net/replyTo';
import type { VideoCallback } from '#core/Sdks/AbsSDK';
import { GameSDK } from '#core/Sdks/GameSDK';
import type { UIComponent } from '#core/UI/UIComponent';

/** Plays a film that the server rewards. If the connection was lost meanwhile, the reward is asked for once it is back. */
export function watchFilm(onEnd: VideoCallback, screen: UIComponent): void {
  GameSDK.showVideoAd(isWatched => {
    const tell = () => {
      if (screen.isValid) onEnd.call(screen, isWatched);
    };
    if (GameClient.ins.connected) tell();
    else GameClient.ins.once(replyTo(Command.LoginResp), tell);
  }, screen);
}

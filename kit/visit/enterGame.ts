import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { LangCfg } from '#core/Config/LangCfg';
import { LanguageEnum } from '#core/LanguageEnum';
import { DataMrg } from '#core/Manager/DataMrg';
import { adapters } from '#core/Sdks/adapters';
import { GameSDK } from '#core/Sdks/GameSDK';
import { ChatMrg } from '#game/Manager/ChatMrg';
import { LoginMrg } from '#game/Manager/LoginMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { platformPlayer } from '#game/Manager/platformPlayer';
import { SettingMrg } from '#game/Manager/SettingMrg';
import type { CenterLoginData } from '#game/Protocol/LoginCentre';

/** Enters the game like a player, but without the screens on the way. */
export function enterGame(entered: () => void): void {
  LangCfg.init(() => {
    LangCfg.setLang(LanguageEnum.Chinese);
    GameSDK.adapters = adapters;
    GameSDK.player = platformPlayer;
    GameSDK.init();
    for (const manager of [PlayerMrg.ins, SettingMrg.ins, ChatMrg.ins]) DataMrg.register(manager);
    GlobalEventMrg.once(GlobalEvent.LoginSuccess, entered);
    LoginMrg.ins.login();
    GlobalEventMrg.once(GlobalEvent.LOGIN_CENTER, (data: CenterLoginData) =>
      LoginMrg.ins.loginToGame(data.server),
    );
  });
}

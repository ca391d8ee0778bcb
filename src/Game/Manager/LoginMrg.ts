import { AbsObject } from '#core/Base/AbsObject';
import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { Logger } from '#core/Base/Logger';
import { LangCfg } from '#core/Config/LangCfg';
import { ResMrg } from '#core/Manager/ResMrg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { AlertType, AlertVO } from '#core/Module/Alert/AlertVO';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { Command } from '#core/Net/Command';
import { SocketEvent } from '#core/Net/Event/SocketEvent';
import { GameClient } from '#core/Net/GameClient';
import { LogEventHelper } from '#core/Net/LogEventHelper';
import type { Requests } from '#core/Net/Protocol';
import { GameSDK } from '#core/Sdks/GameSDK';
import { JSBHelper } from '#core/Sdks/JSBHelper';
import { SdkReportType } from '#core/Sdks/SdkReportType';
import { say } from '#core/Utils/say';
import { device } from '#engine/Device/Device';
import type { LoginRespData } from '../Protocol/Login';
import { type CenterLoginData, type ServerEntry, ServerStatus } from '../Protocol/LoginCentre';
import { ActionOpenMrg } from './ActionOpenMrg';
import { ActivityMrg } from './ActivityMrg';
import { ArenaMrg } from './ArenaMrg';
import { BagMrg } from './BagMrg';
import { CardMrg } from './CardMrg';
import { CarnivalMrg } from './CarnivalMrg';
import { ChapterCorrectionMrg } from './ChapterCorrectionMrg';
import { ChatMrg } from './ChatMrg';
import { FriendMrg } from './FriendMrg';
import { GangMrg } from './GangMrg';
import { HeroMrg } from './HeroMrg';
import { MailMrg } from './MailMrg';
import { OnlineRewardMrg } from './OnlineRewardMrg';
import { PatrolMrg } from './PatrolMrg';
import { PayMrg } from './PayMrg';
import { PetMrg } from './PetMrg';
import { PlayerMrg } from './PlayerMrg';
import { SignInMrg } from './SignInMrg';
import { StoreMrg } from './StoreMrg';
import { TaskMrg } from './TaskMrg';
import { TeamMrg } from './TeamMrg';
import { WelfareMrg } from './WelfareMrg';

const RETRY_LOGIN = 900002;
/** Seconds until a toast has come and gone. */
const TOAST_TIME = 2;
/** Every so many failed connections in a row, the player hears of it. */
const LOSSES_TOLD = 4;

/**
 * The way into the game: platform login, login centre, choice of a server, connection, and the role's state
 * from the server's reply into every manager. After a lost connection the last part runs again.
 */
export class LoginMrg extends AbsObject {
  private static _ins: LoginMrg | null = null;

  private token = '';
  private account = '';
  private readonly serverNames = new Map<number, string>();
  private isFirstLogin = false;
  /** Lost and failed connections since the last one that was open. */
  private losses = 0;
  private serverId = 0;
  private request: Requests[Command.LoginReq] = { token: '', account: '', server_id: 0 };
  private crossName = '';
  private _serverOpenTime = 0;

  static get ins(): LoginMrg {
    return (LoginMrg._ins ??= new LoginMrg());
  }

  login(): void {
    GlobalEventMrg.on(GlobalEvent.LOGIN_CENTER, this.loginToServer, this);
    GlobalEventMrg.on(GlobalEvent.LoginFail, this.onLoginFail, this);
    GameClient.ins.on(SocketEvent.open, this.onSockOpenHandler, this);
    GameClient.ins.on(SocketEvent.close, this.onLost, this);
    GameClient.ins.on(SocketEvent.forceClose, this.onForceClose, this);
    GameClient.ins.on(SocketEvent.refused, this.onLoginRefused, this);
    GameSDK.login();
  }

  /** The login centre has let the player in: now a server can be chosen. */
  loginToServer(data: CenterLoginData): void {
    Logger.debug('loginToServer', { ...data, token: '***' });
    this.token = data.token;
    this.account = data.account;
    for (const { id, name } of data.server_name_list) this.serverNames.set(id, name);
    UIMrg.closeAll(['LoginPanel', 'LoadingPanel']);
    // Before the first login, the only panels are those that were preloaded.
    if (PlayerMrg.ins.rid) UIMrg.dropClosed();
    UIMrg.show('LoginPanel', data);
  }

  loginToGame(server: ServerEntry): void {
    if (server.status <= ServerStatus.Full) {
      Logger.debug('服务器维护中');
      return;
    }
    this.isFirstLogin = true;
    this.serverId = server.id;
    this.request = { token: this.token, account: this.account, server_id: server.id, lang: LangCfg.language };
    GameClient.ins.connect(server.host);
  }

  onSockOpenHandler(): void {
    this.losses = 0;
    GameClient.ins.onNetCmd(Command.LoginResp, this.loginServerCallback, this);
    GameClient.ins.send(Command.LoginReq, this.request);
  }

  loginServerCallback(data: LoginRespData): void {
    Logger.debug('===============登录返回数据===============');
    Logger.debug(data);
    Logger.debug('=========================================');
    this.crossName = data.cross;
    this._serverOpenTime = data.openTime;
    GameSDK.loadData(this.serverId);
    this.initManagers(data);
    if (this.isFirstLogin) {
      this.isFirstLogin = false;
      ActionOpenMrg.ins.init();
      UIMrg.reset();
      ResMrg.loadPanels();
      GlobalEventMrg.emit(GlobalEvent.LoginSuccess);
    }
    GameSDK.report(data.newbie === 1 ? SdkReportType.Creator : SdkReportType.Login);
    LogEventHelper.getInfo();
  }

  /** Leaves the role and logs in again. */
  switchAccount(): void {
    TimeMrg.timer.remove(this.switchAccount, this);
    GameClient.ins.close();
    UIMrg.closeAll();
    if (device.system.isNative) JSBHelper.switchAccount();
    else GameSDK.login();
  }

  /** Tells the player from time to time why buttons do nothing. Short interruptions are not worth a word. */
  private onLost(): void {
    const isDue = ++this.losses % LOSSES_TOLD === 0;
    // A toast would take the place of a question, for good.
    if (isDue && !UIMrg.isShowPanel('AlertPanel')) GeneralTips.show(say('网络异常，请稍后再试'));
  }

  private onForceClose(): void {
    TimeMrg.timer.delayCall(this.switchAccount, this, 1);
  }

  /** The player has already been told why. */
  private onLoginRefused(): void {
    GameClient.ins.close();
    // Before the first login the login screen is still there to try again from.
    if (!this.isFirstLogin) this.onForceClose();
  }

  /** At the start and after an account switch there is no screen to try again from. */
  private onLoginFail(): void {
    // After the toast that says so: a dialog at once would keep it for the next toast, in the middle of the game.
    TimeMrg.timer.delayCall(this.offerLogin, this, TOAST_TIME);
  }

  private offerLogin(): void {
    if (UIMrg.isShowPanel('LoginPanel')) return;
    const question = new AlertVO();
    question.content = LangCfg.ins.getContent(RETRY_LOGIN);
    question.type = AlertType.Confirm;
    question.confirm = () => GameSDK.login();
    UIMrg.show('AlertPanel', question);
  }

  getServerName(id: number): string | undefined {
    const name = this.serverNames.get(id);
    return name && say(name);
  }

  getCrossName(): string {
    return this.crossName;
  }

  get serverOpenTime(): number {
    return this._serverOpenTime;
  }

  /** The order matters: managers read from those before them. */
  initManagers(reply: LoginRespData): void {
    const { data } = reply;
    BagMrg.ins.init(reply.money, reply.gold, data.currency, reply.bag);
    PlayerMrg.ins.init(reply);
    HeroMrg.ins.init(reply, this.isFirstLogin);
    CardMrg.ins.init(reply.card);
    StoreMrg.ins.init(reply.shop, data);
    PetMrg.ins.init(reply.pet);
    MailMrg.ins.init();
    SignInMrg.ins.init(data.signIn);
    OnlineRewardMrg.ins.init(data.onlineReward);
    ActivityMrg.ins.init(reply.activity);
    PayMrg.ins.init(reply.pay);
    WelfareMrg.ins.init(data);
    FriendMrg.ins.init();
    TeamMrg.ins.init(data.teamToken, this.isFirstLogin);
    ChatMrg.ins.init();
    PatrolMrg.ins.init(reply.patrol);
    ChapterCorrectionMrg.ins.init(reply.chapterC);
    ArenaMrg.ins.init();
    TaskMrg.ins.init(reply.task);
    GangMrg.ins.init(reply.gang);
    CarnivalMrg.ins.init(data.carnival);
  }
}

/*
 * Boots the game as a chain of callbacks, then drives it frame by frame. Going live hooks the
 * update into the game stage and sets up SDK adapters, logging, the UI root and the language
 * tables. Native builds then pass through a hot update before their SDK is initialised, while web
 * pages initialise theirs at once; both go on to prepare the scene and show the loading panel. The
 * end of loading starts the login, and its success opens the main panel.
 */
import { App } from '#core/App';
import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { LangCfg } from '#core/Config/LangCfg';
import { Core } from '#core/Core';
import { LanguageEnum } from '#core/LanguageEnum';
import { DataMrg } from '#core/Manager/DataMrg';
import { ErrorMrg } from '#core/Manager/ErrorMrg';
import { ResMrg } from '#core/Manager/ResMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { LogEventHelper } from '#core/Net/LogEventHelper';
import { adapters } from '#core/Sdks/adapters';
import { GameSDK } from '#core/Sdks/GameSDK';
import { JSBHelper } from '#core/Sdks/JSBHelper';
import { SdkType } from '#core/Sdks/SdkType';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { stages } from '#engine/Base/Steps';
import { device } from '#engine/Device/Device';
import { Component } from '#engine/Scene/Component';
import { Node } from '#engine/Scene/Node';
import { Alignment } from '#engine/Widgets/Alignment';
import { BACK_LOADS, PRE_LOADS, register } from './loadLists';
import { ChatMrg } from './Manager/ChatMrg';
import { LoginMrg } from './Manager/LoginMrg';
import { PlayerMrg } from './Manager/PlayerMrg';
import { platformPlayer } from './Manager/platformPlayer';
import { SceneMrg } from './Manager/SceneMrg';
import { SettingMrg } from './Manager/SettingMrg';
import { LoadingPanel } from './Module/Loading/LoadingPanel';
import { LoadingMode, LoadingVo } from './Module/Loading/Vo/LoddingVo';
import { TEST_CHANNELS } from './Protocol/Login';

/** Longer frames are skipped, so that nothing jumps after the page was hidden. */
const MAX_FRAME = 0.1;

/** The test tools are found by name: not every build has them. */
interface HotCornerClass {
  create(root: Node): unknown;
}

/** Starts the game in a fixed order, and then updates it in every frame. */
export class Main extends Component {
  static override readonly type = 'Main';

  lang = LanguageEnum.Chinese;
  /** The path of the installed manifest, on native builds. */
  manifest: string | null = null;

  private hotCorner: unknown = null;

  override onLive(): void {
    stages.game.add({ step: dt => this.update(dt) });
    this.start();
  }

  start(): void {
    GameSDK.adapters = adapters;
    GameSDK.player = platformPlayer;
    Core.init(App.DEBUG, App.NET_LOG, App.SYNC_LOG);
    LogEventHelper.init();
    ErrorMrg.init(LogEventHelper.logError);
    const root = new Node('UiRoot');
    this.node.addChild(root);
    root.addComponent(Alignment, { top: 0, bottom: 0, left: 0, right: 0 }).updateAlignment();
    UIMrg.init(root);
    console.log(this.manifest);
    LangCfg.init(() => this.onInitLangFinish());
  }

  update(dt: number): void {
    // The upper bound is excluded: a step of 0.016 passes, while one of 0.1 or 3 is dropped whole
    // instead of shortened.
    if (dt <= 0 || dt >= MAX_FRAME) return;
    Core.update(dt);
    SceneMrg.ins.update(dt);
  }

  private onInitLangFinish(): void {
    // Still the initial language, and the one in force for the hot update panel; initNative or
    // initWeb finds the player's own later.
    LangCfg.setLang(this.lang);
    if (device.system.isNative) {
      const update = new LoadingVo(LoadingMode.HotUpdate, this.manifest, () => this.initNative());
      UIMrg.show(LoadingPanel, update);
    } else {
      this.initWeb();
      this.startLoading();
    }
  }

  /**
   * Runs as the callback of the hot update, so it has to call startLoading itself; for web pages
   * onInitLangFinish does that.
   */
  private initNative(): void {
    device.page.expose('GameSDK', GameSDK);
    GameSDK.init(SdkType.Lumaro);
    this.lang = getLocalLanguage();
    console.log('language==>', this.lang);
    JSBHelper.init();
    this.prepareScene();
    this.startLoading();
  }

  private initWeb(): void {
    // The ?? keeps a member whose value is 0; only a missing or unknown name falls back to
    // App.SDK.
    const sdkType = memberOf(SdkType, device.page.global('MySdkType')) ?? App.SDK;
    console.log('sdk==>', sdkType);
    GameSDK.init(sdkType);
    const language = device.page.global('MyLanguage');
    // A language that the page names but LanguageEnum lacks gives Chinese; the system's language
    // counts only if the page names none.
    this.lang = language ? (memberOf(LanguageEnum, language) ?? LanguageEnum.Chinese) : getLocalLanguage();
    console.log('language==>', this.lang);
    this.prepareScene();
  }

  private prepareScene(): void {
    LogEventHelper.startFrame();
    const scene = new Node('Scene');
    this.node.addChild(scene);
    SceneMrg.ins.init(scene);
    register(PRE_LOADS, ResMrg.addPreLoad);
    register(BACK_LOADS, ResMrg.addBackeLoad);
  }

  private startLoading(): void {
    // Both listeners come before the panel, so that no event raised while it opens is missed.
    GlobalEventMrg.once(GlobalEvent.LOAD_CONFIG_FINISH, this.onLoadConfigFinish, this);
    GlobalEventMrg.once(GlobalEvent.LOADING_FINISH, this.onLoadFinish, this);
    UIMrg.show(LoadingPanel, new LoadingVo(LoadingMode.Loading));
  }

  private onLoadConfigFinish(): void {
    // Set a second time, since initNative or initWeb may have changed the language after
    // onInitLangFinish applied the first one.
    LangCfg.setLang(this.lang);
  }

  private onLoadFinish(): void {
    DataMrg.register(PlayerMrg.ins);
    DataMrg.register(SettingMrg.ins);
    DataMrg.register(ChatMrg.ins);
    // Added before the login starts, and with on instead of once, so that a later login runs the
    // handler again.
    GlobalEventMrg.on(GlobalEvent.LoginSuccess, this.onLoginSuccessHandler, this);
    LoginMrg.ins.login();
    ResMrg.startBackLoad();
  }

  private onLoginSuccessHandler(): void {
    UIMrg.close('LoginPanel');
    UIMrg.close('ServerListPanel');
    UIMrg.show('MainPanel');
    LogEventHelper.enterGame();
    if (TEST_CHANNELS.includes(PlayerMrg.ins.channel)) this.addTestTools();
  }

  /** Created only once: another login must not add another listener. */
  private addTestTools(): void {
    const corner = ClassUtils.getClassByName('GMHotCom') as unknown as HotCornerClass | null;
    this.hotCorner ??= corner?.create(UIMrg.root);
  }
}

function getLocalLanguage(): LanguageEnum {
  const { language, languageCode } = device.system;
  if (language !== 'zh') return LanguageEnum.English;
  return ['zh-tw', 'zh-hk'].includes(languageCode) ? LanguageEnum.TW : LanguageEnum.Chinese;
}

/** The value of an enumeration's member that a page names; numbers are no names. */
function memberOf<T>(members: Record<string, T | string>, name: unknown): T | null {
  // A numeric enum also maps its values back to names, so the key "0" would yield a name instead
  // of a value. The number test bars such keys, and Object.hasOwn bars inherited ones such as
  // toString.
  const isMember = typeof name === 'string' && Number.isNaN(Number(name)) && Object.hasOwn(members, name);
  return isMember ? (members[name] as T) : null;
}

import { DataMrg } from '#core/Manager/DataMrg';
import { ResMrg } from '#core/Manager/ResMrg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { GameSDK } from '#core/Sdks/GameSDK';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { MathUtils } from '#core/Utils/MathUtils';
import { say } from '#core/Utils/say';
import { engine } from '#engine/Engine';
import { tween } from '#engine/Motion/Tween';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { LabelOutline } from '#engine/Widgets/LabelOutline';
import { Sprite } from '#engine/Widgets/Sprite';
import type { CenterLoginData, ServerEntry } from '../../Protocol/LoginCentre';
import { CadpaPanel } from '../Loading/CadpaPanel';
import { NoticePanel } from './NoticePanel';
import { ServerListPanel } from './ServerListPanel';
import { chooseServer, stateOf } from './serverStates';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    LoginPanel: LoginPanel;
  }
}

/** Proposes a server and lets the player in. */
export class LoginPanel extends UIPanel<CenterLoginData> {
  static override readonly RES = new UIViewRes('LoginView', 'Login', UILayer.MainLayer);

  static {
    ClassUtils.register('LoginPanel', this);
  }

  protected override onInit(): void {
    const btnLogin = this.node('btnLogin');
    this.node('server').on(TouchType.End, this.onTouchServerHandler, this);
    btnLogin.on(TouchType.End, this.onTouchLoginHandler, this);
    this.node('btnNotice').on(TouchType.End, this.onTouchNoticeHandler, this);
    this.node('cadpa').on(TouchType.End, this.onTouchCadpaHandler, this);
    tween(btnLogin).to(0.5, { scale: 1.05 }).to(0.5, { scale: 1 }).repeat().start();
    if (GameSDK.logo) ResMrg.loadSprite(this.part(Sprite, 'imgLogo'), GameSDK.logo);
    this.part(Label, 'copyright').text = `${GameSDK.company}      ${GameSDK.copyright}`;
  }

  protected override onShow(): void {
    this.draw(this.getData());
  }

  /** The phone app can log another player in while this screen is shown. */
  protected override onDataChanged(data: CenterLoginData | null): void {
    if (this.isShow) this.draw(data);
  }

  private draw(data: CenterLoginData | null): void {
    if (!data) return;
    this.showServer(data.server);
    if (!data.notice || data.notice.id === DataMrg.getNoticeId()) return;
    UIMrg.show(NoticePanel, data.notice);
    DataMrg.setNoticeId(data.notice.id);
  }

  /** States without words are shown by the server's name alone. */
  private showServer(server: ServerEntry): void {
    this.part(Label, 'server/txtName').text = say(server.name);
    const words = stateOf(server)?.words;
    this.node('server/layout').active = words !== undefined;
    if (!words) return;
    const [text, color, outline] = words;
    const txtState = this.part(Label, 'server/layout/txtState');
    txtState.text = say(text);
    txtState.node.color = MathUtils.convertColor(color);
    this.part(LabelOutline, 'server/layout/txtState').color = MathUtils.convertColor(outline);
    const imgState = this.part(Sprite, 'server/layout/imgState');
    ResMrg.loadSprite(imgState, `Atlas/Loading/state${server.status}`);
  }

  private onTouchServerHandler(): void {
    UIMrg.show(ServerListPanel, this.getData());
    SoundMrg.click();
  }

  private onTouchLoginHandler(): void {
    SoundMrg.click();
    engine.touch.ignoreSecondTap();
    const data = this.getData();
    if (data) chooseServer(data.server);
  }

  private onTouchNoticeHandler(): void {
    UIMrg.show(NoticePanel, this.getData()?.notice ?? null);
  }

  private onTouchCadpaHandler(): void {
    UIMrg.show(CadpaPanel);
  }
}

import { DataMrg } from '../../../Core/Manager/DataMrg';
import { ResMrg } from '../../../Core/Manager/ResMrg';
import { SoundMrg } from '../../../Core/Manager/SoundMrg';
import { UIMrg } from '../../../Core/Manager/UIMrg';
import { GameSDK } from '../../../Core/Sdks/GameSDK';
import { UILayer } from '../../../Core/UI/UILayer';
import { UIPanel } from '../../../Core/UI/UIPanel';
import { UIViewRes } from '../../../Core/UI/UIViewRes';
import { ClassUtils } from '../../../Core/Utils/ClassUtils';
import { MathUtils } from '../../../Core/Utils/MathUtils';
import { tween } from '../../../Engine/Motion/Tween';
import { TouchType } from '../../../Engine/Touch/SceneTouch';
import { Label } from '../../../Engine/Widgets/Label';
import { LabelOutline } from '../../../Engine/Widgets/LabelOutline';
import { Sprite } from '../../../Engine/Widgets/Sprite';
import { type CenterLoginData, type ServerEntry, ServerStatus } from '../../Manager/LoginData';
import { CadpaPanel } from '../Loading/CadpaPanel';
import { NoticePanel } from './NoticePanel';
import { ServerListPanel } from './ServerListPanel';
import { chooseServer } from './serverStates';

/** The state of the proposed server in words: text, its colour and the colour of its outline. */
const STATES: Record<number, [text: string, color: number, outline: number]> = {
  [ServerStatus.Maintenance]: ['维护', 0xa7b9d3, 0x044496],
  [ServerStatus.Full]: ['爆满', 0xfd7655, 0xbd3c1f],
  [ServerStatus.Smooth]: ['流畅', 0xa9fb7f, 0x367d2d],
};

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
    const data = this.getData();
    if (!data) return;
    this.showServer(data.server);
    if (!data.notice || data.notice.id === DataMrg.getNoticeId()) return;
    UIMrg.show(NoticePanel, data.notice);
    DataMrg.setNoticeId(data.notice.id);
  }

  private showServer({ name, status }: ServerEntry): void {
    this.part(Label, 'server/txtName').text = name;
    const txtState = this.part(Label, 'server/layout/txtState');
    const [text, color, outline] = STATES[status] ?? ['', 0xffffff, 0];
    txtState.text = text;
    txtState.node.color = MathUtils.convertColor(color);
    this.part(LabelOutline, 'server/layout/txtState').color = MathUtils.convertColor(outline);
    const imgState = this.part(Sprite, 'server/layout/imgState');
    imgState.node.active = status in STATES;
    if (status in STATES) ResMrg.loadSprite(imgState, `Atlas/Loading/state${status}`);
  }

  private onTouchServerHandler(): void {
    UIMrg.show(ServerListPanel, this.getData());
    SoundMrg.click();
  }

  private onTouchLoginHandler(): void {
    SoundMrg.click();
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

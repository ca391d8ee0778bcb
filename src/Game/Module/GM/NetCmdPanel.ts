import { LangCfg } from '#core/Config/LangCfg';
import { LANGUAGES } from '#core/Config/languages';
import { LanguageEnum } from '#core/LanguageEnum';
import { ResMrg } from '#core/Manager/ResMrg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { say } from '#core/Utils/say';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { EditBox } from '#engine/Widgets/EditBox';
import { Label } from '#engine/Widgets/Label';
import { Toggle } from '#engine/Widgets/Toggle';
import { ComboBoxCom } from '../Coms/Choice/ComboBoxCom';
import { ComboBoxData } from '../Coms/Choice/ComboBoxData';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    NetCmdPanel: NetCmdPanel;
  }
}

const CLOCK_STEP = 0.1;

/** The testers' console: sends the server any command and any order, and changes the language. */
export class NetCmdPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('NetCmdView', 'GM', UILayer.GM);

  private readonly root = this.node('root');
  private readonly txtCMD = this.part(EditBox, 'root/txtCMD');
  private readonly txtParam = this.part(EditBox, 'root/txtParam');
  private readonly txtGM = this.part(EditBox, 'root/txtGM');
  private readonly keepsCommand = this.part(Toggle, 'root/toggle1');
  private readonly keepsParameters = this.part(Toggle, 'root/toggle2');
  private readonly lang = this.addCom(ComboBoxCom.create(this.node('root/lang')));
  private isDragged = false;

  static {
    ClassUtils.register('NetCmdPanel', this);
  }

  protected override onInit(): void {
    // The game beneath it can still be played.
    this.removeListenerTouch();
    for (const type of Object.values(TouchType)) this.root.on(type, this.onDragHandler, this);
    this.node('root/btnSend').on(TouchType.End, this.onTouchSendHandler, this);
    this.node('root/btnGM').on(TouchType.End, this.onTouchGMHandler, this);
    this.closeBy('root/btnClose');
    this.initLang();
  }

  private initLang(): void {
    this.lang.setTitle(say('游戏语言'));
    this.lang.items = LANGUAGES.map(language => new ComboBoxData(LanguageEnum[language], language));
    this.lang.index = LANGUAGES.findIndex(language => LangCfg.isLang(language));
    this.lang.on(UIEvent.Changed, this.onLangPicked, this);
  }

  protected override onShow(): void {
    this.showServerTime();
    TimeMrg.timer.add(this.showServerTime, this, CLOCK_STEP);
  }

  protected override onClose(): void {
    TimeMrg.timer.remove(this.showServerTime, this);
  }

  private showServerTime(): void {
    this.part(Label, 'root/txtServerTime').text = DateTimeUtils.formatTime(TimeMrg.serverTime);
  }

  private onLangPicked(): void {
    LangCfg.setLang(this.lang.data!.data as LanguageEnum);
    // The texts of closed screens would stay in the former language.
    UIMrg.dropClosed();
    ResMrg.loadPanels();
  }

  private onDragHandler({ type, delta }: SceneTouch): void {
    if (type === TouchType.Move && this.isDragged) {
      this.root.setPosition(this.root.x + delta.x, this.root.y + delta.y);
    } else {
      this.isDragged = type === TouchType.Start;
    }
  }

  private onTouchSendHandler(): void {
    const body = parse(this.txtParam.text);
    if (body === undefined) return;
    const command = Number.parseInt(this.txtCMD.text, /^\s*0x/i.test(this.txtCMD.text) ? 16 : 10);
    if (Number.isNaN(command)) {
      GeneralTips.show(say('输入合法指令'));
      return;
    }
    // Sends anything: the server has to refuse what is wrong.
    GameClient.ins.send(command as Command.GMReq, body as { cmd: string });
    if (!this.keepsCommand.checked) this.txtCMD.text = '';
    if (!this.keepsParameters.checked) this.txtParam.text = '';
  }

  private onTouchGMHandler(): void {
    const cmd = this.txtGM.text;
    if (cmd === '') {
      GeneralTips.show(say('输入合法GM指令'));
      return;
    }
    GameClient.ins.send(Command.GMReq, { cmd });
    if (!this.keepsParameters.checked) this.txtGM.text = '';
  }
}

/** The value of a JSON text; an empty map for none, undefined for what is no JSON. */
function parse(text: string): unknown {
  if (text === '') return {};
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/*
 * Shows who is playing and gives access to the sound settings, the head, the name, gift codes and
 * a change of account. Showing the panel reads everything afresh from PlayerMrg and SettingMrg.
 * While it is in use, the switches write back to SettingMrg, and the name and head are redrawn on
 * PlayerMrg's events. The other popups are opened by name and pass nothing back to this one.
 */
import { ResMrg } from '#core/Manager/ResMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { GameSDK } from '#core/Sdks/GameSDK';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { HeadCfg } from '../../Config/HeadCfg';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { LoginMrg } from '../../Manager/LoginMrg';
import { PlayerMrg } from '../../Manager/PlayerMrg';
import { SettingMrg } from '../../Manager/SettingMrg';
import { SoundSwitchCom } from './Com/SoundSwitchCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    SettingPanel: SettingPanel;
  }
}

/** The player's name and head, and the settings for sound. */
export class SettingPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('SettingView', 'Setting', UILayer.PopLayer);

  private readonly audioSwitch = this.addCom(SoundSwitchCom.create(this.node('root/audioSwitch')));
  private readonly musicSwitch = this.addCom(SoundSwitchCom.create(this.node('root/musicSwitch')));

  static {
    ClassUtils.register('SettingPanel', this);
  }

  protected override onInit(): void {
    this.audioSwitch.on(UIEvent.Changed, this.onAudioChanged, this);
    this.musicSwitch.on(UIEvent.Changed, this.onMusicChanged, this);
    // A rename or a new head is made in another popup, possibly above this one, so these events
    // are what brings the result here.
    this.follow(PlayerMrg.ins, MrgEvent.PlayerNameChange, this.showName);
    this.follow(PlayerMrg.ins, MrgEvent.PlayerHeadChange, this.showHead);
    this.onClick('root/player/head', this.onTouchHeadHandler);
    this.onClick('root/player/btnRename', this.onTouchRenameHandler);
    this.onClick('root/player/btnCopy', this.onTouchCopyHandler);
    this.onClick('root/btnSwitchAccount', this.onTouchSwitchAccountHandler);
    this.onClick('root/btnGiftCode', this.onTouchGiftCodeHandler);
    this.closeBy('root/btnClose');
  }

  protected override onShow(): void {
    const player = PlayerMrg.ins;
    // The label under level shows the id of the player's chapter.
    this.part(Label, 'root/player/head/level/txtLevel').text = String(player.chapter.id);
    this.part(Label, 'root/player/txtAccount').text = String(player.rid);
    // Another player may have logged in since.
    this.audioSwitch.setSilently(SettingMrg.ins.audioMute);
    // Read again at each showing, since a SoundSwitchCom starts as on, whatever was stored.
    this.musicSwitch.setSilently(SettingMrg.ins.musicMute);
    this.showName();
    this.showHead();
  }

  /**
   * Serves both onShow and the name event, so it takes the name from PlayerMrg and needs no
   * argument.
   */
  private showName(): void {
    this.part(Label, 'root/player/txtName').text = PlayerMrg.ins.name;
  }

  private showHead(): void {
    const icon = HeadCfg.ins.getIcon(PlayerMrg.ins.head);
    // Without an icon for the head, the picture shown before stays.
    if (icon) ResMrg.loadSprite(this.part(Sprite, 'root/player/head'), icon);
  }

  private onAudioChanged(isOn: unknown): void {
    // The event carries an unknown value; the comparison makes it a strict boolean, and anything
    // but true is stored as false. The switch's value is stored as it is, just as onShow reads it
    // back without turning it round.
    SettingMrg.ins.audioMute = isOn === true;
  }

  private onMusicChanged(isOn: unknown): void {
    SettingMrg.ins.musicMute = isOn === true;
  }

  private onTouchHeadHandler(): void {
    // No data is handed over, because HeadPanel reads the player's head from PlayerMrg itself.
    UIMrg.show('HeadPanel');
  }

  private onTouchRenameHandler(): void {
    UIMrg.show('RenamePanel');
  }

  private onTouchGiftCodeHandler(): void {
    UIMrg.show('GiftCodePanel');
  }

  private onTouchCopyHandler(): void {
    // Copies the same id that txtAccount shows. The tip appears only if the SDK call returns a
    // truthy result; otherwise nothing is said.
    if (GameSDK.setClipboardData(String(PlayerMrg.ins.rid))) GeneralTips.show(say('复制账号成功'));
  }

  private onTouchSwitchAccountHandler(): void {
    LoginMrg.ins.switchAccount();
  }
}

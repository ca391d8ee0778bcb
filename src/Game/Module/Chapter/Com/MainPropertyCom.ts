/*
 * Adds the player's head, name and level to the currency bar. PlayerMrg holds the values; each of
 * its three events redraws only the part it concerns, and a tap on the head opens the settings.
 */
import { ResMrg } from '#core/Manager/ResMrg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { HeadCfg } from '../../../Config/HeadCfg';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { PlayerMrg } from '../../../Manager/PlayerMrg';
import { PropertyCom } from '../../Coms/Currency/PropertyCom';

/** The player's name, and the currencies. */
export class MainPropertyCom extends PropertyCom {
  protected override onInit(): void {
    super.onInit();
    this.node('head').on(TouchType.End, this.onTouchHeadHandler, this);
    PlayerMrg.ins.on(MrgEvent.ChapterChange, this.showLevel, this);
    PlayerMrg.ins.on(MrgEvent.PlayerNameChange, this.showName, this);
    PlayerMrg.ins.on(MrgEvent.PlayerHeadChange, this.showHead, this);
    // Events tell only of later changes, so the present values are drawn once by hand.
    this.showLevel();
    this.showName();
    this.showHead();
  }

  private showLevel(): void {
    // The level shown is the number of the player's current chapter.
    this.part(Label, 'head/Background/level/txtLevel').text = String(PlayerMrg.ins.chapter.id);
  }

  private showName(): void {
    this.part(Label, 'head/txtName').text = PlayerMrg.ins.name;
  }

  private showHead(): void {
    const icon = HeadCfg.ins.getIcon(PlayerMrg.ins.head);
    // If the config has no icon for the head, the picture already there stays.
    if (icon) ResMrg.loadSprite(this.part(Sprite, 'head/Background'), icon, true);
  }

  private onTouchHeadHandler(): void {
    SoundMrg.click();
    UIMrg.show('SettingPanel');
  }
}

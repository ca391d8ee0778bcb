import { ResMrg } from '#core/Manager/ResMrg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { HeadCfg } from '../../../Config/HeadCfg';
import { PlayerMrg } from '../../../Manager/PlayerMrg';
import { openPlayer } from '../Button/openPlayer';

/** Whose face it is; where others see it, also how far he has come. */
export interface Face {
  rid: number;
  si: number;
  head: number;
  chapter?: number;
}

/** A player's face. A tap opens his card, unless it is one's own. */
export class HeadCom extends UIComponent {
  private face: Face | null = null;

  protected override onInit(): void {
    this.view.on(TouchType.End, this.onTouchHandler, this);
  }

  setData(face: Face): void {
    this.face = face;
    ResMrg.loadSprite(this.part(Sprite), HeadCfg.ins.getIcon(face.head), true);
    const level = this.getNode('level');
    if (level) level.active = face.chapter !== undefined;
    if (face.chapter !== undefined) this.part(Label, 'level/txtLevel').text = String(face.chapter);
  }

  private onTouchHandler(): void {
    if (!this.face || this.face.rid === PlayerMrg.ins.rid) return;
    SoundMrg.click();
    openPlayer(this.face.rid, this.face.si);
  }
}

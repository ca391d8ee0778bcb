import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { ComUtils } from '#core/Utils/ComUtils';
import type { SceneTouch } from '#engine/Touch/SceneTouch';
import { Sprite } from '#engine/Widgets/Sprite';
import { FashionCfg } from '../../../Config/FashionCfg';
import type { SkinInfo } from '../../../Info/SkinInfo';
import { StarCom } from '../../Coms/Tag/StarCom';

/** A skin in the list, gray until the player owns it. */
export class SkinItemCom extends UIComponent {
  info: SkinInfo | null = null;
  private readonly stars = this.addCom(StarCom.create(this.node('stars')));

  protected override onInit(): void {
    this.selected = false;
  }

  get selected(): boolean {
    return this.node('select').active;
  }

  set selected(value: boolean) {
    this.node('select').active = value;
  }

  setData(info: SkinInfo): void {
    if (info !== this.info) {
      this.info = info;
      this.stars.total = FashionCfg.ins.getMaxLevel(info.fashionId);
      ResMrg.loadSprite(this.part(Sprite, 'imgIcon'), `Atlas/Skin/${info.icon}`);
    }
    const { isActive, isBattle, level } = info;
    this.stars.progress = level;
    this.stars.active = isActive;
    this.node('lock').active = !isActive;
    ComUtils.setGray(this.node('imgIcon'), !isActive);
    this.node('txtBattle').active = isBattle;
    this.node('reddot').active = info.checkReddot();
  }

  /** A tap on the selected skin changes nothing. */
  protected override onTouchEvenHandler(event: SceneTouch): void {
    if (!this.selected) super.onTouchEvenHandler(event);
  }
}

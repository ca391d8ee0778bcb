import type { AbsObject } from '#core/Base/AbsObject';
import { InfoEvent } from '#core/Info/InfoEvent';
import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { glide } from '#engine/Motion/glide';
import { stopTweens, tween } from '#engine/Motion/Tween';
import type { Node } from '#engine/Scene/Node';
import { Sprite } from '#engine/Widgets/Sprite';
import { Camp } from '../../../Scene/Camp';
import { BattleUtils } from '../../../Utils/BattleUtils';

const ATLAS = 'Atlas/Battle/AutoAtlas';
const FADE_TIME = 0.3;

/** A unit of a battle, as far as its bar goes. */
export interface HpOwner extends AbsObject {
  readonly camp: number;
  readonly hp: number;
  readonly hpMax: number;
  /** The place over its head. */
  readonly hang: Node;
}

/** The hit points over a unit's head, to be seen for a while after each change. Its own node is the fill. */
export class HpBarCom extends UIComponent {
  /** How far it floats over the unit's own place for it. */
  rise = 30;

  constructor(
    view: Node,
    private readonly unit: HpOwner,
  ) {
    super(view);
  }

  protected override onInit(): void {
    this.removeListenerTouch();
    const isOwn = this.unit.camp === Camp.Own;
    const fill = this.part(Sprite);
    ResMrg.loadSpriteByAtlas(fill, ATLAS, isOwn ? 'hongxuetiao' : 'lvxuetiao');
    fill.mode = 'filled';
    fill.fillStart = isOwn ? 0 : 1;
    fill.fillRange = this.share;
    this.view.opacity = 0;
    this.unit.on(InfoEvent.HPChanged, this.onHpChanged, this);
  }

  protected override onUpdate(): void {
    const { unit, view } = this;
    if (!unit.isValid) {
      this.destroy();
      return;
    }
    if (!view.parent) return;
    const { x, y } = view.parent.toLocal(unit.hang.toWorld());
    view.setPosition(x, y + this.rise);
  }

  protected override onDestroy(): void {
    this.unit.targetOff(this);
    super.onDestroy();
  }

  /** What is filled; below 0 it is counted from the right. */
  private get share(): number {
    const { camp, hp, hpMax } = this.unit;
    const share = hpMax > 0 ? hp / hpMax : 0;
    return camp === Camp.Own ? share : -share;
  }

  private onHpChanged(): void {
    // A fallen tower is restored while it is hidden.
    if (!this.unit.hang.live) {
      glide(this.view, FADE_TIME, { opacity: 0 });
      return;
    }
    const fill = this.part(Sprite);
    stopTweens(fill);
    tween(fill).to(0.1, { fillRange: this.share }).start();
    stopTweens(this.view);
    tween(this.view)
      .to(FADE_TIME, { opacity: 255 })
      .delay(this.unit.hp > 0 ? BattleUtils.VisibleHPBarTime : 0)
      .to(FADE_TIME, { opacity: 0 })
      .start();
  }
}

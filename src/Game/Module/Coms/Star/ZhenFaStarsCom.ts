import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { glide } from '#engine/Motion/glide';
import { Sprite } from '#engine/Widgets/Sprite';
import type { FormationInfo } from '../../../Info/FormationInfo';
import { ZhenFaStarItemCom } from './ZhenFaStarItemCom';

/** Seconds in which a star springs up. */
const POP_TIME = 0.5;

/** A star chart: its picture, and the stars that light up once it is activated. */
export class ZhenFaStarsCom extends UIComponent {
  private readonly stars = this.rows('Item', ZhenFaStarItemCom);
  private info: FormationInfo | null = null;
  private isLit = false;

  /** Shows a chart; the one that is shown already is asked again whether it is activated. */
  setInfo(info: FormationInfo): void {
    if (info === this.info) {
      if (info.level.level > 0 !== this.isLit) this.upLevel();
      return;
    }
    this.info = info;
    this.initStarts(info);
  }

  private initStarts({ points, icon }: FormationInfo): void {
    this.stars.setCount(points.length).forEach(({ view }, index) => {
      view.setPosition(points[index].x, points[index].y);
    });
    this.upLevel(false);
    ResMrg.loadSprite(this.part(Sprite), `Atlas/City/${icon}`);
  }

  /** Lights or hides the stars as the chart's level has it. */
  upLevel(isAnimated = true): void {
    this.isLit = this.info !== null && this.info.level.level > 0;
    const scale = this.isLit ? 1 : 0;
    for (const { view } of this.stars.items) {
      glide(view, isAnimated ? POP_TIME : 0, { scale }, { easing: 'elasticOut' });
    }
  }
}

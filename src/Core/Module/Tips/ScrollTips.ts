import { cloneNode } from '#engine/Scene/Prefab';
import { UIMrg } from '../../Manager/UIMrg';
import { UILayer } from '../../UI/UILayer';
import { UIPanel } from '../../UI/UIPanel';
import { UIViewRes } from '../../UI/UIViewRes';
import { ClassUtils } from '../../Utils/ClassUtils';
import { ScrollTipsItem } from './Com/ScrollTipsItem';

declare module '../../Manager/UIMrg' {
  interface Panels {
    ScrollTips: ScrollTips;
  }
}

/** The marquee: notices that scroll through a strip from right to left. */
export class ScrollTips extends UIPanel<string> {
  static override readonly RES = new UIViewRes('ScrollTipsView', 'Tips', UILayer.ScorlTipsLayer);
  /** Design pixels a second. */
  static readonly Speed = 200;
  /** The least distance between two texts. */
  static readonly SpaceX = 50;

  private readonly waiting: string[] = [];
  private readonly template = this.node('TipsItem');
  private readonly strip = this.node('root');

  static {
    ClassUtils.register('ScrollTips', this);
  }

  static show(text: string): void {
    UIMrg.show(ScrollTips, text);
  }

  protected override onInit(): void {
    this.removeListenerTouch();
    this.template.removeFromParent();
  }

  protected override onDataChanged(text: string | null): void {
    if (text !== null) this.waiting.push(text);
  }

  protected override onUpdate(dt: number): void {
    const isFree = this.moveItems(ScrollTips.Speed * dt);
    if (this.waiting.length === 0) {
      if (this.coms.length === 0) UIMrg.close(this);
    } else if (isFree) {
      const item = ScrollTipsItem.create(cloneNode(this.template), this.waiting.shift()!);
      item.view.setPosition(this.strip.width, 0);
      this.addCom(item, this.strip);
    }
  }

  /** Moves all texts, removes those that have left the strip, and returns whether its right end is free. */
  private moveItems(step: number): boolean {
    let isFree = true;
    for (const item of [...this.coms].reverse()) {
      const right = item.view.x + item.view.width;
      item.view.x -= step;
      if (right < -20) item.removeByParent();
      if (right > this.strip.width - ScrollTips.SpaceX) isFree = false;
    }
    return isFree;
  }
}

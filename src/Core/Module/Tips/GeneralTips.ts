import { tween } from '#engine/Motion/Tween';
import { cloneNode } from '#engine/Scene/Prefab';
import { LangCfg } from '../../Config/LangCfg';
import { UIMrg } from '../../Manager/UIMrg';
import { UILayer } from '../../UI/UILayer';
import { UIPanel } from '../../UI/UIPanel';
import { UIViewRes } from '../../UI/UIViewRes';
import { ClassUtils } from '../../Utils/ClassUtils';
import { GeneralTipsItem } from './Com/GeneralTipsItem';

/** Seconds between two toasts, in which the visible ones make room. */
const STEP = 0.2;

declare module '../../Manager/UIMrg' {
  interface Panels {
    GeneralTips: GeneralTips;
  }
}

/** The toasts: short texts that report refusals and failures to the player, one after the other. */
export class GeneralTips extends UIPanel<string> {
  static override readonly RES = new UIViewRes('GeneralTipsView', 'Tips', UILayer.TipsLayer);
  static readonly MaxVisible = 5;

  private readonly waiting: string[] = [];
  private countdown = 0;
  private readonly template = this.node('TipsItem');
  private readonly container = this.node('container');

  static {
    ClassUtils.register('GeneralTips', this);
  }

  static show(text: string): void {
    UIMrg.show(GeneralTips, text);
  }

  static loginFail(): void {
    GeneralTips.show(LangCfg.ins.getContent(1000));
  }

  static notEnoughDiamond(): void {
    GeneralTips.show(LangCfg.ins.getContent(1001));
  }

  static notEnoughGold(): void {
    GeneralTips.show(LangCfg.ins.getContent(1002));
  }

  static notEnoughMoney(): void {
    GeneralTips.show(LangCfg.ins.getContent(1003));
  }

  static notEnoughCard(): void {
    GeneralTips.show(LangCfg.ins.getContent(1004));
  }

  static notEnoughApple(): void {
    GeneralTips.show(LangCfg.ins.getContent(1029));
  }

  protected override onInit(): void {
    this.removeListenerTouch();
    this.template.removeFromParent();
  }

  protected override onDataChanged(text: string | null): void {
    if (text !== null) this.waiting.push(text);
  }

  protected override onUpdate(dt: number): void {
    if (this.countdown < 0) {
      if (this.waiting.length > 0 && this.coms.length < GeneralTips.MaxVisible) this.showNext();
      else if (this.waiting.length === 0 && this.coms.length === 0) UIMrg.close(this);
    }
    this.countdown -= dt;
  }

  private showNext(): void {
    this.coms.forEach((item, index) => {
      const y = (this.coms.length - index) * this.template.height;
      tween(item.view).to(STEP, { y }).start();
    });
    const item = GeneralTipsItem.create(cloneNode(this.template));
    item.setTips(this.waiting.shift()!);
    this.addCom(item, this.container);
    this.countdown = STEP;
  }
}

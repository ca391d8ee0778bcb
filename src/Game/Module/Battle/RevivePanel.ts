import { LangCfg } from '#core/Config/LangCfg';
import { UIMrg } from '#core/Manager/UIMrg';
import { GameSDK } from '#core/Sdks/GameSDK';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { pulse } from '#engine/Motion/pulse';
import { Label } from '#engine/Widgets/Label';
import type { ReviveVo } from './Vo/ReviveVo';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    RevivePanel: RevivePanel;
  }
}

const TEXTS = {
  'root/txtTitle': 201800,
  'root/txtDesc': 201801,
  'root/btnRevive/Background/txtLabel': 201803,
  'root/btnCancel/Background/txtLabel': 201804,
} as const;

const SECONDS = 10;
/** How many degrees the light turns in a second. */
const TURN = 90;

/** The fallen king can get up again for a video, if the player decides soon. */
export class RevivePanel extends UIPanel<ReviveVo> {
  static override readonly RES = new UIViewRes('ReviveView', 'Battle', UILayer.PopLayer);

  private readonly light = this.node('root/light');
  private readonly txtTime = this.part(Label, 'root/txtTime');
  private left = SECONDS;
  private isWatching = false;

  static {
    ClassUtils.register('RevivePanel', this);
  }

  protected override onInit(): void {
    this.onClick('root/btnRevive', this.onTouchRevive);
    this.onClick('root/btnCancel', this.onTouchCancel);
  }

  protected override onLang(): void {
    for (const [path, id] of Object.entries(TEXTS)) this.part(Label, path).text = LangCfg.ins.getContent(id);
  }

  protected override onShow(): void {
    this.left = SECONDS;
    this.isWatching = false;
    this.txtTime.text = String(SECONDS);
  }

  protected override onUpdate(dt: number): void {
    this.light.rotation += TURN * dt;
    if (this.isWatching) return;
    this.left -= dt;
    this.showTime();
    if (this.left <= 0) this.answer(false);
  }

  private showTime(): void {
    const text = String(Math.max(0, Math.round(this.left)));
    if (text === this.txtTime.text) return;
    this.txtTime.text = text;
    pulse(this.txtTime.node, 1.3);
  }

  private onTouchRevive(): void {
    if (this.isWatching) return;
    this.isWatching = true;
    GameSDK.showVideoAd(this.onVideo, this);
  }

  private onVideo(isWatched: boolean): void {
    this.isWatching = false;
    if (isWatched) this.answer(true);
  }

  private onTouchCancel(): void {
    this.answer(false);
  }

  private answer(isRevived: boolean): void {
    const vo = this.getData();
    this.setData(null);
    vo?.callback.call(vo.target, isRevived);
    UIMrg.close(this);
  }
}

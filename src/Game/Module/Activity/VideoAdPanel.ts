import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import type { VideoAdVo } from './Vo/VideoAdVo';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    VideoAdPanel: VideoAdPanel;
  }
}

/** Stands in for a rewarded video during tests: it only takes as long. */
export class VideoAdPanel extends UIPanel<VideoAdVo> {
  static override readonly RES = new UIViewRes('VideoAdView', 'Advertising', UILayer.TopLayer);
  /** Seconds. */
  static readonly AdTime = 3;

  private left = 0;

  static {
    ClassUtils.register('VideoAdPanel', this);
  }

  protected override onInit(): void {
    this.onClick('btnClose', this.onTouchClose);
  }

  protected override onShow(): void {
    this.left = VideoAdPanel.AdTime + 1;
    this.showLeft();
  }

  protected override onUpdate(dt: number): void {
    this.left -= dt;
    if (this.left > 1) {
      this.showLeft();
    } else {
      this.closeSelf();
      this.getData()?.succeed();
    }
  }

  private showLeft(): void {
    this.part(Label, 'txtLabel').text = say('广告测试\n\n{n}s后获得奖励', { n: Math.floor(this.left) });
  }

  private onTouchClose(): void {
    this.closeSelf();
    this.getData()?.fail();
  }
}

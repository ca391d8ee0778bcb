import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { HotUpdateMrg, type UpdateProgress } from '#core/Manager/HotUpdateMrg';
import { ResMrg } from '#core/Manager/ResMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { GameSDK } from '#core/Sdks/GameSDK';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { device } from '#engine/Device/Device';
import { stopTweens, tween } from '#engine/Motion/Tween';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { ProgressBar } from '#engine/Widgets/ProgressBar';
import { Sprite } from '#engine/Widgets/Sprite';
import { CadpaPanel } from './CadpaPanel';
import { LoadingMode, type LoadingVo } from './Vo/LoddingVo';

const KILO = 1024;
const MEGA = KILO * KILO;

declare module '#core/Manager/UIMrg' {
  interface Panels {
    LoadingPanel: LoadingPanel;
  }
}

/** The first screen: the update of an installed app, then the loading of the game. */
export class LoadingPanel extends UIPanel<LoadingVo> {
  static override readonly RES = new UIViewRes('LoadingView', 'Loading', UILayer.MainLayer);

  private readonly progressBar = this.part(ProgressBar, 'progressBar');
  private readonly txtProgress = this.part(Label, 'progressBar/txtProgress');
  /** Takes wordings, since the player's language is chosen while this screen is shown. */
  private readonly txtLoading = this.part(Label, 'progressBar/txtLoading');

  static {
    ClassUtils.register('LoadingPanel', this);
  }

  protected override onInit(): void {
    this.progressBar.progress = 0;
    this.node('cadpa').on(TouchType.End, this.onTouchCadpaHandler, this);
    this.node('counsel').active = GameSDK.showCounsel;
    if (GameSDK.logo) ResMrg.loadSprite(this.part(Sprite, 'imgLogo'), GameSDK.logo);
    this.part(Label, 'copyright').text = `${GameSDK.company}      ${GameSDK.copyright}`;
  }

  protected override onShow(): void {
    this.view.opacity = 0;
    tween(this.view).to(0.3, { opacity: 255 }).start();
  }

  protected override onClose(): void {
    stopTweens(this.progressBar);
    GlobalEventMrg.off(GlobalEvent.LOADING_PROCESS, this.onProgress, this);
  }

  protected override onDataChanged(vo: LoadingVo | null): void {
    this.txtProgress.text = '';
    this.progressBar.progress = 0;
    if (vo?.type === LoadingMode.HotUpdate) this.startUpdate(vo);
    else if (vo) this.startLoading();
  }

  private startLoading(): void {
    ResMrg.startLoadConfig();
    GlobalEventMrg.on(GlobalEvent.LOADING_PROCESS, this.onProgress, this);
    this.txtLoading.wording = '正在加载中';
  }

  private onProgress(fraction: number): void {
    this.progressBar.progress = fraction;
  }

  private startUpdate({ manifest, callback }: LoadingVo): void {
    this.txtLoading.wording = '正在检查更新';
    HotUpdateMrg.init(manifest, {
      onNoNeedToUpdate: () => {
        this.progressBar.progress = 1;
        this.txtLoading.wording = '当前是最新版本';
        callback?.();
      },
      onNeedToUpdate: () => {
        this.txtLoading.wording = '正在更新资源中';
      },
      onUpdateProgress: event => this.showBytes(event),
      onUpdateComplete: () => {
        device.audio.stopAll();
        // There is no platform adapter yet that could do this.
        device.page.reload();
      },
      onUpdateFailed: () => {
        callback?.();
        this.txtLoading.wording = '正在加载中';
      },
    });
  }

  private showBytes({ downloadedBytes: done, totalBytes: total }: UpdateProgress): void {
    this.progressBar.progress = total > 0 ? done / total : 0;
    if (total >= MEGA) this.txtProgress.text = inUnits(done, total, MEGA, 'M');
    else if (total >= KILO) this.txtProgress.text = inUnits(done, total, KILO, 'K');
    else this.txtProgress.text = `${done}/${total}`;
  }

  private onTouchCadpaHandler(): void {
    UIMrg.show(CadpaPanel);
  }
}

function inUnits(done: number, total: number, unit: number, sign: string): string {
  return `${(done / unit).toFixed(2)}${sign}/${(total / unit).toFixed(2)}${sign}`;
}

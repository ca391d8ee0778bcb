/*
 * Offers double speed in return for a video and answers the request it was opened with. A touch on
 * the video button keeps hold of that request until the video ends; then the reward is booked in
 * SettingMrg, the caller gets the speed or null, and the panel closes if it still shows the same
 * request. Closing by hand answers null. Whichever answer comes first is the one that counts.
 */
import { LangCfg } from '#core/Config/LangCfg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { GameSDK } from '#core/Sdks/GameSDK';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { SettingMrg } from '../../Manager/SettingMrg';
import type { TimeScaleOutcome, TimeScaleVo } from './Vo/TimeScaleVo';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    TimeScalePanel: TimeScalePanel;
  }
}

/**
 * Left without a wider type on purpose of checking: as a const it has the literal type 2, which
 * TimeScaleOutcome demands. Typed as number it would not compile in onVideoEnd.
 */
const SPEED = 2;

/**
 * Ids of texts in LangCfg.
 */
enum Text {
  Title = 201900,
  Description = 201901,
  VideosLeft = 201902,
  Watch = 201903,
  Unlocked = 201904,
}

/** Faster battles for a video; after enough of them the speed is the player's for good. */
export class TimeScalePanel extends UIPopupPanel<TimeScaleVo> {
  static override readonly RES = new UIViewRes('TimeScaleView', 'Setting', UILayer.PopLayer);

  /** A video may end after its popup was closed: nobody is answered twice. */
  private readonly answered = new WeakSet<TimeScaleVo>();

  static {
    ClassUtils.register('TimeScalePanel', this);
  }

  protected override onInit(): void {
    this.part(Label, 'root/txtTimeScale').text = `x${SPEED}`;
    this.onClick('root/btnAd', this.onTouchAdHandler);
    this.closeBy('root/btnClose');
  }

  protected override onLang(): void {
    this.part(Label, 'root/title/txtTitle').text = LangCfg.ins.getContent(Text.Title);
    this.part(Label, 'root/txtDesc').text = LangCfg.ins.getContent(Text.Description);
    this.part(Label, 'root/btnAd/Background/txtLabel').text = LangCfg.ins.getContent(Text.Watch);
    this.showVideosLeft();
  }

  protected override onShow(): void {
    this.showVideosLeft();
  }

  protected override onClose(): void {
    // Lets go of the request, so a video that ends later no longer finds it as the one on show.
    this.setData(null);
  }

  override onTouchCloseHandler(): void {
    // Must come before the close, because onClose drops the request and there would be nobody left
    // to answer.
    this.answer(this.getData(), null);
    super.onTouchCloseHandler();
  }

  private showVideosLeft(): void {
    const n = SettingMrg.ins.adTime;
    this.part(RichText, 'root/txtTime').text = LangCfg.ins.getContent(Text.VideosLeft, { n });
  }

  private onTouchAdHandler(): void {
    // Kept in a local, since the panel's data may be null or another request by the time the video
    // ends.
    const vo = this.getData();
    GameSDK.showVideoAd(isWatched => this.onVideoEnd(vo, isWatched), this);
  }

  private onVideoEnd(vo: TimeScaleVo | null, isWatched: boolean): void {
    // Booked even if the popup was closed meanwhile: the caller has had its null by then, but the
    // video still counts.
    if (isWatched) this.speedUp();
    this.answer(vo, isWatched ? SPEED : null);
    // Somebody else may have opened it again.
    if (this.getData() === vo) this.closeSelf();
  }

  private speedUp(): void {
    const settings = SettingMrg.ins;
    settings.upAdTime();
    settings.upTimeScale();
    // Read after both updates, so the video that completes the count brings the tip itself.
    if (settings.isActivateTimeScale) {
      GeneralTips.show(LangCfg.ins.getContent(Text.Unlocked, { n: SPEED }));
    }
  }

  private answer(vo: TimeScaleVo | null, outcome: TimeScaleOutcome): void {
    if (!vo || this.answered.has(vo)) return;
    // Marked before the call, so a callback that leads back here cannot be answered again.
    this.answered.add(vo);
    vo.callBack.call(vo.target, outcome);
  }
}

import { LogEventHelper } from '#core/Net/LogEventHelper';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ComUtils } from '#core/Utils/ComUtils';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { ConstantCfg } from '../../Config/ConstantCfg';
import { Constant } from '../../Config/Ids/Constant';
import { AdMrg, AdType } from '../../Manager/AdMrg';
import type { BuyMoneyVo } from './Vo/BuyMoneyVo';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    BuyMoneyPanel: BuyMoneyPanel;
  }
}

/** Sunlight for a video, a few times in each battle. */
export class BuyMoneyPanel extends UIPopupPanel<BuyMoneyVo> {
  static override readonly RES = new UIViewRes('BuyMoneyView', 'Battle', UILayer.PopLayer);

  static {
    ClassUtils.register('BuyMoneyPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    this.onClick('root/btnBuy', this.onTouchBuy);
  }

  protected override onShow(): void {
    const isCard = AdMrg.ins.isNotShowAd();
    this.part(Label, 'root/icon/txtCount').text = String(this.amount);
    this.part(RichText, 'root/txtDesc').text = say(
      '<b><color>是否观看视频，获得<color=#088C00>{n}</color>阳光</b>',
      { n: this.amount },
    );
    this.node('root/btnBuy/Background/adCard').active = isCard;
    this.node('root/btnBuy/Background/adsIcon').active = !isCard;
    this.showLeft();
  }

  private get amount(): number {
    return ConstantCfg.ins.getValue(Constant.MoneyForVideo);
  }

  private showLeft(): void {
    const left = AdMrg.ins.getRemainMoneyTimes();
    this.part(Label, 'root/time/txtTime').text = say('{n}次', { n: left });
    ComUtils.setGray(this.node('root/btnBuy'), left <= 0);
  }

  private onTouchBuy(): void {
    AdMrg.ins.showVideoAd(AdType.Fb_Money, this.onVideo, this);
  }

  protected override onClose(): void {
    this.setData(null);
  }

  /** The answer may come after the popup was closed: then nobody takes the sunlight. */
  private onVideo(isWatched: boolean): void {
    const vo = this.getData();
    if (!isWatched || !vo) return;
    AdMrg.ins.incMoneyTimes();
    vo.callback(this.amount);
    LogEventHelper.battleBuyCoin();
    this.showLeft();
  }
}

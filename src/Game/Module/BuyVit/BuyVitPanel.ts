import { LangCfg } from '#core/Config/LangCfg';
import { InfoEvent } from '#core/Info/InfoEvent';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { LogEventHelper, LogGainType } from '#core/Net/LogEventHelper';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { ConstantCfg } from '../../Config/ConstantCfg';
import { Constant } from '../../Config/Ids/Constant';
import { BagMrg } from '../../Manager/BagMrg';
import { PlayerMrg } from '../../Manager/PlayerMrg';
import { PowerWay } from '../../Protocol/Role';
import { watchFilm } from '../Coms/Button/watchFilm';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    BuyVitPanel: BuyVitPanel;
  }
}

/** The texts of the popup. */
enum Text {
  NoneLeft = 1007,
  Title = 201100,
  Free = 201101,
  Left = 201102,
}

/** Stamina for diamonds or for a video, each so many times a day. */
export class BuyVitPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('BuyVitView', 'BuyVit', UILayer.BuyVitLayer);

  private price = 0;

  static {
    ClassUtils.register('BuyVitPanel', this);
  }

  protected override onInit(): void {
    const [, forDiamonds, price] = ConstantCfg.ins.getValues(Constant.PowerForDiamonds)!;
    const [, forVideo] = ConstantCfg.ins.getValues(Constant.PowerForVideos)!;
    this.price = price;
    this.part(Label, 'root/btnDiamond/txtAmount').text = `x${forDiamonds}`;
    this.part(Label, 'root/btnDiamond/txtPrice').text = String(price);
    this.part(Label, 'root/btnAdVideo/txtAmount').text = `x${forVideo}`;
    this.onClick('root/btnDiamond', this.onTouchDiamondHandler);
    this.onClick('root/btnAdVideo', this.onTouchVideoHandler);
    this.closeBy('root/btnClose');
    this.follow(PlayerMrg.ins, InfoEvent.PowerChanged, this.refresh);
  }

  protected override onLang(): void {
    this.part(Label, 'root/title/txtTitle').text = LangCfg.ins.getContent(Text.Title);
    this.part(Label, 'root/btnAdVideo/txtPrice').text = LangCfg.ins.getContent(Text.Free);
    this.refresh();
  }

  protected override onShow(): void {
    this.refresh();
  }

  private refresh(): void {
    const { moneyBuyPowerCount, adBuyPowerCount } = PlayerMrg.ins;
    this.showLeft('btnDiamond', moneyBuyPowerCount);
    this.showLeft('btnAdVideo', adBuyPowerCount);
  }

  private showLeft(button: string, n: number): void {
    this.part(RichText, `root/${button}/txtTime`).text = LangCfg.ins.getContent(Text.Left, { n });
  }

  private onTouchDiamondHandler(): void {
    if (PlayerMrg.ins.moneyBuyPowerCount <= 0) {
      GeneralTips.show(LangCfg.ins.getContent(Text.NoneLeft));
    } else if (BagMrg.ins.getCount(BagMrg.DIAMOND) < this.price) {
      GeneralTips.notEnoughDiamond();
    } else {
      GameClient.ins.send(Command.PowerBuyReq, { t: PowerWay.Diamonds });
      LogEventHelper.buyVit(LogGainType.Diamond);
    }
  }

  private onTouchVideoHandler(): void {
    if (PlayerMrg.ins.adBuyPowerCount <= 0) {
      GeneralTips.show(LangCfg.ins.getContent(Text.NoneLeft));
      return;
    }
    watchFilm(this.onVideoEnd, this);
    LogEventHelper.buyVit(LogGainType.AdVideo);
  }

  private onVideoEnd(isWatched: boolean): void {
    if (isWatched) GameClient.ins.send(Command.PowerBuyReq, { t: PowerWay.Video });
  }
}

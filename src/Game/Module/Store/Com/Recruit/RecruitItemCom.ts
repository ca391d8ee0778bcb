import { UIMrg } from '#core/Manager/UIMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { ComUtils } from '#core/Utils/ComUtils';
import { say } from '#core/Utils/say';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';
import { ProgressBar } from '#engine/Widgets/ProgressBar';
import type { LotteryData } from '../../../../Config/Item/LotteryData';
import { LotteryCfg } from '../../../../Config/LotteryCfg';
import { StoreMrg } from '../../../../Manager/StoreMrg';
import type { LotteryInfo } from '../../../../Protocol/Store';
import { showFilm } from '../../../Coms/Button/showFilm';
import { watchFilm } from '../../../Coms/Button/watchFilm';
import type { StoreRecruitVo } from '../../Vo/StoreRecruitVo';
import { TicketPriceCom } from './TicketPriceCom';

/** One kind of recruit: the level that the player has reached in it, and the ways to draw from it. */
export class RecruitItemCom extends UIComponent {
  private readonly btnFree = this.part(Button, 'bottom/btnFree');
  private readonly one = this.addCom(TicketPriceCom.create(this.node('bottom/btnOne')));
  private readonly ten = this.addCom(TicketPriceCom.create(this.node('bottom/btnTen')));

  private _info: LotteryInfo | null = null;
  private level: LotteryData | null = null;
  private video: LotteryData | null = null;

  protected override onInit(): void {
    this.onClick('level/btnDesc', this.onTouchDesc);
    this.onClick('bottom/btnFree', this.onTouchFree);
    this.onClick('bottom/btnOne', () => this.draw(1));
    this.onClick('bottom/btnTen', () => this.draw(10));
    if (this.getNode('btnShop')) this.onClick('btnShop', this.onTouchShop);
  }

  protected override onLang(): void {
    this.showLevel();
  }

  protected override onShow(): void {
    showFilm(this.node('bottom/btnFree'));
  }

  get info(): LotteryInfo | null {
    return this._info;
  }

  /** The server tells each change by a new record. */
  set info(info: LotteryInfo | null) {
    if (info === this._info || !info) return;
    this._info = info;
    this.level = LotteryCfg.ins.getDataByTypeAndLevel(info.lt, info.lv);
    this.video = LotteryCfg.ins.getAdsDataByType(info.lt);
    if (!this.level) return;
    this.one.setData(this.level.cost1);
    this.ten.setData(this.level.cost10);
    this.showLevel();
    this.showFree(info);
  }

  private showLevel(): void {
    if (!this._info || !this.level) return;
    const { lv, exp } = this._info;
    this.part(Label, 'level/txtLevel').text = say('{n}级', { n: lv });
    this.part(Label, 'level/progress/txtProgress').text = `${exp}/${this.level.exp}`;
    this.part(ProgressBar, 'level/progress').progress = exp / this.level.exp;
  }

  private showFree({ tdc }: LotteryInfo): void {
    const { type, dayLimit } = this.video!;
    const left = Math.max(0, dayLimit - (tdc[type] ?? dayLimit));
    this.btnFree.interactable = left > 0;
    ComUtils.setGray(this.btnFree.node, left === 0);
    this.node('bottom/btnFree/Background/reddot').active = left > 0;
    this.part(Label, 'bottom/btnFree/Background/txtTimes').text = `(${left}/${dayLimit})`;
  }

  private onTouchDesc(): void {
    UIMrg.show('BoxProbabilityPanel', this._info);
  }

  private onTouchFree(): void {
    if (this.btnFree.interactable) watchFilm(this.onVideo, this);
  }

  private onVideo(isWatched: boolean): void {
    if (isWatched) this.open(0, true);
  }

  private draw(time: 1 | 10): void {
    if (this.level) this.open(time, StoreMrg.ins.isDrawSettled(this.level.costOf(time)));
  }

  private open(time: StoreRecruitVo['time'], run: boolean): void {
    UIMrg.show('StoreRecruitPanel', { data: this.level!, adData: this.video!, run, time });
  }

  private onTouchShop(): void {
    UIMrg.show('RecruitShopPanel');
  }
}

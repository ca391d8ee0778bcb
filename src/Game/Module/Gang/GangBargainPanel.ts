import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { GangBargainCfg } from '../../Config/GangBargainCfg';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { GangMrg } from '../../Manager/GangMrg';
import { ClaimCom, ClaimState } from '../Coms/Button/ClaimCom';
import { ItemCom } from '../Coms/Item/ItemCom';
import { AbsGangRoomPanel } from './AbsGangRoomPanel';
import { GangBargainItemCom } from './Com/Bargain/GangBargainItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GangBargainPanel: GangBargainPanel;
  }
}

/** The good of the day. Each member cuts a piece off its price, and may then buy it at what is left. */
export class GangBargainPanel extends AbsGangRoomPanel {
  static override readonly RES = new UIViewRes('GangBargainView', 'Gang', UILayer.TopLayer);

  private readonly good = this.addCom(ItemCom.create(this.node('top/Item')));
  private readonly members = this.rows('content/scrollView/view/content/MemberItem', GangBargainItemCom);
  private readonly btnBargain = this.addCom(
    ClaimCom.create(this.node('content/btnBargain'), () => GangMrg.ins.bargain()),
  );
  private readonly btnBuy = this.addCom(
    ClaimCom.create(
      this.node('content/btnBuy'),
      () => GangMrg.ins.bargaInfo && GangMrg.ins.bargainBuy(),
      () => GeneralTips.show(say('您今天已经购买过了')),
    ),
  );

  static {
    ClassUtils.register('GangBargainPanel', this);
  }

  protected override onInit(): void {
    super.onInit();
    this.follow(GangMrg.ins, MrgEvent.BargainChange, this.onBargainChangeHandler);
    // A new day brings another good, and a new login what has been missed.
    this.follow(GangMrg.ins, MrgEvent.GangInfoChange, this.onShow);
  }

  protected override onShow(): void {
    GangMrg.ins.upBargain();
    this.onBargainChangeHandler();
  }

  private onBargainChangeHandler(): void {
    const { bargaInfo, canBargain, dayBuyTimes } = GangMrg.ins;
    const row = bargaInfo && GangBargainCfg.ins.getData(bargaInfo.id);
    if (!row) return;
    const { gold, records } = bargaInfo;
    this.good.setData(row.item, row.count);
    this.write('price/layout/txtPrice', row.gold);
    this.write('price/bargain/layout/txtBargain', row.gold - gold);
    this.members.fill(records);
    this.node('content/empty').active = records.length === 0;
    this.write('bargainTotal/layout/txtMemberCount', records.length);
    this.write(
      'bargainTotal/layout/txtBargainTotal',
      records.reduce((sum, { n }) => sum + n, 0),
    );
    this.btnBargain.active = canBargain;
    this.btnBuy.active = !this.btnBargain.active;
    this.btnBuy.setState(dayBuyTimes === 0 ? ClaimState.Open : ClaimState.Done);
  }

  private write(path: string, value: number): void {
    this.part(Label, `content/${path}`).text = String(value);
  }
}

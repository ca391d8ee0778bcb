import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { Color } from '#engine/Math/Color';
import { Label } from '#engine/Widgets/Label';
import { ConstantCfg } from '../../Config/ConstantCfg';
import { Constant } from '../../Config/Ids/Constant';
import { ItemId } from '../../Config/Ids/ItemId';
import { BagMrg } from '../../Manager/BagMrg';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { GangMrg } from '../../Manager/GangMrg';
import { ContributionWay } from '../../Protocol/Gang';
import { ClaimCom, ClaimState } from '../Coms/Button/ClaimCom';
import { showFilm } from '../Coms/Button/showFilm';
import { watchFilm } from '../Coms/Button/watchFilm';
import { SHORT } from '../Coms/Currency/amountColors';
import { AbsGangRoomPanel } from './AbsGangRoomPanel';
import { GangContributeItemCom } from './Com/Contribute/GangContributeItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GangContributePanel: GangContributePanel;
  }
}

const AFFORDABLE = Color.fromHex('#FFFFFF');

/** What the player gives to the guild each day: some of it costs a video, the rest diamonds, each time more. */
export class GangContributePanel extends AbsGangRoomPanel {
  static override readonly RES = new UIViewRes('GangContributeView', 'Gang', UILayer.TopLayer);

  private readonly prices = ConstantCfg.ins.getValues(Constant.GuildContributionPrices)!;
  private readonly btnFree = this.addCom(
    ClaimCom.create(this.node('content/btnFree'), () => this.onTouchFreeHandler()),
  );
  private readonly btnContribute = this.addCom(
    ClaimCom.create(this.node('content/btnContribute'), () =>
      GangMrg.ins.contribute(ContributionWay.Diamonds),
    ),
  );

  static {
    ClassUtils.register('GangContributePanel', this);
  }

  protected override onInit(): void {
    super.onInit();
    const [id, count, otherId, otherCount] = ConstantCfg.ins.getValues(Constant.GuildContribution)!;
    this.addReward('item0', id, count);
    this.addReward('item1', otherId, otherCount);
    this.follow(GangMrg.ins, MrgEvent.GangInfoChange, this.refresh);
    this.follow(BagMrg.ins, BagMrg.BagChanged, this.refresh);
  }

  protected override onShow(): void {
    showFilm(this.btnFree.view);
    this.refresh();
  }

  private addReward(name: string, id: number, count: number): void {
    this.addCom(GangContributeItemCom.create(this.node(`content/items/${name}`))).setData(id, count);
  }

  private refresh(): void {
    const { freeContributionsLeft, dayGoldTimes } = GangMrg.ins;
    const { prices } = this;
    // Once all is given, the last price stays.
    const price = prices[Math.min(dayGoldTimes, prices.length - 1)];
    const txtCost = this.part(Label, 'content/btnContribute/Background/layout/txtCost');
    txtCost.text = String(price);
    txtCost.node.color = BagMrg.ins.checkUseItems([[ItemId.Diamond, price]], false) ? AFFORDABLE : SHORT;
    this.part(Label, 'content/time/txtTime').text = String(prices.length - dayGoldTimes);
    const free = ConstantCfg.ins.getValue(Constant.FreeGuildContributions);
    this.part(Label, 'content/btnFree/Background/txtTimes').text = `(${freeContributionsLeft}/${free})`;
    this.btnFree.setState(freeContributionsLeft > 0 ? ClaimState.Open : ClaimState.Locked);
    this.btnContribute.setState(dayGoldTimes < prices.length ? ClaimState.Open : ClaimState.Locked);
  }

  private onTouchFreeHandler(): void {
    watchFilm(succeeded => {
      if (succeeded) GangMrg.ins.contribute(ContributionWay.Video);
    }, this);
  }
}

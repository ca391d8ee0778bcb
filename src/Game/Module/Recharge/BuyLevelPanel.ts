/*
 * Sells levels of the battle pass for diamonds and previews what they bring on three tracks.
 * Showing the panel works out how many levels are left and starts at one. The step buttons then
 * run through setCount, which redraws the target level, price, buttons and rewards together.
 * Buying sends the count to PayMrg, and the next PayChange closes the panel, after claiming the
 * rewards if a purchase was under way.
 */
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { Color } from '#engine/Math/Color';
import { Label } from '#engine/Widgets/Label';
import { ConstantCfg } from '../../Config/ConstantCfg';
import { Constant } from '../../Config/Ids/Constant';
import { ItemId } from '../../Config/Ids/ItemId';
import { PayTokenCfg } from '../../Config/PayTokenCfg';
import type { ItemAmount } from '../../Info/ItemAmount';
import { BagMrg } from '../../Manager/BagMrg';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { PayMrg } from '../../Manager/PayMrg';
import { ClaimCom, ClaimState } from '../Coms/Button/ClaimCom';
import { SHORT } from '../Coms/Currency/amountColors';
import { BuyLevelItemCom } from './Com/Zhanling/BuyLevelItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    BuyLevelPanel: BuyLevelPanel;
  }
}

/** Levels of the battle pass for diamonds, with all that they bring. */
export class BuyLevelPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('BuyLevelView', 'Recharge', UILayer.TopLayer);

  /** Free, advanced and luxury. */
  private readonly tracks = [0, 1, 2].map(track =>
    this.addCom(BuyLevelItemCom.create(this.node(`root/levels/LevelItem${track}`))),
  );
  /**
   * The next count is worked out on each click, not here, so it starts from the count that is
   * shown at that moment.
   */
  private readonly btnSubtract = this.addStep('btnSubtract', () => this.count - 1);
  private readonly btnAdd = this.addStep('btnAdd', () => this.count + 1);
  private readonly btnMax = this.addStep('btnMax', () => this.most);
  /** How many levels are to be bought, and how many there are. */
  private count = 1;
  private most = 0;
  private isBuying = false;

  static {
    ClassUtils.register('BuyLevelPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    this.onClick('root/bottom/btnBuy', this.onTouchBuyHandler);
    this.followSettled(PayMrg.ins, MrgEvent.PayChange, this.autoClose);
  }

  protected override onShow(): void {
    const { group, lv, pay1, pay2 } = PayMrg.ins.token!;
    this.tracks[1].setLock(pay1 === 0);
    this.tracks[2].setLock(pay2 === 0);
    // The last row of the group is taken for the highest level, so the rows must be in rising
    // order. With a last level of 50 and the player at 47, 3 are left. Without rows the result is
    // 0.
    this.most = (PayTokenCfg.ins.getDatasByGroup(group)?.at(-1)?.level ?? lv) - lv;
    // A mark left from an earlier showing would make the next PayChange claim rewards though
    // nothing was bought this time.
    this.isBuying = false;
    this.part(Label, 'root/level/txtLevel1').text = String(lv);
    // This has to come after the number of levels left is set, since the add and max buttons are
    // locked by it.
    this.setCount(1);
  }

  private addStep(name: string, next: () => number): ClaimCom {
    const button = this.node(`root/bottom/layout/${name}`);
    return this.addCom(ClaimCom.create(button, () => this.setCount(next())));
  }

  private setCount(count: number): void {
    const { group, lv } = PayMrg.ins.token!;
    const price = ConstantCfg.ins.getValue(Constant.BattlePassLevel, 1);
    this.count = count;
    this.part(Label, 'root/level/txtLevel2').text = String(lv + count);
    this.part(Label, 'root/bottom/layout/count/txtCount').text = String(count);
    const txtValue = this.part(Label, 'root/bottom/btnBuy/Background/layout/txtValue');
    const isPayable = BagMrg.ins.checkUseItems([[ItemId.Diamond, count * price]], false);
    txtValue.text = String(count * price);
    // The colour only tells whether the bag holds enough diamonds for the whole count.
    txtValue.node.color = isPayable ? Color.WHITE : SHORT;
    // The count can't be stepped below 1.
    this.btnSubtract.setState(count > 1 ? ClaimState.Open : ClaimState.Locked);
    for (const more of [this.btnAdd, this.btnMax]) {
      more.setState(count < this.most ? ClaimState.Open : ClaimState.Locked);
    }

    const levels = PayTokenCfg.ins.getDatasByGroup(group) ?? [];
    // The current level is left out and the target is included: at level 10 with a count of 3,
    // these are the rows 11, 12 and 13.
    const bought = levels.filter(({ level }) => level > lv && level <= lv + count);
    this.tracks[0].addItem(sumUp(bought.flatMap(row => row.payItem1)));
    this.tracks[1].addItem(sumUp(bought.flatMap(row => row.payItem2)));
    this.tracks[2].addItem(sumUp(bought.flatMap(row => row.payItem3)));
  }

  private onTouchBuyHandler(): void {
    // Marked before the request goes out, so that the PayChange that answers it finds the mark
    // set.
    this.isBuying = true;
    PayMrg.ins.payTokenBuyLevel(this.count);
  }

  /** The levels have come, and what they bring is taken at once. Other news make the offer an old one. */
  private autoClose(): void {
    if (this.isBuying && PayMrg.ins.hasTokenReward) PayMrg.ins.givePayTokenReward();
    this.closeSelf();
  }
}

/** Each item once, in the order in which they first come. */
function sumUp(items: ItemAmount): ItemAmount {
  const counts = new Map<number, number>();
  // A Map keeps the place of the first insertion, so [[1, 5], [2, 1], [1, 3]] becomes [[1, 8], [2,
  // 1]].
  for (const [id, count] of items) counts.set(id, (counts.get(id) ?? 0) + count);
  return [...counts];
}

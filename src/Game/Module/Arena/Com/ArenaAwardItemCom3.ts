import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { UIComponent } from '#core/UI/UIComponent';
import { Label } from '#engine/Widgets/Label';
import { ConstantCfg } from '../../../Config/ConstantCfg';
import { Constant } from '../../../Config/Ids/Constant';
import { ItemCfg } from '../../../Config/ItemCfg';
import type { ArenaState } from '../../../Protocol/Arena';
import { ItemCom } from '../../Coms/Item/ItemCom';

/** Sells tokens, each of the day at a higher price. */
export class ArenaAwardItemCom3 extends UIComponent {
  protected override onInit(): void {
    const good = ConstantCfg.ins.getValues(Constant.ArenaToken)!;
    const cell = this.addCom(ItemCom.create(this.node('items/ItemCom')));
    cell.setData(good);
    this.part(Label, 'txtLabel').text = `${ItemCfg.ins.getData(good[0])?.name} x${good[1]}`;
    this.onClick('btnBuy', this.onTouchBuyHandler);
  }

  setData({ btc: bought }: ArenaState): void {
    const prices = ConstantCfg.ins.getValues(Constant.ArenaTokenPrices) ?? [];
    const price = prices[Math.min(bought, prices.length - 1)];
    this.part(Label, 'btnBuy/Background/layout/txtLabel').text = String(price);
    this.node('btnBuy').active = bought < prices.length;
  }

  private onTouchBuyHandler(): void {
    GameClient.ins.send(Command.ArenaBuyTokenReq);
  }
}

import { FuncShopType } from '#game/Config/Ids/FuncShopType';
import { ItemCfg } from '#game/Config/ItemCfg';
import { StoreMrg } from '#game/Manager/StoreMrg';
import { UpgradeType } from '#game/Module/Coms/Growth/UpgradeType';
import { EffectTipsVO } from '#game/Module/Tips/Vo/EffectTipsVO';
import type { Samples } from '../samples';

const goodOf = (type: FuncShopType, limitType: number) =>
  StoreMrg.ins.getFuncShopDatas(type)!.find(good => good.limitType === limitType)!;

export default {
  GainPanel: {
    data: () => [
      [1, 12000],
      [2, 50],
      [7, 300],
    ],
  },
  'GainPanel:many': { data: () => ItemCfg.ins.list.slice(0, 17).map(({ id }, index) => [id, 3 ** index]) },
  PreviewAwardPanel: {
    data: () => [
      [1, 12000],
      [2, 50],
      [12, 8],
    ],
  },
  ItemPanel: { data: () => 2 },
  BuyItemPanel: { data: () => goodOf(FuncShopType.Arena, 1) },
  'BuyItemPanel:dear': { role: 'new', data: () => goodOf(FuncShopType.Guild, 2) },
  BuyVitPanel: {},
  UpgradeSucceed: { data: () => UpgradeType.STAGE },
  EffectTipsPanel: { data: () => new EffectTipsVO('Prefab/shadow') },
} satisfies Samples;

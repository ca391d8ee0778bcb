import { AlertType, AlertVO } from '#core/Module/Alert/AlertVO';
import { say } from '#core/Utils/say';
import { Node } from '#engine/Scene/Node';
import { ItemType } from '#game/Config/Ids/ItemType';
import type { FabaoInfo } from '#game/Info/FabaoInfo';
import { BagMrg } from '#game/Manager/BagMrg';
import { FabaoBreakupVo } from '#game/Module/Fabao/Vo/FabaoBreakupVo';
import { FabaoFilterVo } from '#game/Module/Fabao/Vo/FabaoFilterVo';
import type { Samples } from '../samples';

/** A piece of every rank for every place, and what improves them. */
const ORDERS = [
  ...[13, 24, 35, 46, 65].map(piece => `additem ${60000 + piece} 1`),
  'wear 10',
  ...[11, 12, 13, 14, 26, 35, 36, 46, 52, 55].map(piece => `additem ${60000 + piece} 1`),
  ...[1, 209, 210].map(item => `additem ${item} 5000`),
];

const bag = () => BagMrg.ins.getItemsByType(ItemType.Fabao) as FabaoInfo[];

export default {
  FabaoPanel: { orders: ORDERS, data: () => 0 },
  'FabaoPanel:new': { role: 'new', data: () => 0 },
  'FabaoPanel:intensify': { orders: ORDERS, data: () => 1 },
  'FabaoPanel:refine': { orders: ORDERS, data: () => 2 },
  FabaoFilterPanel: { data: () => new FabaoFilterVo(() => {}, null, new Node()) },
  FabaoInfoPanel: { orders: ORDERS, data: () => bag()[0] },
  FabaoBreakupPanel: { orders: ORDERS, data: () => new FabaoBreakupVo(bag()) },
  FabaoRefineAlertPanel: {
    orders: ORDERS,
    data: () =>
      Object.assign(new AlertVO<FabaoInfo>(), {
        type: AlertType.ConfirmAndCancel,
        title: say('提示'),
        content: say('当前洗炼获得特殊效果，是否确认继续洗炼?'),
        data: { ext: { nrfId2: [7118, 7119] } },
      }),
  },
} satisfies Samples;

import { ItemId } from '#game/Config/Ids/ItemId';
import { GangMrg } from '#game/Manager/GangMrg';
import type { Samples } from '../samples';

export default {
  GangContributePanel: { orders: ['guild'] },
  GangBargainPanel: { orders: ['guild'] },
  'GangBargainPanel:many': { orders: ['guild', 'guildwork'], event: () => GangMrg.ins.bargain() },
  GangShopPanel: { orders: ['guild'] },
  GangTaskPanel: { orders: ['guild', 'task 303'] },
  GangItemAcquirePanel: { data: () => ItemId.Horn },
} satisfies Samples;

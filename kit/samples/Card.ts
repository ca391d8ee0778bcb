import { UIMrg } from '#core/Manager/UIMrg';
import { CardMrg } from '#game/Manager/CardMrg';
import { CardInfoVo } from '#game/Module/Card/Vo/CardInfoVo';
import { CardMenuVo } from '#game/Module/Card/Vo/CardMenuVo';
import type { Samples } from '../samples';

const info = (index: number) => new CardInfoVo(CardMrg.ins.items[index], CardMrg.ins.items);

export default {
  CardPanel: {},
  'CardPanel:all': { orders: ['cards 11'] },
  'CardPanel:new': { role: 'new' },
  CardMenuPanel: { data: () => new CardMenuVo(UIMrg.root, CardMrg.ins.items[0], CardMrg.ins.items) },
  CardInfoPanel: { data: () => info(0) },
  'CardInfoPanel:missing': { data: () => info(25) },
  JobAdditionPanel: {},
  SkillDetailsPanel: { data: () => CardMrg.ins.items[0] },
  AttrDetailsPanel: { data: () => CardMrg.ins.items[0] },
} satisfies Samples;

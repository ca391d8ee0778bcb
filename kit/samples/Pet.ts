import { UIMrg } from '#core/Manager/UIMrg';
import { PetMrg } from '#game/Manager/PetMrg';
import { PetInfoVo } from '#game/Module/Pet/Vo/PetInfoVo';
import { PetMenuVo } from '#game/Module/Pet/Vo/PetMenuVo';
import type { Samples } from '../samples';

const info = (index: number) => new PetInfoVo(PetMrg.ins.pets[index], PetMrg.ins.pets);

export default {
  PetPanel: {},
  'PetPanel:all': { orders: ['pets 29 2'] },
  PetMenuPanel: { data: () => new PetMenuVo(UIMrg.root, PetMrg.ins.pets[0], PetMrg.ins.pets) },
  'PetMenuPanel:missing': {
    role: 'new',
    data: () => new PetMenuVo(UIMrg.root, PetMrg.ins.pets[0], PetMrg.ins.pets),
  },
  PetInfoPanel: { data: () => info(0) },
  'PetInfoPanel:grown': { orders: ['pets 10 1'], data: () => info(3) },
} satisfies Samples;

import { LoadingMode, LoadingVo } from '#game/Module/Loading/Vo/LoddingVo';
import type { Samples } from '../samples';

export default {
  LoadingPanel: { data: () => new LoadingVo(LoadingMode.Loading) },
  HealthPanel: {},
  CadpaPanel: {},
} satisfies Samples;

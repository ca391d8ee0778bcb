import type { Samples } from '../kit/samples';

export default {
  MainPanel: {},
  'MainPanel:new': { role: 'new' },
  'MainPanel:pets': { taps: ['bottomCom/layout/btnPet'] },
  ShadePanel: {},
} satisfies Samples;

import type { Samples } from '../kit/samples';

export default {
  MainPanel: {},
  'MainPanel:new': { role: 'new' },
  'MainPanel:pets': { taps: ['bottomCom/layout/btnPet'] },
  SoonPanel: { data: () => 200201 },
  ShadePanel: {},
} satisfies Samples;

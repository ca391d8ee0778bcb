import type { Samples } from '../samples';

export default {
  MainPanel: {},
  'MainPanel:new': { role: 'new' },
  'MainPanel:pets': { taps: ['bottomCom/layout/btnPet'] },
  ShadePanel: {},
} satisfies Samples;

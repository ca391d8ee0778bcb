import type { Samples } from '../kit/samples';

export default {
  GuidePanel: { role: 'new', data: () => 1 },
  WeakGuidePanel: { data: () => 5 },
} satisfies Samples;

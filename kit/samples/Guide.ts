import type { Samples } from '../samples';

export default {
  GuidePanel: { role: 'new', data: () => 1 },
  WeakGuidePanel: { data: () => 5 },
} satisfies Samples;

import type { Samples } from '../kit/samples';

export default {
  NetCmdPanel: {},
  'NetCmdPanel:languages': { taps: ['root/lang'] },
  GMPanel: {},
} satisfies Samples;

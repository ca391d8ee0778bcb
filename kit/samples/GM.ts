import type { Samples } from '../samples';

export default {
  NetCmdPanel: {},
  'NetCmdPanel:languages': { taps: ['root/lang'] },
  GMPanel: {},
} satisfies Samples;

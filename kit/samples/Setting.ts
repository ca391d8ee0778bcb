import { TimeScaleVo } from '#game/Module/Setting/Vo/TimeScaleVo';
import type { Samples } from '../samples';

export default {
  SettingPanel: {},
  'SettingPanel:silent': { taps: ['root/musicSwitch/btnSwitch'] },
  HeadPanel: {},
  RenamePanel: {},
  GiftCodePanel: {},
  TimeScalePanel: { data: () => new TimeScaleVo(() => {}, null) },
} satisfies Samples;

import { AlertType, AlertVO } from '#core/Module/Alert/AlertVO';
import { RuleVo } from '#core/Module/Tips/RuleVo';
import type { Samples } from '../kit/samples';

export default {
  AlertPanel: {
    data: () =>
      Object.assign(new AlertVO(), {
        title: '提示',
        content: '是否花费50钻石购买5次挑战次数？',
        type: AlertType.ConfirmAndCancel,
      }),
  },
  GeneralTips: { data: () => '钻石不足' },
  ScrollTips: { data: () => '恭喜果冻过敏招募到传说英雄龙骑士！' },
  RuleTips: {
    data: () => RuleVo.set(null, '竞技场规则', '1、每天可以挑战五次。\n2、赛季结束时按段位发放奖励。'),
  },
} satisfies Samples;

import { AlertType, AlertVO } from '#core/Module/Alert/AlertVO';
import { RuleVo } from '#core/Module/Tips/RuleVo';
import { say } from '#core/Utils/say';
import { ActionOpenCfg } from '#game/Config/ActionOpenCfg';
import { FeatureId } from '#game/Config/Ids/FeatureId';
import type { Samples } from '../samples';

export default {
  AlertPanel: {
    data: () =>
      Object.assign(new AlertVO(), {
        title: say('提示'),
        content: say('是否转让会长？'),
        type: AlertType.ConfirmAndCancel,
      }),
  },
  GeneralTips: { data: () => say('物品不足') },
  ScrollTips: { data: () => say('输入的内容包含敏感词，请重新输入。') },
  RuleTips: {
    data: () => RuleVo.set(null, say('竞技场规则'), ActionOpenCfg.ins.getDesc(FeatureId.Arena)),
  },
} satisfies Samples;

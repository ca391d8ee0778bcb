import { AbsConfig } from '#core/Config/AbsConfig';
import { SkillData } from './Item/SkillData';

/** The skills of everyone in a battle. */
export class SkillCfg extends AbsConfig<SkillData> {
  static get ins(): SkillCfg {
    return SkillCfg.only(SkillCfg, SkillData);
  }
}

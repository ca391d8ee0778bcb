import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { FormationStageCfg } from '../../Config/FormationStageCfg';
import { TagCfg } from '../../Config/TagCfg';
import type { FormationInfo } from '../../Info/FormationInfo';
import { HeroMrg } from '../../Manager/HeroMrg';
import type { StageText } from '../Coms/Growth/StageItemCom';
import { ZhenFaStarsCom } from '../Coms/Star/ZhenFaStarsCom';
import { AbsTreasurePanel } from './AbsTreasurePanel';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    ZhenFaPanel: ZhenFaPanel;
  }
}

/** The king's star charts. Each strengthens heroes of some elements. */
export class ZhenFaPanel extends AbsTreasurePanel<FormationInfo> {
  static override readonly RES = new UIViewRes('ZhenFaView', 'Hero', UILayer.PopLayer);

  private readonly stars = this.addCom(ZhenFaStarsCom.create(this.node('dibantu/imgIcon')));

  static {
    ClassUtils.register('ZhenFaPanel', this);
  }

  protected override get list(): readonly FormationInfo[] {
    return HeroMrg.ins.formation;
  }

  protected override stagesOf({ id }: FormationInfo): readonly StageText[] {
    return FormationStageCfg.ins.getStages(id);
  }

  protected override audienceOf({ level: { jobs } }: FormationInfo): string {
    return jobs.length > 1 ? say('全部') : (TagCfg.ins.getData(jobs[0])?.tag ?? '');
  }

  protected override showPicture(info: FormationInfo): void {
    this.stars.setInfo(info);
  }

  protected override upgrade(info: FormationInfo): void {
    HeroMrg.ins.formationUpgrade(info);
  }
}

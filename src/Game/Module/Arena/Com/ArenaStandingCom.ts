import { ResMrg } from '#core/Manager/ResMrg';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { ArenaCfg } from '../../../Config/ArenaCfg';
import { HeadCfg } from '../../../Config/HeadCfg';
import { BattleUtils } from '../../../Utils/BattleUtils';
import { AbsRankedCom } from '../../Coms/Person/AbsRankedCom';

/** Somebody's row in the ranking: rank, face and name, points, and what the place yields. */
export abstract class ArenaStandingCom extends AbsRankedCom {
  protected showPerson(head: number, name: string): void {
    ResMrg.loadSprite(this.part(Sprite, 'imgHead'), HeadCfg.ins.getIcon(head));
    this.part(Label, 'txtName').text = name;
  }

  /** Nothing of it for a place that nobody holds. */
  protected showPoints(standing: { rank: number; grade: number; ap: number } | null): void {
    this.node('exp').active = standing !== null;
    this.node('output').active = standing !== null;
    if (!standing) return;
    const { rank, grade, ap } = standing;
    const output = BattleUtils.calcArenaOutput(rank, ArenaCfg.ins.getDataByGrade(grade)?.incomePer ?? 0);
    ResMrg.loadSprite(this.part(Sprite, 'exp/imgStage'), ArenaCfg.ins.getIcon(grade));
    this.part(Label, 'exp/txtExp').text = String(ap);
    this.part(Label, 'output/txtOutput').text = say('{n}/小时', { n: output });
  }
}

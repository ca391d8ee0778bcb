import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { ArenaCfg } from '../../../Config/ArenaCfg';
import { HeadCfg } from '../../../Config/HeadCfg';
import { BattleUtils } from '../../../Utils/BattleUtils';

/** Ranks up to this one have a medal. */
const MEDALS = 3;

/** Somebody's row in the ranking: rank, face and name, points, and what the place yields. */
export abstract class ArenaStandingCom extends UIComponent {
  /** Without a rank it says so. */
  protected showRank(rank: number): void {
    const hasMedal = rank > 0 && rank <= MEDALS;
    this.node('imgRank').active = hasMedal;
    this.node('txtRank').active = !hasMedal;
    if (hasMedal) ResMrg.loadSprite(this.part(Sprite, 'imgRank'), `Atlas/Arena/rank${rank}`);
    else this.part(Label, 'txtRank').text = rank > 0 ? String(rank) : '未上榜';
  }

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
    this.part(Label, 'output/txtOutput').text = `${output}/小时`;
  }
}

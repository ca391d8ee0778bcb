import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';

/** Ranks up to this one have a medal. */
const MEDALS = 3;

/** Somebody's row in a ranking, which begins with a medal or a number. */
export abstract class AbsRankedCom extends UIComponent {
  /** Without a rank it says so. */
  protected showRank(rank: number): void {
    const hasMedal = rank > 0 && rank <= MEDALS;
    this.node('imgRank').active = hasMedal;
    this.node('txtRank').active = !hasMedal;
    if (hasMedal) ResMrg.loadSprite(this.part(Sprite, 'imgRank'), `Atlas/Arena/rank${rank}`);
    else this.part(Label, 'txtRank').text = rank > 0 ? String(rank) : say('未上榜');
  }
}

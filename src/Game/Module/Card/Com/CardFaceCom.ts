import { ResMrg } from '#core/Manager/ResMrg';
import { MathUtils } from '#core/Utils/MathUtils';
import { Color } from '#engine/Math/Color';
import { stopTweens, tween } from '#engine/Motion/Tween';
import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';
import { ProgressBar } from '#engine/Widgets/ProgressBar';
import { Sprite } from '#engine/Widgets/Sprite';
import { QualityCfg } from '../../../Config/QualityCfg';
import type { CardInfo } from '../../../Info/CardInfo';
import { CardGridTypeCom } from '../../Coms/Card/CardGridTypeCom';
import { ENOUGH, SHORT } from '../../Coms/Currency/amountColors';
import { RosterFaceCom } from '../../Coms/Roster/RosterFaceCom';
import { TagIconCom } from '../../Coms/Tag/TagIconCom';
import { shardsOf } from './shardsOf';

/** Seconds in which the bar goes to a new length. */
const FILL_TIME = 0.1;

/** A card of the player's, with the shards that it has gathered for its next level. */
export class CardFaceCom extends RosterFaceCom<CardInfo> {
  private readonly grid = this.addCom(CardGridTypeCom.create(this.node('grid')));
  private readonly tag = this.addCom(TagIconCom.create(this.node('tag')));

  constructor(
    view: Node,
    /** Whether large numbers are written out, without units. */
    private readonly isExact = false,
  ) {
    super(view);
  }

  protected override drawLook({ cardId, name, quality, job, icon }: CardInfo): void {
    const txtName = this.part(Label, 'txtName');
    txtName.text = name;
    txtName.node.color = QualityCfg.ins.getData(quality)?.cardColor[1] ?? Color.WHITE;
    this.grid.setType(cardId);
    this.tag.setTags(job);
    ResMrg.loadSpriteByAtlas(this.part(Sprite, 'imgIcon'), 'Atlas/Cards/AutoAtlas', icon);
  }

  protected override drawGrowth(card: CardInfo): void {
    const { level, isMaxLevel } = card;
    card.checkRedDotState();
    this.node('upArrow').active = card.redDotState;
    this.node('progressBar').active = !isMaxLevel;
    this.node('txtManJi').active = isMaxLevel;
    if (isMaxLevel) return;
    const { held, needed } = shardsOf(card);
    this.part(Label, 'progressBar/leve/txtLevel').text = String(level);
    const [has, needs] = [held, needed].map(count =>
      this.isExact ? count : MathUtils.convertToUnits(count),
    );
    this.drawCount(`${has}/${needs}`, held < needed ? SHORT : ENOUGH);
    const bar = this.part(ProgressBar, 'progressBar');
    stopTweens(bar);
    tween(bar)
      .to(FILL_TIME, { progress: Math.min(1, held / needed) })
      .start();
  }

  protected drawCount(text: string, color: Color): void {
    const txtProgress = this.part(Label, 'progressBar/txtProgress');
    txtProgress.text = text;
    txtProgress.node.color = color;
  }
}

import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';
import { ProgressBar } from '#engine/Widgets/ProgressBar';
import { Sprite } from '#engine/Widgets/Sprite';
import type { BattleInfo } from '../../../Info/BattleInfo';

/** The share of one unit in the damage. */
export class RecordItemCom extends UIComponent {
  private damage = 0;

  constructor(
    view: Node,
    private readonly unit: BattleInfo,
  ) {
    super(view);
  }

  protected override onInit(): void {
    ResMrg.loadSprite(this.part(Sprite, 'imgIcon'), `Atlas/Cards/${this.unit.image}`);
    this.part(Label, 'txtName').text = this.unit.name;
  }

  get id(): number {
    return this.unit.cardId;
  }

  addRecord(damage: number): void {
    this.damage += damage;
  }

  /** Shows its share of what all units together have dealt. */
  setValue(total: number): void {
    const share = total > 0 ? this.damage / total : 0;
    this.part(ProgressBar, 'progress').progress = share;
    this.part(Label, 'txtProgress').text = total > 0 ? `${Math.round(share * 1000) / 10}%` : '0.0%';
  }
}

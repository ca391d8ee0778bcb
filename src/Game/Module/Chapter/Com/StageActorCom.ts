import type { CardInfo } from '../../../Info/CardInfo';
import { FigureCom } from '../../Coms/FigureCom';

/** The seat of a hero, seen while one sits there. */
export class StageActorCom extends FigureCom {
  protected override onInit(): void {
    this.active = false;
  }

  setData(card: CardInfo | null): void {
    if (!card) this.active = false;
    this.showModel(card && `Prefab/Card/${card.model}`);
  }

  protected override onModel(): void {
    this.active = true;
  }
}

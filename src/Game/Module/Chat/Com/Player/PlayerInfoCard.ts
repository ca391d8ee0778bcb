import { CardCfg } from '../../../../Config/CardCfg';
import type { RoleProfile } from '../../../../Protocol/Role';
import { CardItemCom } from '../../../Coms/Card/CardItemCom';
import { PlayerInfoCom } from './PlayerInfoCom';

/** The heroes whom the player sends into battle. */
export class PlayerInfoCard extends PlayerInfoCom {
  private readonly cards = this.rows('cards/view/content/CardItem', CardItemCom);

  protected refresh({ card }: RoleProfile): void {
    const sent = card.filter(({ id }) => id !== 0);
    this.cards.fill(sent.map(({ id, lv }) => CardCfg.ins.getDataByLevel(id, lv)));
  }
}

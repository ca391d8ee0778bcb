import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { ItemCom } from '../../Coms/Item/ItemCom';
import { itemsOf, type RankAwardVo } from '../Vo/RankAwardVo';

/** The rewards for a rank or a band of ranks. */
export class ArenaRankAwardItemCom extends UIComponent {
  protected readonly items = this.rows('items/ItemCom', ItemCom);

  setData(band: RankAwardVo): void {
    const [first, last] = band.row.rank;
    const isSingle = first === last;
    this.node('imgRank').active = isSingle;
    this.node('txtRank').active = !isSingle;
    if (isSingle) ResMrg.loadSprite(this.part(Sprite, 'imgRank'), `Atlas/Arena/rank${first}`);
    else this.part(Label, 'txtRank').text = `${first}-${last}`;
    ResMrg.loadSprite(this.part(Sprite), `Atlas/Arena/rankaward${isSingle ? first : 'other'}`, true);
    this.items.fill(itemsOf(band));
  }
}

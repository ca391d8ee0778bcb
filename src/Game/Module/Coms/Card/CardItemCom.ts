import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import type { CardData } from '../../../Config/Item/CardData';
import { QualityCfg } from '../../../Config/QualityCfg';
import { TagIconCom } from '../Tag/TagIconCom';
import { CardGridTypeCom } from './CardGridTypeCom';

/** A card in a list. Without a card its frame stays. */
export class CardItemCom extends UIComponent {
  private imgIcon!: Sprite;
  private txtName!: Label;
  private txtLevel!: Label;
  private tag: TagIconCom | null = null;
  private grid: CardGridTypeCom | null = null;

  protected override onInit(): void {
    this.imgIcon = this.part(Sprite, 'imgIcon');
    this.txtName = this.part(Label, 'txtName');
    this.txtLevel = this.part(Label, 'txtLevel');
    const tag = this.getNode('tag');
    const grid = this.getNode('grid');
    if (tag) this.tag = this.addCom(TagIconCom.create(tag));
    if (grid) this.grid = this.addCom(CardGridTypeCom.create(grid));
  }

  setData(card: CardData | null): void {
    for (const { node } of [this.imgIcon, this.txtName, this.txtLevel]) node.active = card !== null;
    for (const com of [this.tag, this.grid]) if (com) com.active = card !== null;
    if (!card) return;
    const color = QualityCfg.ins.getData(card.quality)?.cardColor[1];
    if (color) this.txtName.node.color = color;
    this.txtName.text = card.name;
    this.txtLevel.text = `${card.level}级`;
    ResMrg.loadSprite(this.imgIcon, `Atlas/Cards/${card.icon}`);
    this.grid?.setType(card.cardId);
    this.tag?.setTags(card.job);
  }
}

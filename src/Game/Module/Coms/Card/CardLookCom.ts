import { LangCfg } from '#core/Config/LangCfg';
import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import type { CardData } from '../../../Config/Item/CardData';
import { QualityCfg } from '../../../Config/QualityCfg';
import { TagIconCom } from '../Tag/TagIconCom';
import { CardGridTypeCom } from './CardGridTypeCom';

/** What one knows a hero by: portrait, name in the colour of the quality, jobs and footprint. Without one the frame stays. */
export class CardLookCom extends UIComponent {
  protected readonly imgIcon = this.part(Sprite, 'imgIcon');
  protected readonly txtName = this.part(Label, 'txtName');
  private tag: TagIconCom | null = null;
  private grid: CardGridTypeCom | null = null;

  protected override onInit(): void {
    const tag = this.getNode('tag');
    const grid = this.getNode('grid');
    if (tag) this.tag = this.addCom(TagIconCom.create(tag));
    if (grid) this.grid = this.addCom(CardGridTypeCom.create(grid));
  }

  setCard(card: CardData | null): void {
    for (const { node } of [this.imgIcon, this.txtName]) node.active = card !== null;
    for (const com of [this.tag, this.grid]) if (com) com.active = card !== null;
    if (!card) return;
    const color = QualityCfg.ins.getData(card.quality)?.cardColor[1];
    if (color) this.txtName.node.color = color;
    this.txtName.text = LangCfg.ins.getConfContent(card.langNameId, card.name);
    ResMrg.loadSprite(this.imgIcon, `Atlas/Cards/${card.icon}`);
    this.grid?.setType(card.cardId);
    this.tag?.setTags(card.job);
  }
}

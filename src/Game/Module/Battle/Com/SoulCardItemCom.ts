import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { Color } from '#engine/Math/Color';
import { tween } from '#engine/Motion/Tween';
import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';
import { LabelOutline } from '#engine/Widgets/LabelOutline';
import { Sprite } from '#engine/Widgets/Sprite';
import type { SoulCardData } from '../../../Config/Item/SoulCardData';

const ATLAS = 'Atlas/SoulCard/AutoAtlas';
const ATTRIBUTES = 'Atlas/Attr/AutoAtlas';

/** Around the words, by quality from 1. */
const OUTLINES = [
  new Color(5, 165, 58),
  new Color(8, 103, 170),
  new Color(105, 5, 195),
  new Color(185, 96, 1),
];

/** A soul card that can be picked. */
export class SoulCardItemCom extends UIComponent {
  constructor(
    view: Node,
    readonly data: SoulCardData,
    /** Whether it costs a video. */
    readonly haveAd = false,
  ) {
    super(view);
  }

  protected override onInit(): void {
    const { name, quality, icon, attrIcon, desc, param } = this.data;
    ResMrg.loadSpriteByAtlas(this.part(Sprite, 'item'), ATLAS, `quality${quality}`);
    ResMrg.loadSpriteByAtlas(this.part(Sprite, 'item/name'), ATLAS, `name${quality}`);
    ResMrg.loadSpriteByAtlas(this.part(Sprite, 'item/imgIcon'), ATLAS, icon);
    ResMrg.loadSpriteByAtlas(this.part(Sprite, 'item/imgAttrIcon'), ATTRIBUTES, attrIcon);
    this.write('item/name/txtName', name);
    this.write('item/txtValue', desc.replace('{a}', String(param[0])));
    this.node('item/iconAd').active = this.haveAd;
    this.growIn(this.node('item'));
  }

  private write(path: string, text: string): void {
    this.part(Label, path).text = text;
    this.part(LabelOutline, path).color = OUTLINES[this.data.quality - 1];
  }

  private growIn(item: Node): void {
    item.scale = 0;
    tween(item).to(0.5, { scale: 1 }, { easing: 'elasticOut' }).start();
  }
}

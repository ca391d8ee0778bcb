import { UIComponent } from '#core/UI/UIComponent';
import { Label } from '#engine/Widgets/Label';
import { ExpoActor } from '../../../Actor/ExpoActor';
import { AttrCfg } from '../../../Config/AttrCfg';
import { FashionCfg } from '../../../Config/FashionCfg';
import type { FashionData } from '../../../Config/Item/FashionData';
import type { SkinInfo } from '../../../Info/SkinInfo';
import { type AttributeLine, TxtAttributeCom } from '../../Coms/Attribute/TxtAttributeCom';
import { valueOf } from '../../Coms/Attribute/valueOf';
import { StarCom } from '../../Coms/Tag/StarCom';

/** The king in a skin, with what its stars give and what the next one will. */
export class SkinDetailsCom extends UIComponent {
  private info: SkinInfo | null = null;
  private readonly actor = ExpoActor.create();
  private readonly stars = this.addCom(StarCom.create(this.node('details/stars')));
  private readonly attributes = this.rows('details/attrs/Item', TxtAttributeCom);

  protected override onInit(): void {
    this.actor.stand();
    this.node('actor').addChild(this.actor.entity);
  }

  protected override onUpdate(dt: number): void {
    this.actor.update(dt);
  }

  protected override onDestroy(): void {
    this.actor.destroy();
    super.onDestroy();
  }

  setData(info: SkinInfo): void {
    if (info !== this.info) {
      this.info = info;
      this.stars.total = FashionCfg.ins.getMaxLevel(info.fashionId);
      this.actor.setModel(info.icon);
    }
    const { name, level, fashionId, data } = info;
    this.part(Label, 'details/txtName').text = name;
    this.stars.progress = level;
    this.attributes.fill(linesOf(data!, FashionCfg.ins.getDataByLevel(fashionId, level + 1) ?? data!));
  }
}

function linesOf(current: FashionData, next: FashionData): AttributeLine[] {
  return AttrCfg.ins.shownRows
    .map(row => ({ row, value: valueOf(current, row.attr), next: valueOf(next, row.attr) }))
    .filter(({ value, next }) => value !== 0 || next !== 0);
}

import { ResMrg } from '#core/Manager/ResMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { MathUtils } from '#core/Utils/MathUtils';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { ItemCfg } from '../../../Config/ItemCfg';
import { BagMrg } from '../../../Manager/BagMrg';
import { ENOUGH, SHORT } from './amountColors';

/** How much the player has of an item and needs of it. Tells by `BagChanged` that it has counted anew. */
export class ExpendItemCom extends UIComponent {
  private itemId = 0;
  private needed = 0;
  private _isMet = false;

  get isMet(): boolean {
    return this._isMet;
  }

  setData(itemId: number, needed: number): void {
    this.needed = needed;
    if (itemId === this.itemId) this.showCount();
    else this.setItem(itemId);
  }

  protected override onDestroy(): void {
    this.stopFollowing();
    super.onDestroy();
  }

  protected override onTouchEvenHandler(event: SceneTouch): void {
    if (event.type === TouchType.End && this.itemId) UIMrg.show('ItemPanel', this.itemId);
  }

  private setItem(itemId: number): void {
    this.stopFollowing();
    this.itemId = itemId;
    this._isMet = false;
    const item = ItemCfg.ins.getData(itemId);
    if (!item) return;
    ResMrg.loadSprite(this.getComponent(Sprite, 'imgQuality'), `Atlas/Item/quality${item.quality}`);
    ResMrg.loadSprite(this.part(Sprite, 'imgIcon'), `Atlas/Item/${item.icon}`);
    BagMrg.ins.addCountEvent(itemId, this.showCount, this);
    this.showCount();
  }

  private stopFollowing(): void {
    BagMrg.ins.removeCountEvent(this.itemId, this.showCount, this);
  }

  private showCount(): void {
    const owned = BagMrg.ins.getCount(this.itemId);
    const txtValue = this.part(Label, 'txtValue');
    this._isMet = owned >= this.needed;
    txtValue.text = `${MathUtils.convertToUnits(owned)}/${MathUtils.convertToUnits(this.needed)}`;
    txtValue.node.color = this._isMet ? ENOUGH : SHORT;
    this.emit(BagMrg.BagChanged);
  }
}

import { ResMrg } from '#core/Manager/ResMrg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { ItemCfg } from '../../../Config/ItemCfg';
import { BagMrg } from '../../../Manager/BagMrg';

/** How much the player has of one item. A tap tells about it. */
export class CurrencyCom extends UIComponent {
  private itemId = 0;

  setCurrency(itemId: number): void {
    if (itemId === this.itemId) return;
    this.stopFollowing();
    this.itemId = itemId;
    BagMrg.ins.addCountEvent(itemId, this.onCountChange, this);
    ResMrg.loadSprite(this.part(Sprite, 'imgIcon'), ItemCfg.ins.getIconById(itemId));
    this.onCountChange();
  }

  protected override onDestroy(): void {
    this.stopFollowing();
    super.onDestroy();
  }

  protected override onTouchEvenHandler(event: SceneTouch): void {
    if (event.type !== TouchType.End || !this.enabled || !this.itemId) return;
    UIMrg.show('ItemPanel', this.itemId);
    SoundMrg.click();
  }

  private stopFollowing(): void {
    if (this.itemId) BagMrg.ins.removeCountEvent(this.itemId, this.onCountChange, this);
  }

  private onCountChange(): void {
    this.part(Label, 'txtAmount').text = String(BagMrg.ins.getCount(this.itemId));
  }
}

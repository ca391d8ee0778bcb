import { Logger } from '#core/Base/Logger';
import { ResMrg } from '#core/Manager/ResMrg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { MathUtils } from '#core/Utils/MathUtils';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import type { ItemData } from '../../../Config/Item/ItemData';
import { ItemCfg } from '../../../Config/ItemCfg';
import type { ItemEntry } from '../../../Info/ItemAmount';

/** The frame of an empty cell. */
const LOWEST_QUALITY = 1;

/** An item with its frame and count. A tap tells about it. */
export class ItemCom extends UIComponent {
  protected isLocked = false;
  protected isChecked = false;

  private readonly imgQuality = this.part(Sprite, 'imgQuality');
  private readonly imgIcon = this.part(Sprite, 'imgIcon');
  private readonly txtAmount = this.part(Label, 'txtAmount');
  private readonly ndLock = this.getNode('ndLock');
  private readonly ndCheck = this.getNode('ndCheck');

  private _data: ItemData | null = null;
  /** What the pictures show, so that a list that is drawn anew loads none of them again. */
  private quality = 0;
  private icon = '';

  protected override onInit(): void {
    this.setLock(false);
    this.setChecked(false);
  }

  /** The item shown; null for an empty cell. */
  get data(): ItemData | null {
    return this._data;
  }

  /** Shows an item by its id with a count, or by a pair of both; null empties the cell. */
  setData(entry: ItemEntry | null, count = 0): void {
    const [id, amount] = typeof entry === 'object' ? (entry ?? [0, 0]) : [entry, count];
    this._data = id ? ItemCfg.ins.getData(id) : null;
    if (!this._data && entry !== null) Logger.warn(`id:${entry} 道具不存在`);
    this.showQuality(this._data?.quality ?? LOWEST_QUALITY);
    this.showIcon(this._data?.icon ?? '');
    this.txtAmount.text = this._data ? MathUtils.convertToUnits(amount) : '';
    this.txtAmount.node.active = amount > 1;
  }

  setLock(on: boolean): void {
    this.isLocked = on;
    if (this.ndLock) this.ndLock.active = on;
  }

  setChecked(on: boolean): void {
    this.isChecked = on;
    if (this.ndCheck) this.ndCheck.active = on;
  }

  protected override onTouchEvenHandler(event: SceneTouch): void {
    if (event.type !== TouchType.End || !this.enabled || !this._data) return;
    UIMrg.show('ItemPanel', this._data);
    SoundMrg.click();
    event.stopPropagation();
  }

  private showQuality(quality: number): void {
    if (quality === this.quality) return;
    this.quality = quality;
    ResMrg.loadSprite(this.imgQuality, `Atlas/Item/quality${quality}`);
  }

  private showIcon(icon: string): void {
    if (icon === this.icon) return;
    this.icon = icon;
    if (icon) ResMrg.loadSprite(this.imgIcon, `Atlas/Item/${icon}`);
    else ResMrg.clearSprite(this.imgIcon);
  }
}

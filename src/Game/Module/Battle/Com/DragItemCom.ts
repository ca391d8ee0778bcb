import { assets } from '#engine/Assets/assets';
import { tween } from '#engine/Motion/Tween';
import { Node } from '#engine/Scene/Node';
import type { Prefab } from '#engine/Scene/Prefab';
import { CardActor } from '../../../Actor/CardActor';
import type { CardBattleInfo } from '../../../Info/CardBattleInfo';
import { AdMrg } from '../../../Manager/AdMrg';
import { PlayerMrg } from '../../../Manager/PlayerMrg';
import { OperationCom, OperationType } from './OperationCom';

/** `BattleInfo.type` of what becomes a tower: fighting cards and sunflowers. */
const TOWERS = [1, 2];

/** The hand has room for two rows of cells. A tower that fills more is shown smaller there. */
const MOST_ROWS = 2;
const SMALLER = 0.55;

/** An item in a player's hand. */
export class DragItemCom extends OperationCom {
  override readonly type = OperationType.Hand;

  /** Shows what a card will look like on the board. This unit never takes part in the battle. */
  tower: CardActor | null = null;
  private readonly model = new Node('model');
  private modelScale = 1;
  private readonly imgAdVideo = this.node('imgAdVideo');
  private chapterType = 0;

  protected override onInit(): void {
    this.itemNode.addChild(this.model);
    this.imgAdVideo.active = false;
  }

  override get data(): CardBattleInfo | null {
    return super.data as CardBattleInfo | null;
  }

  override set data(value: CardBattleInfo | null) {
    super.data = value;
  }

  override get canDrag(): boolean {
    return this.data !== null && this.enabled && !this.isDraging;
  }

  /** In some battles a card takes the place of the video. */
  setChapterType(type: number): void {
    if (type === this.chapterType) return;
    this.chapterType = type;
    const isCard = AdMrg.ins.isNotShowAd();
    this.node('imgAdVideo/adsIcon').active = !isCard;
    this.node('imgAdVideo/adCard').active = isCard;
  }

  protected override onAdVideoChange(): void {
    this.imgAdVideo.active = this.hasAdVideo;
    this.imgAdVideo.zIndex = this.itemNode.zIndex + 1;
  }

  protected override onDateChange(): void {
    const { data } = this;
    if (!data) {
      this.imgAdVideo.active = false;
      return;
    }
    this.clearModel();
    if (TOWERS.includes(data.type)) this.showTower(data);
    else assets.load('prefab', `Prefab/Tower/${data.model}`, (_error, prefab) => this.onLoaded(data, prefab));
    this.modelScale = data.grid.length > MOST_ROWS ? SMALLER : 1;
    this.model.scale = this.modelScale;
  }

  private showTower(info: CardBattleInfo): void {
    this.tower = CardActor.create(PlayerMrg.ins.rid, info);
    this.tower.idle();
    this.model.addChild(this.tower.entity);
  }

  private onLoaded(data: CardBattleInfo, prefab: Prefab | null): void {
    if (prefab && this.isValid && data === this.data) this.model.addChild(prefab.instantiate());
  }

  private clearModel(): void {
    this.tower?.destroy();
    this.tower = null;
    for (const child of [...this.model.children]) child.destroy();
  }

  /** Lets a new item pop up. */
  onDataEffect(): void {
    tween(this.itemNode).to(0.1, { scale: 0 }).to(0.2, { scale: 1 }, { easing: 'elasticOut' }).start();
  }

  protected override onStartDrag(): void {
    this.model.scale = 1;
  }

  protected override onStopDrag(): void {
    super.onStopDrag();
    this.model.scale = this.modelScale;
  }

  protected override onDestroy(): void {
    this.clearModel();
    super.onDestroy();
  }
}

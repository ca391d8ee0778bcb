import { ResMrg } from '#core/Manager/ResMrg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { ComUtils } from '#core/Utils/ComUtils';
import { stopTweens, tween } from '#engine/Motion/Tween';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Button } from '#engine/Widgets/Button';
import { Sprite } from '#engine/Widgets/Sprite';
import { ItemType } from '../../../Config/Ids/ItemType';
import type { ItemData } from '../../../Config/Item/ItemData';
import type { FabaoInfo } from '../../../Info/FabaoInfo';
import { BagMrg } from '../../../Manager/BagMrg';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { HeroMrg } from '../../../Manager/HeroMrg';
import { FabaoBreakupVo } from '../Vo/FabaoBreakupVo';
import { FabaoFilterVo } from '../Vo/FabaoFilterVo';
import { FabaoListCom } from './FabaoListCom';

/** Seconds in which the hint at the breakup button springs up. */
const POP_TIME = 0.5;

/** The equipment in the bag, of all kinds or of one, the best first. */
export class FabaoContainer1 extends UIComponent {
  /** The first piece of the kind that is shown; null for all. */
  private filter: ItemData | null = null;
  private items: readonly FabaoInfo[] = [];
  private readonly list = this.addCom(FabaoListCom.create(this.node('bag')));
  private readonly btnFenjie = this.part(Button, 'btnFenjie');
  private readonly tips = this.node('btnFenjie/fenjieTips');

  protected override onInit(): void {
    this.tips.active = false;
    this.onClick('btnFilter', this.onTouchFilterHandler);
    this.btnFenjie.node.on(TouchType.End, this.onTouchBreakupHandler, this);
    // It follows the bag, and what is worn: both decide about the arrows.
    this.followSettled(HeroMrg.ins, MrgEvent.RedDotStateChange, this.upItems);
  }

  protected override onShow(): void {
    this.upItems();
  }

  filterCallback(row: ItemData | null): void {
    const imgIcon = this.part(Sprite, 'btnFilter/Background/imgIcon');
    ResMrg.loadSprite(imgIcon, row ? `Atlas/Item/${row.icon}` : 'Atlas/FaBao/icon_filter_all');
    this.filter = row;
    this.upItems();
    this.list.scrollToTop();
  }

  private upItems(): void {
    const { filter } = this;
    const items = filter
      ? BagMrg.ins.getItemsByTypeAndKind(ItemType.Fabao, filter.kind)
      : BagMrg.ins.getItemsByType(ItemType.Fabao);
    this.items = (items as FabaoInfo[]).sort((a, b) => b.quality - a.quality);
    this.list.setList(this.items);
    this.node('empty').active = items.length === 0;
    this.offerBreakup(items.length > 0);
  }

  private offerBreakup(isOffered: boolean): void {
    this.btnFenjie.interactable = isOffered;
    ComUtils.setGray(this.btnFenjie.node, !isOffered);
    if (isOffered === this.tips.active) return;
    this.tips.active = isOffered;
    stopTweens(this.tips);
    this.tips.scale = 0;
    tween(this.tips).to(POP_TIME, { scale: 1 }, { easing: 'elasticOut' }).start();
  }

  private onTouchFilterHandler(): void {
    UIMrg.show('FabaoFilterPanel', new FabaoFilterVo(this.filterCallback, this, this.node('btnFilter')));
  }

  private onTouchBreakupHandler(): void {
    if (!this.btnFenjie.interactable) return;
    const { type = 0, kind = 0 } = this.filter ?? {};
    UIMrg.show('FabaoBreakupPanel', new FabaoBreakupVo(this.items, type, kind));
    SoundMrg.click();
  }
}

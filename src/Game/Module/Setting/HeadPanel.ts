/*
 * Lists the heads from config and lets the player put one on. The items are made once; refresh
 * then marks, sorts and selects them at each showing and whenever the player's head changes. A
 * selected item reports through its event, and the handler keeps it as the current one and words
 * the button to suit. The button hands that head's id to PlayerMrg, and the marks move when the
 * change event comes back.
 */
import { ResMrg } from '#core/Manager/ResMrg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ComUtils } from '#core/Utils/ComUtils';
import { say } from '#core/Utils/say';
import { cloneNode } from '#engine/Scene/Prefab';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { HeadCfg } from '../../Config/HeadCfg';
import { HeadNeeds } from '../../Config/Ids/HeadNeeds';
import type { HeadData } from '../../Config/Item/HeadData';
import { CardMrg } from '../../Manager/CardMrg';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { HeroMrg } from '../../Manager/HeroMrg';
import { PlayerMrg } from '../../Manager/PlayerMrg';
import { HeadItemCom } from './Com/HeadItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    HeadPanel: HeadPanel;
  }
}

/** All heads, the unlocked ones first, to choose one's own. */
export class HeadPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('HeadView', 'Setting', UILayer.TopLayer);

  private readonly btnSelect = this.part(Button, 'root/btnSelect');
  private heads: HeadItemCom[] = [];
  /**
   * The head that the button acts on, set by onSelectedHandler alone.
   */
  private current: HeadItemCom | null = null;

  static {
    ClassUtils.register('HeadPanel', this);
  }

  protected override onInit(): void {
    this.btnSelect.node.on(TouchType.End, this.onTouchSelectHandler, this);
    this.closeBy('root/btnClose');
    this.follow(PlayerMrg.ins, MrgEvent.PlayerHeadChange, this.refresh);
    this.initHeads();
  }

  private initHeads(): void {
    const template = this.node('root/scrollView/view/content/HeadItem');
    const content = this.node('root/scrollView/view/content');
    // Taken out of the content first, so that the content holds clones only and the sibling
    // indices set by sort begin with a real head.
    template.removeFromParent();
    this.heads = HeadCfg.ins.list.map(head => {
      const item = this.addCom(HeadItemCom.create(cloneNode(template), head), content);
      item.on(UIEvent.Selected, this.onSelectedHandler, this);
      return item;
    });
    // It is out of the scene tree and no parent will clean it up, so it is destroyed by hand after
    // the last clone.
    template.destroy();
  }

  protected override onShow(): void {
    this.refresh();
  }

  private refresh(): void {
    // Marks come before the sort and the selection, because sort reads active and the button's
    // wording reads both.
    for (const item of this.heads) {
      item.used = item.data.id === PlayerMrg.ins.head;
      item.active = isUnlocked(item.data);
    }
    this.sort();
    const own = this.heads.find(item => item.used);
    // If the player's head is not in the config, the picture, the selection and the button stay as
    // they are.
    if (!own) return;
    ResMrg.loadSprite(this.part(Sprite, 'root/curHead'), HeadCfg.ins.getIcon(own.data.id));
    // One that is selected already tells nothing, but its button reads otherwise now.
    if (own.selected) this.onSelectedHandler(own);
    else own.selected = true;
  }

  private sort(): void {
    // Unlocked heads come first, and within each group the lower id. With 1 locked and 2 and 3
    // unlocked the order is 2, 3, 1. The copy keeps heads itself in config order.
    const order = [...this.heads].sort(
      (a, b) => Number(b.active) - Number(a.active) || a.data.id - b.data.id,
    );
    // Indices are given out from the front, so a view placed later does not push aside those
    // already set.
    order.forEach((item, index) => {
      item.view.siblingIndex = index;
    });
  }

  /**
   * Runs on a touch, and also from refresh for the player's own head, either through the event or
   * by a direct call.
   */
  private onSelectedHandler(item: unknown): void {
    const { used, active } = (this.current = item as HeadItemCom);
    const canUse = active && !used;
    // Used is asked first, so the head being worn reads as in use even if it does not count as
    // unlocked.
    const wording = used ? '已使用' : active ? '使用' : '未解锁';
    this.part(Label, 'root/btnSelect/Background/txtLabel').text = say(wording);
    this.btnSelect.interactable = canUse;
    ComUtils.setGray(this.btnSelect.node, !canUse);
    SoundMrg.click();
  }

  private onTouchSelectHandler(): void {
    // The touch is heard on the node and not through the button, so its state has to be checked
    // here.
    if (!this.btnSelect.interactable || !this.current) return;
    PlayerMrg.ins.setHead(this.current.data.id);
    SoundMrg.click();
  }
}

/**
 * For a card or a skin, the card field holds the id to look up. Of the other types, only Nothing
 * counts as unlocked.
 */
function isUnlocked({ activeType, card }: HeadData): boolean {
  if (activeType === HeadNeeds.Card) return CardMrg.ins.isActiveCard(card);
  if (activeType === HeadNeeds.Skin) return HeroMrg.ins.isActiveSkin(card);
  return activeType === HeadNeeds.Nothing;
}

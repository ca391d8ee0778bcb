/*
 * Runs a draw of heroes as a small cycle between rest and waiting. Showing the popup either sends
 * the draw or asks about tickets; wait() then hides the buttons and stepEffect() shows a first
 * passing hero. The award fills the item container, whose Selected events move the show on hero by
 * hero and whose Complete event returns it to rest. A failed request or a lost connection also
 * leads back to rest, but just while the answer is outstanding. The visibility of the bottom node
 * doubles as the sign that touches are accepted.
 */
import { ResMrg } from '#core/Manager/ResMrg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { Command } from '#core/Net/Command';
import { formatCmdName } from '#core/Net/Event/NetPacketData';
import { SocketEvent } from '#core/Net/Event/SocketEvent';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ComUtils } from '#core/Utils/ComUtils';
import { MathUtils } from '#core/Utils/MathUtils';
import { say } from '#core/Utils/say';
import { pulse } from '#engine/Motion/pulse';
import { stopTweens, tween } from '#engine/Motion/Tween';
import type { SceneTouch } from '#engine/Touch/SceneTouch';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { CardCfg } from '../../Config/CardCfg';
import type { CardData } from '../../Config/Item/CardData';
import { StoreMrg } from '../../Manager/StoreMrg';
import { UiEffectCom } from '../Coms/Effect/UiEffectCom';
import type { ItemCom } from '../Coms/Item/ItemCom';
import { ItemContainer } from '../Coms/Item/ItemContainer';
import { TicketPriceCom } from './Com/Recruit/TicketPriceCom';
import type { StoreRecruitVo } from './Vo/StoreRecruitVo';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    StoreRecruitPanel: StoreRecruitPanel;
  }
}

/** Each recruit by its type. */
const RECRUITS = [
  { type: 1, title: '普通招募', button: 'btnOrdinary' },
  { type: 2, title: '超凡招募', button: 'btnAdvanced' },
];

/** Seconds between two things that are revealed. */
const STEP_TIME = 0.15;
const FADE_TIME = 0.2;
/** A single item is shown larger. */
const LONE_SCALE = 1.5;
const REVEAL_SOUND = '获得银币';
const TRIUMPH_SOUND = '星图音效';

/**
 * A draw, from the request to the last thing that it brings. Heroes hurry past until the server has answered and
 * everything is revealed; only then can the popup be left, or used for the next draw.
 */
export class StoreRecruitPanel extends UIPopupPanel<StoreRecruitVo> {
  static override readonly RES = new UIViewRes('StoreRecruitView', 'Store', UILayer.PopLayer);

  private readonly txtTitle = this.part(Label, 'root/title/txtTitle');
  private readonly imgIcon = this.part(Sprite, 'root/imgIcon');
  private readonly items = this.addCom(ItemContainer.create(this.node('root/items'), STEP_TIME));
  private readonly resultEffect = this.node('root/resultEffect');
  private readonly bottom = this.node('root/bottom');
  /**
   * Keeps each price component together with its recruit type, so that onShow can pick the one
   * that fits the draw without looking up nodes again.
   */
  private readonly buttons = RECRUITS.map(({ type, button }) => {
    const price = this.addCom(TicketPriceCom.create(this.node(`root/bottom/${button}`)));
    return { type, price };
  });

  /** A draw is under way, and the server hasn't answered yet. */
  private isWaiting = false;
  private step = 0;
  private card: CardData | null = null;

  static {
    ClassUtils.register('StoreRecruitPanel', this);
  }

  protected override onInit(): void {
    const btnFree = this.part(Button, 'root/bottom/btnFree');
    // The free button is just a picture of the draw by video: it is grey, can't be pressed and has
    // no click handler, so that draw can't be repeated from here.
    btnFree.interactable = false;
    ComUtils.setGray(btnFree.node);
    for (const { button } of RECRUITS) this.onClick(`root/bottom/${button}`, this.onTouchAgain);
    this.items.on(UIEvent.Selected, this.onItem, this);
    this.items.on(UIEvent.Complete, this.onComplete, this);
    this.follow(GameClient.ins, formatCmdName(Command.GiveAwardResp), this.onAward);
    this.follow(GameClient.ins, SocketEvent.failed, this.onFailed);
    this.follow(GameClient.ins, SocketEvent.close, this.onLost);
  }

  protected override onShow(): void {
    const { data, run, time } = this.getData()!;
    // Clears the hero left by an earlier draw, which could otherwise be seen until the first new
    // picture has loaded.
    ResMrg.clearSprite(this.imgIcon);
    this.node('root/bottom/btnFree').active = time === 0;
    for (const { type, price } of this.buttons) {
      // At most one button is shown. With time 10 and lotteryType 2 it is btnAdvanced; with time 0
      // both are hidden and btnFree takes their place.
      price.active = time > 0 && type === data.lotteryType;
      price.setData(data.costOf(time));
      price.getComponent(Label, 'Background/txtLabel')!.text = say('招募{n}次', { n: time });
    }
    // Rest comes first, so that the popup starts from a known state. A draw then hides the buttons
    // again, while the question about tickets leaves them in view behind it.
    this.rest();
    if (run) this.doRecruit();
    else this.askForTickets();
  }

  protected override onClose(): void {
    this.items.removeComs();
  }

  protected override onTouchEvenHandler(event: SceneTouch): void {
    // The buttons are hidden from the start of waiting until the last item is revealed, so touches
    // on the popup are dropped for just that time.
    if (this.bottom.active) super.onTouchEvenHandler(event);
  }

  // The draw

  private onTouchAgain(): void {
    const { data, time } = this.getData()!;
    // The cost is checked anew on every press, because the draw before may have used up the
    // tickets.
    if (StoreMrg.ins.isDrawSettled(data.costOf(time))) this.doRecruit();
    else this.askForTickets();
  }

  private askForTickets(): void {
    const { data, time } = this.getData()!;
    const callback = (isDrawn: boolean) => this.tipsCallbackHandler(isDrawn);
    UIMrg.show('LotteryTipPanel', { lotteryData: data, times: time, callback });
  }

  /** The question about missing tickets was answered; with yes it sends the draw itself. */
  private tipsCallbackHandler(isDrawn: boolean): void {
    // A no returns to rest. If the question is tapped away, no callback comes, which does no harm
    // because the popup was already at rest when it asked.
    if (isDrawn) this.wait();
    else this.rest();
  }

  private doRecruit(): void {
    const { data, adData, time } = this.getData()!;
    // Starts the dots behind the title from none. It must come before wait(), which already shows
    // the first step.
    this.step = 0;
    this.wait();
    // A draw by video has time 0: its type is taken from adData, and the count becomes 1 because 0
    // || 1 is 1. For time 10 the type comes from data and the count stays 10.
    const { type } = time === 0 ? adData : data;
    StoreMrg.ins.lotteryByTypeAndTimes(data.lotteryType, type, time || 1);
  }

  private onAward({ list }: Replies[Command.GiveAwardResp]): void {
    // The answer is here, so a failure or a lost connection from now on must not call rest() and
    // bring the buttons back in the middle of the reveal.
    this.isWaiting = false;
    const totals = new Map<number, number>();
    // Adds up entries with the same sid, so that a repeated one is revealed once with its total.
    // Entries (5, 1), (3, 2), (5, 1) become [3, 2], [5, 2] after sorting by sid.
    for (const { sid, c } of list) totals.set(sid, (totals.get(sid) ?? 0) + c);
    this.items.setData([...totals].sort(([a], [b]) => a - b));
    // Counts different items, not pieces: ten of the same sid are still one item and are shown at
    // 1.5. The scale is set back to 1 for more, since the view is reused.
    this.items.view.scale = totals.size === 1 ? LONE_SCALE : 1;
  }

  /** The connection has told the player why. */
  private onFailed(cmd: number): void {
    // Failures of other commands arrive here too and must not end a draw that is still waiting.
    if (this.isWaiting && cmd === Command.LotteryReq) this.rest();
  }

  private onLost(): void {
    if (this.isWaiting) this.rest();
  }

  // What is seen

  private get title(): string {
    const { lotteryType } = this.getData()!.data;
    return say(RECRUITS.find(({ type }) => type === lotteryType)!.title);
  }

  private wait(): void {
    if (!GameClient.ins.connected) {
      GeneralTips.show(say('网络异常，请稍后再试'));
      return;
    }
    // From here on onFailed and onLost may return the popup to rest. Items of the draw before are
    // removed, so that new ones don't mix with them.
    this.isWaiting = true;
    this.items.removeComs();
    this.imgIcon.node.active = true;
    this.resultEffect.active = false;
    this.bottom.active = false;
    this.stepEffect();
  }

  /** The next hero hurries past. */
  private stepEffect(): void {
    // The step is taken before it is raised, so the dots run 0, 1, 2, 3 and then 0 again.
    this.showTitle(say('正在{name}英雄', { name: this.title }), '.'.repeat(this.step++ % 4));
    // Leaves out the hero now shown, so that the picture changes at each step. If there is no
    // other card, the current one stays.
    const others = CardCfg.ins.cards.filter(card => card !== this.card);
    this.card = MathUtils.getRandomList(others, 1)[0] ?? this.card;
    ResMrg.loadSprite(this.imgIcon, `Texture/Poss/${this.card!.icon}`);
    pulse(this.imgIcon.node, 1.06, 1, STEP_TIME / 2);
  }

  /** Keeps the words in place while the dots behind them come and go. */
  private showTitle(words: string, dots = ''): void {
    // The width is read while the label holds the words alone, and the dots are added afterwards.
    // Words 200 wide give x = -100 with no dots as well as with three.
    this.txtTitle.text = words;
    this.txtTitle.node.x = -this.txtTitle.node.width / 2;
    this.txtTitle.text = words + dots;
  }

  private onItem(item: unknown): void {
    UiEffectCom.show('获得特效', (item as ItemCom).view);
    SoundMrg.playAudio(REVEAL_SOUND);
    this.stepEffect();
  }

  private onComplete(): void {
    // Must come before the effects: rest() hides the result effect, stops the fade of the buttons
    // and makes them opaque, which would undo what follows.
    this.rest();
    this.resultEffect.active = true;
    this.resultEffect.scale = 0.3;
    tween(this.resultEffect).to(FADE_TIME, { scale: 1 }, { easing: 'backOut' }).start();
    SoundMrg.playAudio(TRIUMPH_SOUND);
    this.bottom.opacity = 0;
    tween(this.bottom).to(FADE_TIME, { opacity: 255 }).start();
  }

  /** Nothing is under way: the next draw can begin. */
  private rest(): void {
    this.isWaiting = false;
    this.showTitle(this.title);
    this.imgIcon.node.active = false;
    this.resultEffect.active = false;
    // A fade left running from the last reveal would go on changing the opacity that is set to 255
    // below.
    stopTweens(this.bottom);
    this.bottom.active = true;
    this.bottom.opacity = 255;
  }
}

/*
 * Holds five pages under one row of tabs and slides up from the lower edge of the screen. The data
 * given to the window names a channel, which picks the tab; a private talk also gets the data
 * itself. New messages go from ChatMrg to the page of their channel, even while the window is
 * closed. The message bubbles are templates shared by three of the pages, and this class owns them
 * from onInit to onDestroy. Changes in the guild and in the friend applications keep the titles,
 * the tabs and the red dots up to date.
 */
import { ChatChannel } from '#core/Net/Command';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { glide } from '#engine/Motion/glide';
import { stopTweens, tween } from '#engine/Motion/Tween';
import { NodeEvent } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';
import { FeatureId } from '../../Config/Ids/FeatureId';
import { ChatMrg } from '../../Manager/ChatMrg';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { FriendMrg } from '../../Manager/FriendMrg';
import { GangMrg } from '../../Manager/GangMrg';
import type { ChatMessage } from '../../Protocol/Chat';
import { TabsCom } from '../Coms/Button/TabsCom';
import { ChatChannelPanel } from './Com/Channel/ChatChannelPanel';
import { CrossPanel } from './Com/Channel/CrossPanel';
import { TabGangButtonCom } from './Com/Channel/TabGangButtonCom';
import { FriendPanel } from './Com/Friend/FriendPanel';
import { ChatPrivatePanel } from './Com/Private/ChatPrivatePanel';
import { RecruitPanel } from './Com/Recruit/RecruitPanel';
import type { Bubbles } from './Com/Talk/TalkCom';
import type { ChatVo } from './Vo/ChatVo';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    ChatPanel: ChatPanel;
  }
}

/**
 * The values are the indexes of the pages and features given to TabsCom, so the order here must
 * match the order there.
 */
enum Tab {
  Private,
  Friends,
  Guild,
  Cross,
  Recruit,
}

/**
 * A channel that is missing here gives undefined, and onDataChanged then leaves the selected tab
 * as it is.
 */
const TABS: { readonly [channel in ChatChannel]?: Tab } = {
  [ChatChannel.Private]: Tab.Private,
  [ChatChannel.Gang]: Tab.Guild,
  [ChatChannel.CrossServer]: Tab.Cross,
  [ChatChannel.Recruit]: Tab.Recruit,
};

/** Seconds in which the window comes up, and how dark it is behind it. */
const SLIDE = 0.2;
const SHADE = 128;

/** Where players talk: in private, in the guild, across the servers. It comes up over the lower part of the screen. */
export class ChatPanel extends UIPanel<ChatVo> {
  static override readonly RES = new UIViewRes('ChatView', 'Chat', UILayer.PopLayer);

  override effect = true;
  private readonly root = this.node('root');
  private readonly mask = this.node('mask');
  /**
   * Must stand before the pages, whose initializers pass it on.
   */
  private readonly bubbles: Bubbles = {
    others: this.node('root/TargetMsgItem'),
    own: this.node('root/SelfMsgItem'),
  };
  private readonly talks = this.addCom(
    ChatPrivatePanel.create(this.node('root/panels/PrivateChannel'), this.bubbles),
  );
  private readonly friends = this.addCom(FriendPanel.create(this.node('root/panels/FriendChannel')));
  private readonly guild = this.addCom(
    ChatChannelPanel.create(this.node('root/panels/GangChannel'), ChatChannel.Gang, this.bubbles),
  );
  private readonly cross = this.addCom(
    CrossPanel.create(this.node('root/panels/KuafuChannel'), ChatChannel.CrossServer, this.bubbles),
  );
  private readonly recruits = this.addCom(RecruitPanel.create(this.node('root/panels/RecruitChannel')));
  /**
   * Both lists follow the order of Tab: the first two pages depend on the Friends feature, the
   * third on Guild, and the last two on none.
   */
  private readonly tabs = this.addCom(
    TabsCom.create(this.node('root/tabs'), 'ChatPanel', {
      pages: [this.talks, this.friends, this.guild, this.cross, this.recruits],
      first: Tab.Cross,
      features: [FeatureId.Friends, FeatureId.Friends, FeatureId.Guild, null, null],
      classes: { [Tab.Guild]: TabGangButtonCom },
    }),
  );

  static {
    ClassUtils.register('ChatPanel', this);
  }

  protected override onInit(): void {
    // Once out of the tree the templates no longer belong to the view, which is why onDestroy has
    // to destroy them itself.
    for (const template of Object.values(this.bubbles)) template.removeFromParent();
    this.closeBy('root/bottom/btnExit');
    this.view.on(NodeEvent.SizeChanged, this.onResize, this);
    // Even while the window is closed.
    ChatMrg.ins.on(MrgEvent.ChatMessageChange, this.onMessage, this);
    // Registered with on and not with follow, as is the message listener, so targetOff must drop
    // both in onDestroy.
    GangMrg.ins.on(MrgEvent.GangLeave, this.onGangLeave, this);
    this.follow(GangMrg.ins, MrgEvent.GangInfoChange, this.showGuildName);
    this.follow(GangMrg.ins, MrgEvent.GangNameChange, this.showGuildName);
    this.follow(FriendMrg.ins, MrgEvent.RedDotStateChange, this.checkRedDot);
  }

  /**
   * Without data the window opens on the cross-server page, and so it does when the guild's page
   * is asked for by somebody who is in no guild.
   */
  protected override onDataChanged(vo: ChatVo | null): void {
    const tab = vo ? TABS[vo.channel] : Tab.Cross;
    if (tab !== undefined) this.tabs.select(tab === Tab.Guild && !GangMrg.ins.isMember ? Tab.Cross : tab);
    if (tab === Tab.Private) this.talks.setData(vo!);
  }

  protected override onShow(): void {
    this.showGuildName();
    this.checkRedDot();
    // The slide starts with the root just out of sight. In a view 1200 high with a root 700 high,
    // y runs from -600 to 100, which is where the upper edge comes to rest.
    this.root.y = this.below;
    this.mask.opacity = 0;
    glide(this.mask, SLIDE, { opacity: SHADE });
    glide(this.root, SLIDE, { y: this.below + this.root.height });
  }

  private onResize(): void {
    // A duration of 0 puts the window at its new place without a visible slide. While closed there
    // is nothing to do, because onShow computes the place afresh.
    if (this.isShow) glide(this.root, 0, { y: this.below + this.root.height });
  }

  protected override onClose(): void {
    glide(this.mask, SLIDE, { opacity: 0 });
    // A slide up that is still running would pull against the slide down. The view leaves the tree
    // only when the latter has ended, so that the player sees it go.
    stopTweens(this.root);
    tween(this.root)
      .to(SLIDE, { y: this.below })
      .call(() => this.view.removeFromParent())
      .start();
  }

  protected override onDestroy(): void {
    for (const template of Object.values(this.bubbles)) template.destroy();
    ChatMrg.ins.targetOff(this);
    GangMrg.ins.targetOff(this);
    super.onDestroy();
  }

  /** Where the window's upper edge is at the lower edge of the screen. */
  private get below(): number {
    return -this.view.height / 2;
  }

  /**
   * Messages of other channels are not passed on from here.
   */
  private onMessage(message: ChatMessage): void {
    if (message.ch === ChatChannel.CrossServer) this.cross.addMessage(message);
    else if (message.ch === ChatChannel.Gang) this.guild.addMessage(message);
  }

  private onGangLeave(): void {
    // The old guild's talk is wiped even if another tab is open; only a player who is on the
    // guild's page is moved away from it.
    this.guild.clearAllData();
    if (this.tabs.selected === Tab.Guild) this.tabs.select(Tab.Cross);
  }

  private showGuildName(): void {
    const { isMember, info } = GangMrg.ins;
    this.guild.setTitle(isMember && info ? info.name : say('公会频道'));
  }

  private checkRedDot(): void {
    const { length } = FriendMrg.ins.otherApplys;
    this.tabs.setReddot(Tab.Friends, length > 0);
    // The number is written only when there is one to show, since at 0 the dot around it is off.
    if (length > 0) this.part(Label, 'root/tabs/btnFriend/reddot/txtCount').text = String(length);
    this.node('root/panels/FriendChannel/MyFriend/btnFind/reddot').active = length > 0;
  }
}

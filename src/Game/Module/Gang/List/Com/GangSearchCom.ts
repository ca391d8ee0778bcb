import { UIMrg } from '#core/Manager/UIMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { replyTo } from '#core/Net/replyTo';
import { UIComponent } from '#core/UI/UIComponent';
import { ScrollView } from '#engine/Widgets/ScrollView';
import { GangMrg } from '../../../../Manager/GangMrg';
import type { GangInfo } from '../../../../Protocol/Gang';
import { SearchCom } from '../../../Coms/Choice/SearchCom';
import { GangListItemCom } from './GangListItemCom';

/** How many guilds the server is asked for. */
const MOST = 20;

/** Other guilds, the best or those that were looked for by name or number. A tap on one tells more about it. */
export class GangSearchCom extends UIComponent {
  private readonly field = this.addCom(
    SearchCom.create(this.node('search'), () => this.ask(this.field.text)),
  );
  private readonly list = this.rows('scrollView/view/content/Item', GangListItemCom, this.onTouchItemHandler);
  /** What was asked last and is still to be answered. */
  private question: { readonly search: string; readonly stamp: number } | null = null;

  protected override onInit(): void {
    this.follow(GameClient.ins, replyTo(Command.GangListResp), this.onList);
    this.follow(GameClient.ins, replyTo(Command.LoginResp), this.askAgain);
  }

  protected override onShow(): void {
    this.showGuilds([]);
  }

  protected override onClose(): void {
    this.question = null;
    this.field.empty();
    this.list.fill([]);
  }

  get guilds(): readonly GangInfo[] {
    return this.list.items.map(({ data }) => data);
  }

  ask(search = ''): void {
    this.question = { search, stamp: GameClient.ins.send(Command.GangListReq, { search, num: MOST }) };
    this.node('empty').active = false;
  }

  /** The connection was lost before the answer. */
  private askAgain(): void {
    if (this.question) this.ask(this.question.search);
  }

  /** Answers to what was asked before come too late. */
  private onList({ list }: Replies[Command.GangListResp], stamp: number): void {
    if (stamp !== this.question?.stamp) return;
    this.question = null;
    this.field.empty();
    this.showGuilds(list.filter(({ gid }) => gid !== GangMrg.ins.id));
    this.part(ScrollView, 'scrollView').scrollToTop();
  }

  private showGuilds(guilds: readonly GangInfo[]): void {
    this.list.fill(guilds);
    this.node('empty').active = guilds.length === 0;
  }

  private onTouchItemHandler({ data }: GangListItemCom): void {
    UIMrg.show('GangInfoPanel', data);
  }
}

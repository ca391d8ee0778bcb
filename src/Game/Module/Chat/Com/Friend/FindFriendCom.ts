/*
 * Shows one list made of two kinds of rows: people who have applied to the player, and everybody
 * else. Its content is either the applications in both directions or, after a search, the results,
 * headed by applications that came in since. The search goes out as a request and its reply comes
 * back through onFound; each change then ends in refresh, which rebuilds the rows from the people
 * getter.
 */
import { UIMrg } from '#core/Manager/UIMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { replyTo } from '#core/Net/replyTo';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { ScrollView } from '#engine/Widgets/ScrollView';
import { MrgEvent } from '../../../../Manager/Event/MrgEvent';
import { FriendMrg } from '../../../../Manager/FriendMrg';
import type { FriendEntry } from '../../../../Protocol/Friend';
import { SearchCom } from '../../../Coms/Choice/SearchCom';
import { FindFriendItemCom } from './FindFriendItemCom';
import { OtherApplyItemCom } from './OtherApplyItemCom';

/** Applications in both directions, and the people that a search has found. Asks with `Leave` for the friends. */
export class FindFriendCom extends UIComponent {
  private readonly suitors = this.rows('scrollView/view/content/FriendItem1', OtherApplyItemCom);
  private readonly others = this.rows('scrollView/view/content/FriendItem2', FindFriendItemCom);
  private readonly field = this.addCom(SearchCom.create(this.node('btnFind'), () => this.search()));
  /** Null while nobody was looked for. */
  private found: readonly FriendEntry[] | null = null;
  /** Those who had applied by then. */
  private known: ReadonlySet<number> = new Set();

  protected override onInit(): void {
    this.onClick('title/btnBack', () => this.emit(UIEvent.Leave));
    this.onClick('btnRefresh', this.search);
    this.onClick('btnBlacklist', () => UIMrg.show('BlackListPanel'));
    this.follow(FriendMrg.ins, MrgEvent.FriendApplyChange, this.onApplyChange);
    this.follow(FriendMrg.ins, MrgEvent.FriendChange, this.refresh);
    this.follow(GameClient.ins, replyTo(Command.FriendFindListResp), this.onFound);
  }

  protected override onShow(): void {
    this.refresh();
  }

  /** In place of what was found before. */
  showApplications(): void {
    this.found = null;
    this.refresh();
  }

  private search(): void {
    const name = this.field.text;
    // An empty field sends t as 0, a name sends it as 1. The refresh button comes here too, so it
    // repeats the search for whatever name is in the field.
    GameClient.ins.send(Command.FriendFindListReq, { t: name ? 1 : 0, name });
  }

  private onFound({ l }: Replies[Command.FriendFindListResp]): void {
    // The reply may come after the player has gone back to the friends; it must not replace the
    // applications then.
    if (!this.active) return;
    this.found = l;
    // Applications present at this moment do not count as new, so they show among the results only
    // if the search found them.
    this.known = new Set(FriendMrg.ins.otherApplys.map(({ rid }) => rid));
    this.part(ScrollView, 'scrollView').scrollToTop();
    this.refresh();
  }

  /** New friends are removed from the results. */
  private onApplyChange(): void {
    // Null stays null, so the view of applications does not turn into an empty search result.
    this.found = this.found?.filter(({ rid }) => !FriendMrg.ins.isFriend(rid)) ?? null;
    this.refresh();
  }

  /** New applications are shown before the people on display. */
  private get people(): readonly FriendEntry[] {
    const { myApplys, otherApplys } = FriendMrg.ins;
    if (!this.found) return [...myApplys, ...otherApplys];
    const newcomers = otherApplys.filter(({ rid }) => !this.known.has(rid));
    const isNew = ({ rid }: FriendEntry) => newcomers.some(newcomer => newcomer.rid === rid);
    return [...newcomers, ...this.found.filter(person => !isNew(person))];
  }

  private refresh(): void {
    const { friends, otherApplys, MaxFriendCount } = FriendMrg.ins;
    const { people } = this;
    const isSuitor = ({ rid }: FriendEntry) => otherApplys.some(suitor => suitor.rid === rid);
    this.suitors.fill(people.filter(isSuitor));
    this.others.fill(people.filter(person => !isSuitor(person)));
    const rows = [...this.suitors.items, ...this.others.items];
    // The two kinds of rows were filled separately, so each is moved to its person's place in the
    // common order. Rows are matched by object identity, and one is always found because the two
    // filters above split people without remainder.
    people.forEach((person, place) => {
      rows.find(({ data }) => data === person)!.view.siblingIndex = place;
    });
    this.part(Label, 'title/count/txtCount').text = `${friends.length}/${MaxFriendCount}`;
    this.node('empty').active = people.length === 0;
    // An empty result says that nobody was found; null says that there are no applications.
    this.part(Label, 'empty/txtEmpty').text = this.found
      ? say('查无此人')
      : say('暂时没有申请，去找找新朋友吧');
  }
}

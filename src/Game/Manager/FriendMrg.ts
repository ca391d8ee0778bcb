import { AbsObject } from '#core/Base/AbsObject';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { say } from '#core/Utils/say';
import { ConstantCfg } from '../Config/ConstantCfg';
import { Constant } from '../Config/Ids/Constant';
import { type FriendEntry, FriendType, type RoleBrief } from '../Protocol/Friend';
import { MrgEvent } from './Event/MrgEvent';

const EVERYBODY = 0;

/** Friends, the black list, applications in both directions, and the gifts between friends. */
export class FriendMrg extends AbsObject {
  private static _ins: FriendMrg | null = null;

  readonly MaxFriendCount = ConstantCfg.ins.getValue(Constant.MostFriends);
  /** Gifts that can be collected in a day. */
  readonly MaxReceiveGift = ConstantCfg.ins.getValue(Constant.FriendGifts);
  /** The item that a gift looks like. */
  readonly FriendGiftItem = ConstantCfg.ins.getValue(Constant.FriendGift);

  /** First those who are online, then those who went offline last. */
  readonly friends: FriendEntry[] = [];
  readonly blacks: FriendEntry[] = [];
  readonly myApplys: FriendEntry[] = [];
  readonly otherApplys: FriendEntry[] = [];

  /** Gifts collected today. */
  receiveGiftTime = 0;

  /** The friends that are being deleted, by the stamps of the requests. */
  private readonly deletions = new Map<number, number>();

  static get ins(): FriendMrg {
    return (FriendMrg._ins ??= new FriendMrg());
  }

  constructor() {
    super();
    GameClient.ins.onNetCmd(Command.FriendListResp, this.onList, this);
    GameClient.ins.onNetCmd(Command.FriendChangeResp, this.onChange, this);
    GameClient.ins.onNetCmd(Command.FriendDelResp, this.onDelete, this);
    GameClient.ins.onNetCmd(Command.FriendGiftChangeResp, this.onGifts, this);
    GameClient.ins.onNetCmd(Command.FriendGiveGiftResp, this.onGiftTime, this);
  }

  init(): void {
    this.deletions.clear();
    this.clearLists();
    this.refresh();
  }

  /** Asks for the lists anew; until they come, friends stay friends. */
  refresh(): void {
    GameClient.ins.send(Command.FriendListReq);
  }

  private clearLists(): void {
    for (const list of [this.friends, this.blacks, this.myApplys, this.otherApplys]) list.length = 0;
  }

  // Questions

  isFriend(rid: number): boolean {
    return this.getFriend(rid) !== null;
  }

  isBlack(rid: number): boolean {
    return this.getBlack(rid) !== null;
  }

  getFriend(rid: number): FriendEntry | null {
    return this.friends.find(friend => friend.rid === rid) ?? null;
  }

  getBlack(rid: number): FriendEntry | null {
    return this.blacks.find(black => black.rid === rid) ?? null;
  }

  /** Whether the player has asked a role for friendship. */
  isMyApply({ rid, si }: Pick<RoleBrief, 'rid' | 'si'>): boolean {
    return this.myApplys.some(apply => apply.rid === rid && apply.si === si);
  }

  // Requests

  applyFriend({ rid, si, head, name, chapter }: RoleBrief): void {
    GameClient.ins.send(Command.FriendApplyReq, { rid, si, head, name, chapter });
  }

  agreeApply(rid: number): void {
    GameClient.ins.send(Command.FriendApplyAnswerReq, { rid, asw: 1 });
  }

  rejectApply(rid: number): void {
    GameClient.ins.send(Command.FriendApplyAnswerReq, { rid, asw: 0 });
  }

  delFriend(rid: number): void {
    if (this.isFriend(rid)) this.deletions.set(GameClient.ins.send(Command.FriendDelReq, { rid }), rid);
  }

  /** Puts a friend on the black list. */
  addBack(rid: number): void {
    if (this.isFriend(rid) && !this.isBlack(rid)) GameClient.ins.send(Command.FriendBlockReq, { rid });
  }

  unBack(rid: number): void {
    if (this.isBlack(rid)) GameClient.ins.send(Command.FriendUnBlockReq, { rid });
  }

  /** To every friend with 0. */
  giveGift(rid: number): void {
    GameClient.ins.send(Command.FriendSendGiftReq, { rid });
  }

  /** Collects the gifts of a friend, or of all. */
  receiveGift(rid = EVERYBODY): void {
    if (this.receiveGiftTime < this.MaxReceiveGift) GameClient.ins.send(Command.FriendGiveGiftReq, { rid });
    else GeneralTips.show(say('今日收满礼物了'));
  }

  // Packets of the server

  private onList({ rgc, l }: Replies[Command.FriendListResp]): void {
    // The new lists also contain everybody who was added meanwhile.
    this.clearLists();
    this.onGiftTime({ rgc });
    // A list that has become empty has changed as well.
    this.sortIn(l, [this.friends, this.blacks, this.myApplys, this.otherApplys]);
  }

  private onChange({ l }: Replies[Command.FriendChangeResp]): void {
    this.sortIn(l);
  }

  /** The reply need not name the friend, nor carry the stamp of the request: then it answers the last one. */
  private onDelete({ rid }: Replies[Command.FriendDelResp], stamp: number): void {
    const asked = this.deletions.has(stamp) ? stamp : [...this.deletions.keys()].at(-1)!;
    remove(this.friends, rid ?? this.deletions.get(asked));
    this.deletions.delete(asked);
    this.emit(MrgEvent.FriendChange);
  }

  private onGifts({ l }: Replies[Command.FriendGiftChangeResp]): void {
    for (const { rid, favor, gc, rgc, sgc } of l) {
      const friend = this.getFriend(rid);
      if (friend) Object.assign(friend, { favor, gc, rgc, sgc });
    }
    this.emit(MrgEvent.FriendGiftChange);
  }

  private onGiftTime({ rgc }: Replies[Command.FriendGiveGiftResp]): void {
    if (rgc === this.receiveGiftTime) return;
    this.receiveGiftTime = rgc;
    this.emit(MrgEvent.ReceiveFriendGiftTimeChange);
  }

  /** Puts each entry into the list of its type, and removes the role from lists that it no longer belongs to. */
  private sortIn(entries: FriendEntry[], known: FriendEntry[][] = []): void {
    const changed = new Set(known);
    const add = (list: FriendEntry[], entry: FriendEntry) => {
      list.push(entry);
      changed.add(list);
    };
    const leave = (list: FriendEntry[], { rid }: FriendEntry) => {
      if (remove(list, rid)) changed.add(list);
    };
    for (const entry of entries) {
      if (!entry.rid) continue;
      if (entry.t === FriendType.MyApply) add(this.myApplys, entry);
      if (entry.t === FriendType.OtherApply) add(this.otherApplys, entry);
      if (entry.t === FriendType.Friend) {
        add(this.friends, entry);
        for (const list of [this.myApplys, this.otherApplys, this.blacks]) leave(list, entry);
      }
      if (entry.t === FriendType.Black) {
        add(this.blacks, entry);
        leave(this.friends, entry);
      }
    }
    this.tell(changed, entries);
  }

  private tell(changed: Set<FriendEntry[]>, entries: FriendEntry[]): void {
    if (changed.has(this.myApplys) || changed.has(this.otherApplys)) {
      this.emit(MrgEvent.FriendApplyChange, entries);
    }
    if (changed.has(this.blacks)) this.emit(MrgEvent.BlacklistChange, entries);
    if (changed.has(this.friends)) {
      this.friends.sort((a, b) => Number(a.off > 0) - Number(b.off > 0) || b.off - a.off);
      this.emit(MrgEvent.FriendChange);
    }
    this.emit(MrgEvent.RedDotStateChange);
  }
}

/** Takes the first entry of a role out of a list. */
function remove(list: FriendEntry[], rid: number | undefined): boolean {
  const index = list.findIndex(entry => entry.rid === rid);
  if (index >= 0) list.splice(index, 1);
  return index >= 0;
}

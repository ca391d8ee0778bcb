import { AbsObject } from '#core/Base/AbsObject';
import { MaskWordCfg } from '#core/Config/MaskWordCfg';
import type { SaveableManager } from '#core/Manager/DataMrg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { ChatChannel, Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { ChapterCfg } from '../Config/ChapterCfg';
import type { ChatMessage, ChatRole } from '../Protocol/Chat';
import type { TeamRecruit } from '../Protocol/Team';
import { MrgEvent } from './Event/MrgEvent';
import { GangMrg } from './GangMrg';
import { PlayerMrg } from './PlayerMrg';

type PublicChannel = Exclude<ChatChannel, ChatChannel.Private>;

/** The messages of each channel, oldest first; private ones by the role id of the partner. */
type ChatStore = { [channel in PublicChannel]?: ChatMessage[] | null } & {
  [ChatChannel.Private]?: Record<number, ChatMessage[]>;
};

/** What was said on all channels and in private. The device keeps it. */
export class ChatMrg extends AbsObject implements SaveableManager {
  /** Of a channel or a conversation. */
  static readonly MaxMessageCount = 50;

  private static _ins: ChatMrg | null = null;

  private store: ChatStore = {};

  static {
    ClassUtils.register('ChatMrg', this);
  }

  static get ins(): ChatMrg {
    return (ChatMrg._ins ??= new ChatMrg());
  }

  init(): void {
    GameClient.ins.onNetCmd(Command.ChatSendResp, this.onMessage, this);
    GangMrg.ins.on(MrgEvent.GangLeave, this.onGangLeave, this);
    GangMrg.ins.on(MrgEvent.GangInfoChange, this.onGangInfo, this);
  }

  setData(data?: ChatStore): void {
    this.store = data ?? {};
  }

  getData(): ChatStore {
    return this.store;
  }

  newDay(): void {}

  // Questions

  /** None for private messages, and before the first of a channel. */
  getMsgByChannel(channel: ChatChannel): readonly ChatMessage[] | null {
    return channel === ChatChannel.Private ? null : (this.store[channel] ?? null);
  }

  /** The conversation with a role. */
  getMsgByRole(rid: number): readonly ChatMessage[] | null {
    return this.store[ChatChannel.Private]?.[rid] ?? null;
  }

  /** The other person in a private message. */
  partnerOf({ send, rec }: ChatMessage): ChatRole | null {
    return (isPlayer(send) ? rec : send) ?? null;
  }

  /** A summary of each conversation, with the partner and the latest text, the newest first. */
  getPrivateChatRoles(): ChatMessage[] {
    const summaries: ChatMessage[] = [];
    for (const messages of Object.values(this.store[ChatChannel.Private] ?? {})) {
      const withPartner = messages.findLast(({ send, rec }) => !isPlayer(send) || !isPlayer(rec));
      if (withPartner) summaries.push({ ...structuredClone(withPartner), msg: messages.at(-1)!.msg });
    }
    return summaries.sort((a, b) => b.time - a.time);
  }

  /** The newest message of all. */
  getRecentlyMsg(): ChatMessage | null {
    const messages = Object.values(this.store).flatMap(kept =>
      Array.isArray(kept) ? kept : Object.values(kept ?? {}).flat(),
    );
    return messages.reduce<ChatMessage | null>(
      (newest, message) => (newest && newest.time >= message.time ? newest : message),
      null,
    );
  }

  // Sending

  sendToChannel(msg: string, channel: ChatChannel): void {
    GameClient.ins.send(Command.ChatSendReq, { ch: channel, rrid: 0, msg });
  }

  sendToRole(msg: string, rid: number): void {
    if (MaskWordCfg.ins.isExistMaskWord(msg)) GeneralTips.show(say('输入的内容包含敏感词，请重新输入。'));
    else GameClient.ins.send(Command.ChatSendReq, { ch: ChatChannel.Private, rrid: rid, msg });
  }

  // Receiving

  /** Adds a notice that a team is looking for a player. */
  addTeamMessage(recruit: TeamRecruit): void {
    const chapter = ChapterCfg.ins.getData(recruit.sid);
    if (!chapter) return;
    const { rid, name, head } = recruit.leader;
    this.store[ChatChannel.Recruit] ??= [];
    this.addPublic({
      time: TimeMrg.serverTime,
      ch: ChatChannel.Recruit,
      send: { rid, name, head },
      rec: null,
      // Translated when it is read, since the language may change.
      get msg() {
        return say('{place} 开始招募！', { place: `${chapter.chapter}-${ChapterCfg.ins.nameOf(chapter)}` });
      },
      data: recruit,
    });
  }

  private onMessage(message: ChatMessage): void {
    if (message.ch === ChatChannel.Private) this.addPrivate(message);
    else this.addPublic(message);
  }

  private addPublic(message: ChatMessage): void {
    const channel = message.ch as PublicChannel;
    // Notices of teams are made here; the server has none to send.
    if (channel === ChatChannel.Recruit && !this.store[channel]) return;
    add((this.store[channel] ??= []), message);
    this.emit(MrgEvent.ChatMessageChange, message);
  }

  private addPrivate(message: ChatMessage): void {
    const { send, rec } = message;
    if (isPlayer(send) && rec?.on === 0) {
      this.emit(MrgEvent.ChatPrivateChange);
      return;
    }
    const partner = this.partnerOf(message);
    if (!partner) return;
    const conversations = (this.store[ChatChannel.Private] ??= {});
    add((conversations[partner.rid] ??= []), message);
    this.emit(MrgEvent.ChatPrivateChange, message);
  }

  private onGangLeave(): void {
    this.store[ChatChannel.Gang] = null;
  }

  /** The device may still know the talk of a guild that has shown the player out while he was away. */
  private onGangInfo(): void {
    if (!GangMrg.ins.isMember) this.onGangLeave();
  }
}

function isPlayer(role: ChatMessage['send'] | null): boolean {
  return role?.rid === PlayerMrg.ins.rid;
}

function add(messages: ChatMessage[], message: ChatMessage): void {
  messages.push(message);
  if (messages.length > ChatMrg.MaxMessageCount) messages.shift();
}

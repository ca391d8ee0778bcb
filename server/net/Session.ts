import type { Socket } from 'node:net';
import type { WebSocket } from 'ws';
import { LanguageEnum } from '#core/LanguageEnum';
import { Command } from '#core/Net/Command';
import { guarded } from '../guarded';
import type { Accounts } from '../world/Accounts';
import { Call } from '../world/Call';
import type { Body, Feature, Handler } from '../world/Feature';
import { isMap } from '../world/maps';
import { Refusal, refuse } from '../world/Refusal';
import type { Role } from '../world/Role';
import { read } from '../world/read';
import { isOpen } from '../world/servers';
import { inTongue } from '../world/tongues';
import type { Presence, World } from '../world/World';
import { type Packet, readPacket, writePacket } from './frame';
import { checkBreath, spendBreath } from './speech';

/** A second login of the same role ends the first. */
const ELSEWHERE = 900_003;
/** Bytes that may be queued for a slow client. */
const MOST_WAITING = 16 * 1024 * 1024;
/** Milliseconds for which messages to many players are collected. */
const GATHERING = 250;
/** Consecutive checks for which a client may be silent. */
const MOST_SILENT_LOOKS = 2;
const SERVER_FAULT = '服务器开小差了，请稍后再试';

/** One connection of a client. */
export class Session implements Presence {
  silence = 0;
  private loggedIn: Role | null = null;
  private silentLooks = 0;
  private gathered: Buffer[] = [];

  constructor(
    private readonly socket: WebSocket,
    /** The connection below the WebSocket. */
    private readonly line: Socket,
    private readonly world: World,
    private readonly accounts: Accounts,
    private readonly handlers: ReadonlyMap<Command, Handler>,
  ) {
    socket.binaryType = 'nodebuffer';
    socket.on('message', (message: Buffer, isBinary) => guarded(() => this.onMessage(message, isBinary)));
    socket.on('pong', () => guarded(() => this.hear()));
    socket.on('close', () => guarded(() => this.onClose()));
    socket.on('error', error => console.warn(`socket: ${error.message}`));
  }

  get role(): Role {
    return this.loggedIn!;
  }

  send(cmd: Command, body: object, stamp = 0): void {
    this.deliver(writePacket({ cmd, stamp, body: inTongue(this.loggedIn?.language, body) }));
  }

  deliver(packet: Buffer): void {
    this.gathered.push(packet);
    this.deliverGathered();
  }

  deliverSoon(packet: Buffer): void {
    if (this.gathered.push(packet) === 1) setTimeout(() => this.deliverGathered(), GATHERING);
  }

  private deliverGathered(): void {
    const packets = this.gathered;
    if (packets.length === 0) return;
    this.gathered = [];
    const { delay } = this.world.switches;
    if (delay > 0) setTimeout(() => this.handOver(packets), delay);
    else this.handOver(packets);
  }

  /** Sends all of them together. */
  private handOver(packets: readonly Buffer[]): void {
    if (this.socket.bufferedAmount > MOST_WAITING) this.drop();
    this.line.cork();
    for (const packet of packets) if (this.socket.readyState === this.socket.OPEN) this.socket.send(packet);
    this.line.uncork();
  }

  drop(): void {
    this.socket.terminate();
  }

  /**
   * Ends a connection that has fallen silent, or on which nobody has logged in; pings the others. Pages in the
   * background answer as well.
   */
  watch(): void {
    if (this.silentLooks++ >= MOST_SILENT_LOOKS) this.drop();
    else this.socket.ping();
  }

  private hear(): void {
    if (!this.isPresent) return;
    this.silentLooks = 0;
    for (const feature of this.world.features) feature.hear?.(this.role, this.world);
  }

  /** False for a connection that was replaced, or has not logged in. */
  private get isPresent(): boolean {
    return this.loggedIn !== null && this.world.presenceOf(this.loggedIn.rid) === this;
  }

  private onMessage(message: Buffer, isBinary: boolean): void {
    this.silence = 0;
    this.hear();
    let packet: Packet;
    try {
      if (!isBinary) throw new Error('text');
      packet = readPacket(message);
    } catch (error) {
      console.warn(`dropped a message: ${(error as Error).message}`);
      return;
    }
    const body = (isMap(packet.body) ? packet.body : {}) as Body;
    if (packet.cmd === Command.LoginReq) this.login(body, packet.stamp);
    else if (packet.cmd === Command.HeartbeatReq) this.beat(packet.stamp);
    else this.answer(packet.cmd, body, packet.stamp);
  }

  private beat(stamp: number): void {
    if (!this.world.switches.silent) this.send(Command.HeartbeatResp, { ms: this.world.clock.now() }, stamp);
  }

  private login(body: Body, stamp: number): void {
    try {
      const channel = this.accounts.check(read.text(body, 'account'), read.text(body, 'token'));
      if (channel === null || this.world.switches.takeRefusal()) throw new Refusal(1000);
      const serverId = read.int(body, 'server_id');
      if (!isOpen(serverId)) refuse('尚未开启');
      const language = read.int({ lang: LanguageEnum.Chinese, ...body }, 'lang');
      this.enter(read.text(body, 'account'), serverId, channel, language, stamp);
    } catch (error) {
      this.send(Command.LoginResp, this.errorBody(error), stamp);
    }
  }

  private enter(
    account: string,
    serverId: number,
    channel: string,
    language: LanguageEnum,
    stamp: number,
  ): void {
    const { role, isNew } = this.world.enter(account, serverId, channel, language);
    const before = this.world.presenceOf(role.rid);
    if (before && before !== this) {
      before.send(Command.ForceCloseResp, { langId: ELSEWHERE, msg: '' });
      this.world.leave(before);
    }
    if (this.loggedIn && this.loggedIn !== role) this.world.leave(this);
    this.loggedIn = role;
    this.world.refresh(role);
    this.world.join(this);
    this.world.save(role);
    this.send(Command.LoginResp, { ...this.world.describe(role), newbie: isNew ? 1 : 0 }, stamp);
    for (const feature of this.world.features) feature.enter?.(role, this.world, isNew);
  }

  private answer(cmd: Command, body: Body, stamp: number): void {
    if (!this.isPresent) return;
    const relay = this.world.features.find(({ relays }) => relays?.[cmd])?.relays?.[cmd];
    if (relay) {
      relay(this.role, body, this.world);
      return;
    }
    this.world.renew(this.role);
    const call = new Call(this.world, this.role);
    let reply: object | undefined;
    try {
      reply = this.world.attempt(this.role, () => this.obey(cmd, body, call));
    } catch (error) {
      this.send(cmd, this.errorBody(error), stamp);
      return;
    }
    let isAnswered = false;
    const send = (told: Command, news: object) => {
      isAnswered = true;
      this.send(told, news, stamp);
    };
    call.finish(send, () => reply && send(cmd, reply));
    // The client does not send another request of this kind until it gets an answer.
    if (!isAnswered) this.beat(stamp);
  }

  private obey(cmd: Command, body: Body, call: Call): object | undefined {
    const handler = this.handlers.get(cmd);
    if (!handler) throw new Refusal(`未知命令 0x${cmd.toString(16)}`);
    if (this.world.switches.takeRefusal()) throw new Refusal(SERVER_FAULT);
    const isSpeech = this.world.features.some(({ speech }) => speech?.includes(cmd));
    if (isSpeech) checkBreath(call.role, call.now);
    const reply = handler(call, body);
    if (isSpeech) spendBreath(call.role, call.now);
    call.settle();
    return reply;
  }

  private errorBody(error: unknown): object {
    if (error instanceof Refusal) return error.body;
    console.error(error);
    return new Refusal(SERVER_FAULT).body;
  }

  private onClose(): void {
    if (this.loggedIn) this.world.leave(this);
  }
}

export function handlersOf(features: readonly Feature[]): ReadonlyMap<Command, Handler> {
  const handlers = new Map<Command, Handler>();
  for (const feature of features) {
    for (const [cmd, handler] of Object.entries(feature.commands ?? {})) {
      if (handlers.has(Number(cmd))) throw new Error(`two features answer ${Command[Number(cmd)]}`);
      handlers.set(Number(cmd), handler as Handler);
    }
  }
  return handlers;
}

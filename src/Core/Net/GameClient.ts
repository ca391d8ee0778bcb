import { runSafely } from '#engine/Base/reportError';
import { device, type Socket, type SocketListener } from '#engine/Device/Device';
import { engine } from '#engine/Engine';
import { AbsObject } from '../Base/AbsObject';
import { CoreConfig } from '../Base/CoreConfig';
import { Logger } from '../Base/Logger';
import { LangCfg } from '../Config/LangCfg';
import { TimeMrg } from '../Manager/TimeMrg';
import { GeneralTips } from '../Module/Tips/GeneralTips';
import { MathUtils } from '../Utils/MathUtils';
import { say } from '../Utils/say';
import { TcpBuffer } from './Buffer/TcpBuffer';
import { Command } from './Command';
import { formatCmdName, NetPacketData } from './Event/NetPacketData';
import { SocketEvent } from './Event/SocketEvent';
import { type BodyArguments, type Replies, type Requests, SILENT_ERROR } from './Protocol';
import { trafficLine } from './trafficLine';

/** Receives the packets of a command, with the stamp of the request that they answer. */
export type NetHandler<C extends keyof Replies> = (body: Replies[C], stamp: number) => void;

/** How many heartbeats may remain unanswered. */
const MAX_MISSED = 6;
/** Milliseconds after which an answer is too old to set the clock, for example if the page was asleep. */
const STALE = 5000;
/** Seconds between losing the connection and the next attempt. */
const PAUSE = 1;
/** Seconds that opening a connection may take: on a line that has fallen silent it would take minutes. */
const LONGEST_OPENING = 15;
const CERTIFICATES = 'resources/cacert.pem';

/**
 * The connection to the game server. It keeps itself alive, reconnects after every loss until it is closed
 * on purpose, and turns every received packet into an event named after its command.
 */
export class GameClient extends AbsObject {
  static readonly TICK_TIME = 10;
  static readonly TICK_CMD = Command.HeartbeatReq;
  static readonly FORCE_CLOSE_CMD = Command.ForceCloseResp;
  static readonly SERVER_CLOSE_CMD = Command.ServerCloseResp;
  static readonly Not_Log_Cmds: ReadonlySet<number> = new Set([Command.HeartbeatReq, Command.FbSyncReq]);
  /** Requests that may be sent again before they are answered, since each one counts or is meant to be repeated. */
  static readonly Repeatable_Cmds: ReadonlySet<number> = new Set([
    Command.LoginReq,
    Command.HeartbeatReq,
    Command.FbSyncReq,
    Command.FbKillMonsterReq,
    Command.FbEndReq,
    Command.ChatSendReq,
    Command.AdVideoFinishReq,
    Command.GMReq,
  ]);

  private static _ins: GameClient | null = null;

  private host = '';
  private socket: Socket | null = null;
  private listener: SocketListener | null = null;
  private _connected = false;
  private _connecting = false;
  private isArmed = false;
  private missedBeats = 0;
  /** When each unanswered request was sent, by its stamp: those without an answer of their own get a heartbeat's. */
  private readonly sent = new Map<number, number>();
  /** The stamp of the latest heartbeat. */
  private lastBeat = -1;
  private openCount = 0;
  private stamp = MathUtils.randomInt(999);
  /** The latest unanswered request of each command. */
  private readonly questions = new Map<number, { readonly text: string; readonly stamp: number }>();

  static get ins(): GameClient {
    return (GameClient._ins ??= new GameClient());
  }

  get connected(): boolean {
    return this._connected;
  }

  get connecting(): boolean {
    return this._connecting;
  }

  /** Connects to a server. Another host replaces a running attempt; the same one changes nothing. */
  connect(host: string): void {
    if (this._connecting && host === this.host) return;
    Logger.debug('host:', host);
    this.host = host;
    this.isArmed = true;
    this.openSocket();
  }

  reconnect(): void {
    if (this.host) this.openSocket();
  }

  /** Closes the connection for good, even while it is being opened or waiting for the next attempt. */
  close(): void {
    this.closeForGood();
    this.openCount = 0;
  }

  cancelReconnect(): void {
    this.isArmed = false;
    this.removeHeartbeat();
  }

  /**
   * Sends a request and returns its stamp, or -1 if there is no connection. A request that is already under way isn't
   * sent again, so that whoever taps again pays and claims only once, however slow the connection.
   */
  send<C extends keyof Requests>(cmd: C, ...[body]: BodyArguments<C>): number {
    if (!this._connected || !this.socket) return -1;
    engine.touch.ignoreSecondTap();
    // Co-op battles send many packets a second, so their contents are not compared.
    const text = GameClient.Repeatable_Cmds.has(cmd) ? null : JSON.stringify(body ?? {});
    const question = this.questions.get(cmd);
    if (question?.text === text) return question.stamp;
    const stamp = this.stamp++;
    if (text !== null) this.questions.set(cmd, { text, stamp });
    this.sent.set(stamp, device.nature.now());
    this.socket.send(TcpBuffer.encode(cmd, stamp, body ?? {}).buffer);
    this.log(true, cmd, stamp, body ?? {});
    return stamp;
  }

  /** Whether a request of this kind is still to be answered. */
  isPending(cmd: keyof Requests): boolean {
    return this.questions.has(cmd);
  }

  /** Listens to the replies and pushes of a command. Packets with an error code reach no handler. */
  onNetCmd<C extends keyof Replies>(cmd: C, handler: NetHandler<C>, target: unknown): void {
    this.on(formatCmdName(cmd), handler, target);
  }

  offNetCmd<C extends keyof Replies>(cmd: C, handler: NetHandler<C>, target: unknown): void {
    this.off(formatCmdName(cmd), handler, target);
  }

  // The socket's life

  private openSocket(): void {
    this.dropSocket();
    TimeMrg.timer.removeTarget(this);
    TimeMrg.timer.delayCall(this.dropSocket, this, LONGEST_OPENING);
    this._connected = false;
    this._connecting = true;
    this.missedBeats = 0;
    const isAndroid = device.system.isNative && device.system.os === 'Android';
    this.socket = device.sockets.open(this.host, this.listen(), isAndroid ? CERTIFICATES : undefined);
  }

  /**
   * The listener of one socket. A dropped socket still reports that it has closed, which leads to the next attempt; a
   * socket that was replaced by another one is ignored.
   */
  private listen(): SocketListener {
    const listener: SocketListener = {
      onOpen: () => this.listener === listener && this.onSocketOpen(),
      onMessage: bytes => this.listener === listener && this.onSocketMessage(bytes),
      onError: () => this.listener === listener && this.onSocketError(),
      onClose: () => this.listener === listener && this.onSocketClose(),
    };
    this.listener = listener;
    return listener;
  }

  private onSocketOpen(): void {
    if (!this.socket) return;
    this._connected = true;
    this._connecting = false;
    this.openCount++;
    TimeMrg.timer.remove(this.dropSocket, this);
    Logger.debug(this.openCount === 1 ? '>>> onSocketOpen' : '>>> onSocketOpen again');
    Logger.debug('>>> host:', this.host);
    this.emit(SocketEvent.open);
    TimeMrg.timer.add(this.onTick, this, GameClient.TICK_TIME);
  }

  private onSocketError(): void {
    Logger.debug('>>> onSocketError');
    this.emit(SocketEvent.error);
  }

  private onSocketClose(): void {
    this.dropSocket();
    this._connected = false;
    this._connecting = false;
    Logger.debug('==========onSocketClose============');
    TimeMrg.timer.removeTarget(this);
    if (this.isArmed) TimeMrg.timer.delayCall(this.reconnect, this, PAUSE);
    this.emit(SocketEvent.close);
  }

  private dropSocket(): void {
    const socket = this.socket;
    if (!socket) return;
    this.removeHeartbeat();
    this.socket = null;
    this.questions.clear();
    this.sent.clear();
    socket.close();
  }

  private closeForGood(text: string | null = null): void {
    this.isArmed = false;
    TimeMrg.timer.removeTarget(this);
    if (!this.socket) return;
    this.dropSocket();
    this._connected = false;
    this._connecting = false;
    if (text) GeneralTips.show(text);
  }

  // Heartbeat

  private onTick(): void {
    if (!this._connected || !this.isArmed) return;
    if (this.missedBeats < MAX_MISSED) {
      this.missedBeats++;
      this.lastBeat = this.send(GameClient.TICK_CMD);
    } else {
      this.dropSocket();
    }
  }

  private removeHeartbeat(): void {
    TimeMrg.timer.remove(this.onTick, this);
  }

  // Packets

  private onSocketMessage(bytes: Uint8Array): void {
    if (bytes.length === 0) return;
    const decoded = TcpBuffer.decode(bytes);
    if (!decoded) return;
    const { cmd, stamp, body } = decoded;
    this.onAnswered(stamp);
    if (!this.sent.has(stamp)) {
      // A server may have stamps of its own. Then a reply settles its own command, and a heartbeat's all before it.
      this.questions.delete(cmd);
      if (cmd === GameClient.TICK_CMD) this.onAnswered(this.lastBeat);
    }
    if (body !== null && !isMap(body)) {
      Logger.warn('a packet without a readable body was dropped:', formatCmdName(cmd));
      return;
    }
    const packet = new NetPacketData(cmd, stamp, body);
    this.log(false, packet.cmd, packet.stamp, packet.body);
    if (!packet.errorCode) this.emit(packet.type, packet.body, packet.stamp);
    runSafely(() => this.obey(packet));
  }

  /** The server handles requests in order, so an answer also settles all earlier requests. */
  private onAnswered(stamp: number): void {
    for (const [cmd, question] of this.questions) if (question.stamp <= stamp) this.questions.delete(cmd);
    for (const earlier of this.sent.keys()) {
      if (earlier >= stamp) break;
      this.sent.delete(earlier);
    }
  }

  /** What the connection itself does with a packet, after the handlers have run. */
  private obey({ cmd, stamp, body, error, errorCode }: NetPacketData): void {
    if (cmd === GameClient.TICK_CMD) {
      const now = device.nature.now();
      if (now - (this.sent.get(stamp) ?? now) < STALE) TimeMrg.upServerTime(body?.ms);
      this.missedBeats = 0;
    } else if (cmd === GameClient.FORCE_CLOSE_CMD) {
      this.closeForGood(body?.langId > 0 ? LangCfg.ins.getContent(body.langId) : say(body?.msg ?? ''));
      this.emit(SocketEvent.forceClose);
    } else if (cmd === GameClient.SERVER_CLOSE_CMD) {
      this.dropSocket();
    } else if (cmd === Command.LoginResp && errorCode) {
      this.emit(SocketEvent.refused);
    }
    if (errorCode) this.emit(SocketEvent.failed, cmd, error);
    if (error && errorCode !== SILENT_ERROR) GeneralTips.show(error);
  }

  private log(isSent: boolean, cmd: number, stamp: number, body: unknown): void {
    if (!CoreConfig.DEBUG || !CoreConfig.NETLOG || GameClient.Not_Log_Cmds.has(cmd)) return;
    const color = isSent ? '#0c7501' : '#ab02ad';
    Logger.debug(`%c${trafficLine(isSent, cmd, stamp, body)}`, `color:${color}`);
  }
}

function isMap(body: unknown): boolean {
  return typeof body === 'object' && !Array.isArray(body);
}

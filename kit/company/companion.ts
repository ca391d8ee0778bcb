import { md5 } from 'js-md5';
import WebSocket from 'ws';
import { deployment } from '#core/deployment';
import { Command } from '#core/Net/Command';
import type { BodyArguments, Replies, ReplyTo, Requests } from '#core/Net/Protocol';
import { type Packet, writePacket } from '../../server/net/frame';
import { readAnswer } from './readAnswer';

const CHANNEL = 'test-v';
const SERVER = 1;

/** A second player of a `TestWorld`, who has a connection but no game. */
export class Companion {
  private readonly heard: Packet[] = [];
  private stamp = 1;

  private constructor(private readonly socket: WebSocket) {
    socket.on('message', (message: Buffer) => this.heard.push(readAnswer(message)));
  }

  /** Logs in as a new player. */
  static async enter(userId: string): Promise<Companion> {
    const sign = md5((CHANNEL + userId + deployment.clientKey).toLowerCase());
    const form = new URLSearchParams({ channel_id: CHANNEL, user_id: userId, sign });
    const reply = await fetch(`${deployment.serverHosts[0]}/api/login`, { method: 'POST', body: form });
    const { account, token, server } = (await reply.json()).data;
    const socket = new WebSocket(server.host);
    await new Promise(resolve => socket.once('open', resolve));
    const companion = new Companion(socket);
    await companion.ask(Command.LoginReq, { account, token, server_id: SERVER });
    return companion;
  }

  /** Sends a request and returns its reply; undefined if a heartbeat is answered before it. */
  async ask<C extends keyof Requests>(cmd: C, ...[body]: BodyArguments<C>): Promise<ReplyTo<C> | undefined> {
    const stamp = this.stamp++;
    const isAnswer = (packet: Packet) => packet.cmd === cmd && packet.stamp === stamp;
    this.socket.send(writePacket({ cmd, stamp, body: body ?? {} }));
    if (cmd !== Command.HeartbeatReq && cmd !== Command.LoginReq) await this.ask(Command.HeartbeatReq);
    else while (!this.heard.some(isAnswer)) await new Promise(setImmediate);
    return this.heard.find(isAnswer)?.body as ReplyTo<C> | undefined;
  }

  /** Sends a test command. Fails if the server refuses it. */
  async order(cmd: string): Promise<void> {
    const refusal = await this.ask(Command.GMReq, { cmd });
    if (refusal) throw new Error(`the order "${cmd}" is refused: ${JSON.stringify(refusal)}`);
  }

  /** The bodies that were received for a command since the last call. */
  take<C extends keyof Replies>(cmd: C): Replies[C][] {
    const taken = this.heard.filter(packet => packet.cmd === cmd);
    for (const packet of taken) this.heard.splice(this.heard.indexOf(packet), 1);
    return taken.map(({ body }) => body as Replies[C]);
  }

  leave(): void {
    this.socket.terminate();
  }
}

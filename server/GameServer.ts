import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { WebSocketServer } from 'ws';
import { features } from './features';
import { guarded } from './guarded';
import { EventLog } from './http/EventLog';
import { readForm, sendJson } from './http/forms';
import { LoginCentre } from './http/LoginCentre';
import { addressOf, isWelcome, namesOf } from './http/origins';
import { Pages } from './http/Pages';
import { handlersOf, Session } from './net/Session';
import type { Settings } from './settings';
import { Accounts } from './world/Accounts';
import { FileStore, type Store } from './world/Store';
import { World } from './world/World';

/** The largest request of a client. */
const MAX_MESSAGE = 64 * 1024;
/** Milliseconds between two checks for silent connections. */
const WATCH = 30_000;
/** Milliseconds after which the store settles again. */
const SETTLE = 10_000;
const API = '/api/';

/** Everything the client needs, in one process: its page, the login centre, the event log and the game. */
export class GameServer {
  readonly world: World;
  readonly eventLog: EventLog;
  private readonly accounts: Accounts;
  private readonly loginCentre: LoginCentre;
  private readonly pages: Pages;
  private readonly http: Server;
  private readonly sockets: WebSocketServer;
  private readonly ticking: NodeJS.Timeout;
  private readonly watching: NodeJS.Timeout;
  private readonly settling: NodeJS.Timeout;
  private readonly sessions = new Set<Session>();
  private lastRefused: string | undefined;

  constructor(
    private readonly settings: Settings,
    private readonly store: Store = new FileStore(settings.dataFolder),
  ) {
    this.world = new World(store, features);
    this.world.switches.hasOrders = settings.hasOrders;
    this.accounts = new Accounts(store);
    this.eventLog = new EventLog(settings.clientKey);
    this.loginCentre = new LoginCentre(this.accounts, this.world, settings.clientKey);
    this.pages = new Pages({
      '/resources/': settings.resourceFolder,
      ...(settings.pageFolder && { '/': settings.pageFolder }),
    });
    this.http = createServer((request, response) => this.onRequest(request, response));
    this.sockets = new WebSocketServer({
      server: this.http,
      path: '/game',
      maxPayload: MAX_MESSAGE,
      // One message at a time from each player, so that somebody who sends thousands does not delay the others.
      allowSynchronousEvents: false,
      verifyClient: ({ req }: { req: IncomingMessage }) => this.admits(req),
    });
    const handlers = handlersOf(features);
    this.sockets.on('connection', (socket, request) => {
      const session = new Session(socket, request.socket, this.world, this.accounts, handlers);
      this.sessions.add(session);
      socket.on('close', () => this.sessions.delete(session));
    });
    this.ticking = setInterval(() => guarded(() => this.world.tick()), 1000);
    this.watching = setInterval(() => this.watch(), WATCH);
    this.settling = setInterval(() => this.settle(), SETTLE);
  }

  /** Starts listening, and returns the address of the page on this machine. */
  async start(): Promise<string> {
    const { host, port } = this.settings;
    await new Promise<void>((resolve, reject) => {
      // The socket server receives the errors of the HTTP server, and would throw them.
      this.sockets.once('error', reject);
      this.http.listen(port, host, resolve);
    });
    return this.addresses[0];
  }

  /** The addresses of the page, the one for this machine first. */
  get addresses(): string[] {
    const { port } = this.http.address() as AddressInfo;
    return namesOf(this.settings.host).map(name => `http://${name}:${port}/`);
  }

  /** From now on the world only moves on when somebody calls `world.tick`. */
  stopClock(): void {
    clearInterval(this.ticking);
  }

  async stop(): Promise<void> {
    this.stopClock();
    clearInterval(this.watching);
    clearInterval(this.settling);
    // Their sockets only close later, when nothing may be written any more.
    for (const presence of this.world.present) this.world.leave(presence);
    this.world.writeDown();
    for (const socket of this.sockets.clients) socket.terminate();
    this.http.closeAllConnections();
    await new Promise(resolve => this.http.close(resolve));
    await this.settle();
  }

  /** On a full disk, the store tries again later. */
  private settle(): Promise<void> {
    return this.store.settle().catch(console.error);
  }

  /** Ends connections that have fallen silent, and asks the others for a sign of life. */
  watch(): void {
    for (const session of this.sessions) session.watch();
  }

  /** Whether a page may talk to the server. If not, the host can read why, once for a page that keeps trying. */
  private admits(request: IncomingMessage): boolean {
    if (isWelcome(request, this.settings.origins)) return true;
    const { origin } = request.headers;
    if (origin !== this.lastRefused) {
      console.warn(
        `Refused a page of ${origin}, since the server is known as ${addressOf(request).host}. ` +
          'Behind a proxy, X-Forwarded-Host has to be the name and port that players use. ' +
          'Pages of other servers are named in VELMORA_ORIGINS.',
      );
    }
    this.lastRefused = origin;
    return false;
  }

  private async onRequest(request: IncomingMessage, response: ServerResponse): Promise<void> {
    try {
      const path = request.url ?? '/';
      if (!path.startsWith(API)) {
        await this.pages.serve(request, response);
        return;
      }
      if (!this.admits(request)) {
        response.writeHead(403).end();
        return;
      }
      // Without this header, browsers withhold the answer from the page.
      const { origin } = request.headers;
      if (origin) response.setHeader('Access-Control-Allow-Origin', origin);
      const form = await readForm(request);
      const name = path.slice(API.length);
      // One of the events is called "login" as well.
      const isLogin = name === 'login' && 'user_id' in form;
      sendJson(response, isLogin ? this.logIn(form, request) : this.eventLog.answer(name, form));
    } catch (error) {
      // The page was closed while it loaded.
      if ((error as NodeJS.ErrnoException).code === 'ERR_STREAM_PREMATURE_CLOSE') return;
      console.warn(`${request.url}: ${(error as Error).message}`);
      if (!response.headersSent) response.writeHead(400);
      response.end();
    }
  }

  private logIn(form: Record<string, string>, request: IncomingMessage): object {
    const { isSecure, host } = addressOf(request);
    return this.loginCentre.answer(form, `${isSecure ? 'wss' : 'ws'}://${host}/game`);
  }
}

import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Browser, BrowserContext } from 'playwright-core';
import { type BuildOptions, build, type Plugin } from 'vite';
import { GameServer } from '../server/GameServer';
import { readSettings } from '../server/settings';
import { loadTables } from '../server/tables';
import { MemoryStore } from '../server/world/Store';
import { launchChromium } from './browser';
import { SCREEN, Visitor } from './Visitor';

/** Lets visitors see what is where. Only this page has it. */
const withEyes: Plugin = {
  name: 'with-eyes',
  transformIndexHtml: {
    order: 'pre',
    handler: () => [{ tag: 'script', attrs: { type: 'module', src: '/kit/page/eyes.ts' } }],
  },
};

/** The game as players get it: the built page and a local server, in a browser. */
export class GameSite {
  private constructor(
    readonly server: GameServer,
    readonly address: string,
    private readonly browser: Browser,
    private readonly pageFolder: string,
  ) {}

  static async open(options: BuildOptions = {}): Promise<GameSite> {
    const pageFolder = mkdtempSync(join(tmpdir(), 'page-'));
    await build({
      logLevel: 'error',
      plugins: [withEyes],
      build: { outDir: pageFolder, emptyOutDir: true, ...options },
    });
    const settings = { ...readSettings(), port: 0, pageFolder };
    loadTables(settings.resourceFolder);
    const server = new GameServer(settings, new MemoryStore());
    const browser = await launchChromium();
    return new GameSite(server, await server.start(), browser, pageFolder);
  }

  /** A device that has never seen the game. */
  newDevice(locale = 'zh-CN'): Promise<BrowserContext> {
    return this.browser.newContext({ viewport: SCREEN, locale });
  }

  /** Opens the page, for the player of that name, and waits for the login screen. */
  async visit(player: string, device?: BrowserContext): Promise<Visitor> {
    const context = device ?? (await this.newDevice());
    const visitor = new Visitor(await context.newPage(), this.server);
    await visitor.open(`${this.address}?uid=${player}`);
    return visitor;
  }

  async close(): Promise<void> {
    await this.browser.close();
    await this.server.stop();
    rmSync(this.pageFolder, { recursive: true });
  }
}

import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Browser, BrowserContext } from 'playwright-core';
import { type BuildOptions, build, type Plugin } from 'vite';
import { GameServer } from '../../server/GameServer';
import { readSettings } from '../../server/settings';
import { loadTables } from '../../server/tables';
import { MemoryStore } from '../../server/world/Store';
import { launchChromium } from './launchChromium';
import { SCREEN, Visitor } from './Visitor';

/** The code with which visitors find things on the page. */
const EYES = '/kit/page/eyes.ts';

const withScripts = (scripts: readonly string[]): Plugin => ({
  name: 'with-scripts',
  transformIndexHtml: {
    order: 'pre',
    handler: () => scripts.map(src => ({ tag: 'script', attrs: { type: 'module', src } })),
  },
});

/** The game as players get it: the built page in a browser, with a local server. */
export class GameSite {
  private constructor(
    readonly server: GameServer,
    readonly address: string,
    private readonly browser: Browser,
    private readonly pageFolder: string,
  ) {}

  /** `scripts` are added to the page, given by their paths from the project's root. */
  static async open(options: BuildOptions = {}, scripts: readonly string[] = []): Promise<GameSite> {
    const pageFolder = mkdtempSync(join(tmpdir(), 'page-'));
    await build({
      logLevel: 'error',
      plugins: [withScripts([EYES, ...scripts])],
      build: { outDir: pageFolder, emptyOutDir: true, ...options },
    });
    const settings = { ...readSettings(), port: 0, pageFolder, hasOrders: true };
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

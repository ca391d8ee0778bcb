import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { createServer, createServerModuleRunner, type Plugin, type ViteDevServer } from 'vite';
import type { ModuleRunner } from 'vite/module-runner';
import { launchChromium } from '#kit/browser/launchChromium';
import type { GameServer } from '../../server/GameServer';
import type { LookAnswer, LookRequest } from './Look';
import { Sources } from './Sources';
import { Views } from './Views';

const WIDTH = 720;
const HEIGHT = '1280';
const PAGE = 'tools/look/page.html';

/**
 * A server, and a browser with a player in the game. Before each request, it updates whatever has changed, with as
 * little work as possible: views are built again, changed code reloads the page, and changed pictures or tables are
 * built.
 */
export class KeptGame {
  private readonly sources: Sources;
  private vite!: ViteDevServer;
  private runner!: ModuleRunner;
  private views!: Views;
  private browser!: Browser;
  private page!: Page;
  /** Whether the page has a player in the game, with the current code. */
  private isIn = false;
  private server: GameServer | null = null;
  private address = '';
  private players = 0;
  private version = 0;
  private readonly faults: string[] = [];

  constructor(private readonly root: string) {
    this.sources = new Sources(root, ['src', 'server', 'resources', 'kit', 'tools/look']);
  }

  async look(request: LookRequest): Promise<LookAnswer> {
    const start = performance.now();
    await this.open();
    await this.takeUp(this.sources.takeChanges());
    if (/^(Atlas|Texture|Model)\b/.test(request.what)) return this.lookAtPictures(request, start);
    if (request.fresh) this.isIn = false;
    const page = await this.openPage(request);
    const size = { width: WIDTH, height: Number(request.height ?? HEIGHT) };
    if (page.viewportSize()!.height !== size.height) await page.setViewportSize(size);
    try {
      const seen: string[] = await this.call('show', request);
      await page.screenshot({ path: request.file });
      const seconds = (performance.now() - start) / 1000;
      return { faults: [...this.faults.splice(0), ...seen], seconds };
    } catch (error) {
      return { faults: [...this.faults.splice(0), String(error)] };
    } finally {
      await this.call('goOn');
    }
  }

  private async lookAtPictures({ what, file }: LookRequest, start: number): Promise<LookAnswer> {
    const tool: typeof import('./pictures') = await this.runner.import('/tools/look/pictures.ts');
    try {
      const faults = await tool.drawPictures(what, file);
      return { faults, seconds: (performance.now() - start) / 1000 };
    } catch (error) {
      return { faults: [String(error)] };
    }
  }

  async close(): Promise<void> {
    await this.browser?.close();
    await this.server?.stop();
    await this.vite?.close();
  }

  private async open(): Promise<void> {
    if (this.vite) return;
    this.build();
    this.vite = await createServer({
      root: this.root,
      plugins: [liveViews(path => this.makeView(path))],
      logLevel: 'error',
      // `Sources` detects changes, and decides when to reload the page.
      server: { port: 0, host: '127.0.0.1', hmr: false, watch: null },
    });
    await this.vite.listen();
    this.runner = createServerModuleRunner(this.vite.environments.ssr, { hmr: false });
    this.views = new Views(this.runner, join(this.root, 'build/resources'));
    this.browser = await launchChromium();
    this.page = await this.browser.newPage({ viewport: { width: WIDTH, height: Number(HEIGHT) } });
    // Each player is new to the device.
    await this.page.addInitScript(() => location.protocol === 'about:' || localStorage.clear());
    this.page.on('pageerror', error => this.faults.push(String(error.stack ?? error)));
    this.page.on(
      'console',
      line => line.type() === 'error' && this.faults.push(`${line.text()} ${line.location().url}`),
    );
  }

  private async makeView(path: string): Promise<object> {
    try {
      return await this.views.make(path);
    } catch (error) {
      this.faults.push(`${path}: ${(error as Error).message}`);
      throw error;
    }
  }

  private async takeUp({ changed, moved }: ReturnType<Sources['takeChanges']>): Promise<void> {
    const files = [...changed, ...moved];
    if (files.length === 0) return;
    const { client, ssr } = this.vite.environments;
    const isUsed = (graph: typeof client.moduleGraph, file: string) =>
      graph.getModulesByFile(join(this.root, file))?.size;
    // Whole folders are imported by patterns, which are only evaluated again after a restart.
    const inFolders = moved.some(file => /^(src|kit\/samples)\//.test(file));
    const inPage = inFolders || files.some(file => isUsed(client.moduleGraph, file));
    const inServer = files.some(file => /^(server|src)\//.test(file) && isUsed(ssr.moduleGraph, file));
    const inBuild = files.some(file => /^resources\/(?!View\/|kit\/)/.test(file));
    if (inFolders) client.moduleGraph.invalidateAll();
    for (const { moduleGraph } of [client, ssr]) {
      for (const file of files) moduleGraph.onFileChange(join(this.root, file));
    }
    this.runner.clearCache();
    if (inBuild) this.build();
    if (inBuild || inServer) await this.stopServer();
    if (inBuild || inServer || inPage) this.isIn = false;
    else if (files.some(file => file.startsWith('resources/'))) await this.renewViews();
  }

  private build(): void {
    const { stderr } = spawnSync(process.execPath, ['--import', 'tsx', 'tools/resources/index.ts'], {
      cwd: this.root,
      encoding: 'utf8',
    });
    this.faults.push(...stderr.split('\n').filter(Boolean));
    this.views?.reset();
  }

  private async stopServer(): Promise<void> {
    // Otherwise its player would try to reconnect for ever.
    await this.page.goto('about:blank');
    await this.server?.stop();
    this.server = null;
  }

  private async startServer(): Promise<void> {
    const load = <T>(file: string): Promise<T> => this.runner.import(`/server/${file}.ts`);
    const { readSettings } = await load<typeof import('../../server/settings')>('settings');
    const { loadTables } = await load<typeof import('../../server/tables')>('tables');
    const { GameServer } = await load<typeof import('../../server/GameServer')>('GameServer');
    const { MemoryStore } = await load<typeof import('../../server/world/Store')>('world/Store');
    const settings = { ...readSettings(), port: 0, pageFolder: null, hasOrders: true };
    loadTables(settings.resourceFolder);
    this.server = new GameServer(settings, new MemoryStore());
    this.address = (await this.server.start()).replace(/\/$/, '');
  }

  /** The page, with a player whose role fits. */
  private async openPage(request: LookRequest): Promise<Page> {
    if (this.isIn && (await this.call('isFit', request))) return this.page;
    if (!this.server) await this.startServer();
    await this.page.goto(`${this.vite.resolvedUrls!.local[0]}${PAGE}?uid=look${++this.players}`);
    const isLoaded = await this.page.waitForFunction('window.look ? 1 : window.failed ? 2 : 0');
    if ((await isLoaded.jsonValue()) === 2) throw new Error('the game does not start: see build/look.log');
    await this.call('start', this.address);
    await this.renewViews();
    this.isIn = true;
    return this.page;
  }

  /** Calls a function of the page. */
  private call(name: string, ...words: unknown[]): Promise<any> {
    return this.page.evaluate(([name, words]) => (window as any).look[name](...words), [
      name,
      words,
    ] as const);
  }

  private async renewViews(): Promise<void> {
    const files = readdirSync(join(this.root, 'resources'), { recursive: true, encoding: 'utf8' });
    const views = files.filter(file => /^View.*View\.tsx$|^kit\/sheets\//.test(file));
    await this.call(
      'renew',
      views.map(file => file.replace(/\.tsx$/, '')),
      ++this.version,
    );
  }
}

/** Answers the page's requests for views, which are made anew each time. */
function liveViews(make: (path: string) => Promise<object>): Plugin {
  return {
    name: 'live-views',
    configureServer: ({ middlewares }) => {
      middlewares.use('/build/resources/live', async (request, response) => {
        const [, path] = /^\/\d+\/(.*)\.json/.exec(decodeURI(request.url!))!;
        try {
          response.end(JSON.stringify(await make(path)));
        } catch {
          response.writeHead(500).end();
        }
      });
    },
  };
}

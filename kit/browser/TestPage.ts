import type { Browser, Page } from 'playwright-core';
import { createServer, type ViteDevServer } from 'vite';
import { launchChromium } from './launchChromium';

/** An isolated page has a clock fine enough to measure frames with. */
const ISOLATED = {
  'Cross-Origin-Opener-Policy': 'same-origin',
  'Cross-Origin-Embedder-Policy': 'require-corp',
};

export interface TestPageOptions {
  width?: number;
  height?: number;
  /** Device pixels per window pixel. */
  scale?: number;
  touch?: boolean;
}

/** A browser with one page that runs the project's sources from the development server. */
export class TestPage {
  /** Uncaught errors and error lines of the console, in their order. */
  readonly errors: string[] = [];

  private constructor(
    readonly page: Page,
    readonly address: string,
    private readonly browser: Browser,
    private readonly server: ViteDevServer,
  ) {
    page.on('pageerror', error => this.errors.push(String(error.stack ?? error)));
    page.on('console', message => {
      if (message.type() === 'error') this.errors.push(message.text());
    });
  }

  /** Opens an HTML file of the project, given by its path from the root. */
  static async open(path: string, options: TestPageOptions = {}): Promise<TestPage> {
    const { width = 720, height = 1280, scale = 1, touch = false } = options;
    const server = await createServer({
      logLevel: 'error',
      server: { port: 0, host: '127.0.0.1', hmr: false, headers: ISOLATED },
    });
    let browser: Browser | null = null;
    try {
      await server.listen();
      const address = server.resolvedUrls!.local[0];
      browser = await launchChromium();
      const viewport = { width, height };
      const page = await browser.newPage({ viewport, deviceScaleFactor: scale, hasTouch: touch });
      const opened = new TestPage(page, address, browser, server);
      await page.goto(new URL(path, address).href);
      return opened;
    } catch (error) {
      await browser?.close();
      await server.close();
      throw error;
    }
  }

  async close(): Promise<void> {
    await this.browser.close();
    await this.server.close();
  }
}

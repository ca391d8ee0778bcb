import type { Page } from 'playwright-core';
import type { PanelName } from '#core/Manager/UIMrg';
import type { Vec2 } from '#engine/Math/Vec2';
import type { GameServer } from '../../server/GameServer';
import type {} from './page/eyes';

/** Half the design's size, which a processor draws fast enough. */
export const SCREEN = { width: 360, height: 640 };

const PATIENCE = 20_000;

/** Somebody who plays on the built page with a pointer, and what the server hears of them. */
export class Visitor {
  /** Uncaught errors of the page. */
  readonly errors: string[] = [];

  constructor(
    readonly page: Page,
    private readonly server: GameServer,
  ) {
    page.on('pageerror', error => this.errors.push(error.message));
  }

  async open(address: string): Promise<void> {
    const before = this.logins;
    await this.page.exposeFunction('drawPointer', (way: Vec2[]) => this.drawPointer(way));
    await this.page.goto(address);
    await this.until(() => this.logins > before, 'the login');
  }

  /** How often the login centre has let anybody in. */
  get logins(): number {
    return this.server.eventLog.records.filter(({ name, data }) => name === 'login' && data['v'] === 2)
      .length;
  }

  /** Waits until a panel, or a part of it, can be pressed, and says where. Rows of a list are counted. */
  async see(panel: PanelName, path = ''): Promise<Vec2> {
    let place: Vec2 | null = null;
    const look = async () => {
      place = await this.page.evaluate(([panel, path]) => window.eyes?.find(panel, path), [
        panel,
        path,
      ] as const);
      return place !== null;
    };
    await this.until(look, `${panel} ${path}`);
    return place!;
  }

  async press(panel: PanelName, path = ''): Promise<void> {
    await this.drawPointer([await this.see(panel, path)]);
  }

  async type(panel: PanelName, path: string, text: string): Promise<void> {
    await this.press(panel, path);
    await this.page.locator('input, textarea').fill(text);
  }

  read(panel: PanelName, path: string): Promise<string[]> {
    return this.page.evaluate(([panel, path]) => window.eyes.read(panel, path), [panel, path] as const);
  }

  /** Plays the battle that has begun, to its result, and gives the levels of the heroes that then stand. */
  async playBattle(): Promise<number[]> {
    const { clock } = this.server.world;
    let time = Date.now();
    clock.source = () => time;
    await this.page.exposeFunction('passTime', (seconds: number) => {
      time += seconds * 1000;
      return time;
    });
    const levels = await this.page.evaluate(() => window.eyes.playBattle());
    const lead = time - Date.now();
    clock.source = () => Date.now() + lead;
    return levels;
  }

  /** What the device keeps of its only player, by manager; null while there is nothing yet. */
  async readSave(): Promise<Record<string, any> | null> {
    const texts = await this.page.evaluate(() => Object.entries(localStorage));
    const text = texts.find(([name]) => /^[0-9a-f]{32}$/.test(name))?.[1];
    return text ? JSON.parse(Buffer.from(text, 'base64').toString())['v1.01'] : null;
  }

  async until(isDone: () => boolean | Promise<boolean>, what: string): Promise<void> {
    const start = Date.now();
    while (!(await isDone())) {
      if (Date.now() - start > PATIENCE)
        throw new Error([`${what} does not come`, ...this.errors].join('\n'));
      await this.page.waitForTimeout(20);
    }
  }

  /** Presses at the first place, goes to the others and lets go. */
  private async drawPointer([start, ...way]: Vec2[]): Promise<void> {
    const { mouse } = this.page;
    await mouse.move(start.x, start.y);
    await mouse.down();
    for (const { x, y } of way) await mouse.move(x, y, { steps: 3 });
    await mouse.up();
  }
}

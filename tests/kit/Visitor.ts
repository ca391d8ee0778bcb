import type { Page } from 'playwright-core';
import sharp from 'sharp';
import type { GameServer } from '../../server/GameServer';

/** Half the design's size, which a processor draws fast enough. */
export const SCREEN = { width: 360, height: 640 };

const PATIENCE = 20_000;

/** Something to press, known by a colour at its place, which is another one while it is not there or covered. */
export interface Control {
  name: string;
  /** In design pixels from the centre of the screen, as views give places. */
  x: number;
  y: number;
  color: number;
}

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
    await this.page.goto(address);
    await this.until(() => this.logins > before, 'the login');
  }

  /** How often the login centre has let anybody in. */
  get logins(): number {
    return this.server.eventLog.records.filter(({ name, data }) => name === 'login' && data['v'] === 2)
      .length;
  }

  /** Waits until a control can be seen. */
  async see(control: Control): Promise<void> {
    const { x, y } = placeOf(control);
    await this.until(async () => isAlike(await this.colorAt(x, y), control.color), control.name);
  }

  /** Presses a control as soon as it can be seen. */
  async press(control: Control): Promise<void> {
    await this.see(control);
    const { x, y } = placeOf(control);
    await this.page.mouse.move(x, y);
    await this.page.mouse.down();
    await this.page.waitForTimeout(50);
    await this.page.mouse.up();
  }

  private async colorAt(x: number, y: number): Promise<Buffer> {
    const picture = await this.page.screenshot({ clip: { x, y, width: 1, height: 1 } });
    return sharp(picture).removeAlpha().raw().toBuffer();
  }

  async until(isDone: () => boolean | Promise<boolean>, what: string): Promise<void> {
    const start = Date.now();
    while (!(await isDone())) {
      if (Date.now() - start > PATIENCE)
        throw new Error([`${what} does not come`, ...this.errors].join('\n'));
      await this.page.waitForTimeout(50);
    }
  }
}

function placeOf({ x, y }: Control) {
  return { x: (SCREEN.width + x) / 2, y: (SCREEN.height - y) / 2 };
}

function isAlike(seen: Uint8Array, color: number): boolean {
  const wanted = [color >> 16, (color >> 8) & 0xff, color & 0xff];
  return wanted.every((channel, index) => Math.abs(channel - seen[index]) < 20);
}

import type { Page } from 'playwright-core';
import type { PanelName } from '#core/Manager/UIMrg';
import type { Vec2 } from '#engine/Math/Vec2';
import type { GameServer } from '../../server/GameServer';
import type {} from '../page/eyes';
import type { Pointer } from './Follower';

/** Half the design's size, so that it can be drawn fast enough without a graphics card. */
export const SCREEN = { width: 360, height: 640 };

const PATIENCE = 20_000;
/** So many milliseconds lie between two presses within so many pixels: otherwise they would be a double tap. */
const PAUSE = 400;
const REACH = 50;

/** Somebody who plays on the built page with a pointer, and the server's view of them. */
export class Visitor {
  /** Uncaught errors of the page. */
  readonly errors: string[] = [];
  /** The server's time, while the page runs faster than the clock. */
  private time = 0;
  /** Where the last press was. */
  private lastPlace: Vec2 = { x: 0, y: 0 };

  constructor(
    readonly page: Page,
    private readonly server: GameServer,
  ) {
    page.on('pageerror', error => this.errors.push(error.message));
  }

  async open(address: string): Promise<void> {
    const before = this.logins;
    await this.page.exposeFunction('movePointer', (phase: keyof Pointer, at: Vec2) =>
      this.movePointer(phase, at),
    );
    await this.page.exposeFunction('passTime', (seconds: number) => {
      this.time += seconds * 1000;
      return this.time;
    });
    await this.page.goto(address);
    await this.until(() => this.logins > before, 'the login');
  }

  /** Goes from the login screen into the game. */
  async logIn(): Promise<void> {
    await this.press('NoticePanel');
    await this.press('LoginPanel', 'btnLogin');
  }

  /** Ends the tutorial for a new player. */
  skipGuides(): Promise<void> {
    return this.until(() => this.page.evaluate(() => window.eyes.skipGuides()), 'the tutorial');
  }

  /** The number of successful logins at the login centre. */
  get logins(): number {
    return this.server.eventLog.records.filter(({ name, data }) => name === 'login' && data['v'] === 2)
      .length;
  }

  /**
   * Waits until a panel, or a part of it, can be pressed, and returns the place. Rows of a list are given by number.
   */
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
    const place = await this.see(panel, path);
    const { x, y } = this.lastPlace;
    if (Math.hypot(place.x - x, place.y - y) < REACH) await this.page.waitForTimeout(PAUSE);
    this.lastPlace = place;
    await this.movePointer('press', place);
    await this.movePointer('lift', place);
  }

  async type(panel: PanelName, path: string, text: string): Promise<void> {
    await this.press(panel, path);
    await this.page.locator('input, textarea').fill(text);
  }

  read(panel: PanelName, path: string): Promise<string[]> {
    return this.page.evaluate(([panel, path]) => window.eyes.read(panel, path), [panel, path] as const);
  }

  /** Plays the running battle until the result, and returns the levels of the heroes on the board. */
  async playBattle(): Promise<number[]> {
    await this.seeBattle();
    return this.hurry(() => this.page.evaluate(() => window.eyes.playBattle()));
  }

  /** Plays the running battle until a wave begins. */
  async playToWave(wave: number): Promise<void> {
    await this.seeBattle();
    return this.hurry(() => this.page.evaluate(wave => window.eyes.playToWave(wave), wave));
  }

  private seeBattle(): Promise<void> {
    return this.until(() => this.page.evaluate(() => window.eyes.isBattleOpen()), 'the battle');
  }

  /** Does what the tutorial shows until a guide is done. */
  followGuide(guide: number): Promise<void> {
    return this.hurry(() => this.page.evaluate(guide => window.eyes.followGuide(guide), guide));
  }

  /** While the page controls its own time, the server's time follows it. */
  private async hurry<T>(play: () => Promise<T>): Promise<T> {
    const { clock } = this.server.world;
    this.time = clock.source();
    clock.source = () => this.time;
    try {
      return await play();
    } finally {
      const lead = this.time - Date.now();
      clock.source = () => Date.now() + lead;
    }
  }

  /** The saved data of the device's only player, by manager; null if there is none yet. */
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

  private async movePointer(phase: keyof Pointer, { x, y }: Vec2): Promise<void> {
    const { mouse } = this.page;
    await mouse.move(x, y, { steps: phase === 'move' ? 3 : 1 });
    if (phase === 'press') await mouse.down();
    else if (phase === 'lift') await mouse.up();
  }
}

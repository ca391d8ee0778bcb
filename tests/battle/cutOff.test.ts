import { expect, test, vi } from 'vitest';
import { seededRandom } from '#engine/Math/seededRandom';
import type { Device, Life } from '#kit/battle/Life';
import { GameServer } from '../../server/GameServer';
import { readSettings } from '../../server/settings';
import { loadTables } from '../../server/tables';
import { MemoryStore } from '../../server/world/Store';

/** How many battles are cut off. */
const MOMENTS = Number(process.env['MOMENTS'] ?? 4);
/** Seconds that the first chapter takes. */
const BATTLE = 200;

/** Enough for the next entry. */
const STAMINA = 50;

const CUTS = ['page', 'line', 'page and answer', 'line and answer'] as const;

class PageClosed extends Error {}

test(
  `a battle that is cut off ends with its reward once, at ${MOMENTS} moments`,
  async () => {
    const settings = { ...readSettings({}), port: 0, pageFolder: null, resourceFolder: 'build/resources' };
    loadTables(settings.resourceFolder);
    const server = new GameServer(settings, new MemoryStore());
    const { world } = server;
    const address = (await server.start()).replace(/\/$/, '');
    const random = seededRandom(5);
    let device: Device = { texts: new Map(), now: new Date(2024, 2, 15, 12).getTime() };
    world.clock.source = () => device.now;

    const begin = async (): Promise<Life> => {
      vi.resetModules();
      const life = await (await import('#kit/battle/Life')).Life.begin(address, device);
      device = life.device;
      return life;
    };
    const role = () => world.allRoles[0];
    const coins = () => role().belongings.currencies[1];

    for (let moment = 0; moment < MOMENTS; moment++) {
      const cut = CUTS[moment % CUTS.length];
      // The device saves every few seconds, so the first seconds are the hardest case.
      const after = moment === 0 ? 0.5 : random() * BATTLE;
      let life = await begin();
      await life.enter();
      const [before, start] = [coins(), life.device.now];
      let isCut = false;
      const onTime = async () => {
        device = life.device;
        const isOver = life.isReporting;
        const isDue = !cut.endsWith('answer') && device.now >= start + after * 1000;
        if (isCut || (!isOver && !isDue)) return;
        while (cut.endsWith('answer') && role().progress.entered > 0) await new Promise(setImmediate);
        isCut = true;
        world.presenceOf(role().rid)!.drop();
        if (cut.startsWith('page')) throw new PageClosed();
      };
      let won: number;
      try {
        won = await life.play(onTime);
      } catch (error) {
        if (!(error instanceof PageClosed)) throw error;
        life = await begin();
        expect(await life.resume(), `${cut} after ${after} s`).toBe(true);
        won = await life.play(onTime);
      }
      expect([isCut, won > 0, coins() - before], `${cut} after ${after} s`).toEqual([true, true, won]);
      await life.leaveResult();
      device = life.device;
      role().power.v = STAMINA;
      world.presenceOf(role().rid)?.drop();
    }
    await server.stop();
  },
  60_000 * MOMENTS,
);

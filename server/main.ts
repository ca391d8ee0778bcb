import { GameServer } from './GameServer';
import { claim, expectFree } from './place.mjs';
import { readSettings } from './settings';
import { loadTables } from './tables';

const settings = readSettings();
await expectFree(settings);
await claim(settings.dataFolder);

try {
  loadTables(settings.resourceFolder);
  const server = new GameServer(settings);
  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    process.on(signal, async () => {
      await server.stop();
      process.exit(0);
    });
  }
  await server.start();
  console.log(`Velmora is played at ${server.addresses.join(' and ')}`);
} catch (error) {
  // What the machine refuses says enough; anything else is a fault of the server.
  const { code, message } = error as NodeJS.ErrnoException;
  console.error(code ? message : error);
  process.exit(1);
}

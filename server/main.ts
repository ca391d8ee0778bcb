import { GameServer } from './GameServer';
import { readSettings } from './settings';
import { loadTables } from './tables';

const settings = readSettings();
loadTables(settings.resourceFolder);
const server = new GameServer(settings);
const address = await server.start();
console.log(`Velmora is played at ${address}`);

for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.on(signal, async () => {
    await server.stop();
    process.exit(0);
  });
}

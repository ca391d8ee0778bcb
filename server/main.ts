import { GameServer } from './GameServer';
import { readSettings } from './settings';
import { loadTables } from './tables';

const settings = readSettings();
loadTables(settings.resourceFolder);
const server = new GameServer(settings);

for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.on(signal, async () => {
    await server.stop();
    process.exit(0);
  });
}

try {
  console.log(`Velmora is played at ${await server.start()}`);
} catch (error) {
  if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
  console.error(`Port ${settings.port} is in use: choose another one with VELMORA_PORT.`);
  process.exit(1);
}

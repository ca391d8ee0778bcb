import { deployment } from '#core/deployment';
import { openOnline, TestClient } from '#kit/TestClient';
import { loadTables } from '../../../server/tables';
import { CoopPlayer } from './CoopPlayer';
import { LateLine } from './LateLine';

interface Message {
  order: keyof CoopPlayer;
  args: unknown[];
}

/** The program of the process: does what `OtherDevice` orders, one after the other. */
async function serve(address: string, uid: string): Promise<void> {
  Object.assign(deployment, { serverHosts: [address], logUrl: `${address}/api/` });
  loadTables('build/resources');
  const line = new LateLine();
  const client = new TestClient(openOnline(uid, line.open));
  await client.logIn();
  const player = new CoopPlayer(client, line);
  process.on('disconnect', () => process.exit());
  process.on('message', async ({ order, args }: Message) => {
    try {
      const method = player[order] as (...args: unknown[]) => unknown;
      process.send!({ value: await method.apply(player, args) });
    } catch (error) {
      process.send!({ error: String((error as Error).stack) });
    }
  });
  process.send!({});
}

await serve(process.argv[2], process.argv[3]);

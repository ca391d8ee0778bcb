import { md5 } from 'js-md5';
import WebSocket from 'ws';
import { deployment } from '#core/deployment';
import { Command } from '#core/Net/Command';
import { Companion } from '#kit/company/companion';
import { writePacket } from '../../../server/net/frame';

/** Attacks a server from a process of its own, and reports what it has done. */
const [address, attack] = process.argv.slice(2);
deployment.serverHosts = [address];

const REQUESTS = 20_000;
/** The largest forms that the server accepts, 200 MB in all. */
const RECORD = 16_000;
const RECORDS = 12_500;
const VISITS = 2000;
const SIDE_BY_SIDE = 50;

const attacks: Record<string, () => Promise<string>> = {
  /** Sends everything at once, and waits for the last answer. */
  async requests() {
    const companion = await Companion.enter('attacker');
    const packet = writePacket({ cmd: Command.MailListReq, stamp: 1, body: {} });
    for (let count = 0; count < REQUESTS; count++) companion['socket'].send(packet);
    await companion.ask(Command.HeartbeatReq);
    companion.leave();
    return `${REQUESTS} requests`;
  },

  async records() {
    const data = JSON.stringify({ msg: 'x'.repeat(RECORD) });
    const body = `ts=1&data=${data}&sign=${md5(`1${deployment.clientKey}`)}`;
    await repeat(RECORDS, () => fetch(`${address}/api/logError`, { method: 'POST', body }));
    return `${((RECORDS * body.length) / 1e6).toFixed()} MB of event records`;
  },

  async website() {
    let open = 0;
    await repeat(VISITS, async () => {
      const socket = new WebSocket(`${address.replace('http', 'ws')}/game`, {
        origin: 'https://example.org',
      });
      await new Promise(resolve => socket.once('open', () => resolve(open++)).once('error', resolve));
    });
    return `${VISITS} visits from another site, ${open} let in`;
  },
};

async function repeat(times: number, act: () => Promise<unknown>): Promise<void> {
  while (times > 0) {
    await Promise.all(Array.from({ length: Math.min(SIDE_BY_SIDE, times) }, act));
    times -= SIDE_BY_SIDE;
  }
}

const done = await attacks[attack]();
process.send!(done, () => process.exit());

import { frameQueue } from '#engine/Base/FrameQueue';
import { device } from '#engine/Device/Device';

/** The behaviour of a device with a real server, as lines that must be the same in a browser and in Node. */
export async function tryNetwork(port: number): Promise<string[]> {
  const lines: string[] = [];
  const http = `http://127.0.0.1:${port}`;
  const ask = (url: string, body?: string) => {
    let replied = false;
    device.http.request(
      {
        method: body ? 'POST' : 'GET',
        url,
        body,
        headers: body ? { 'Content-Type': 'application/x-www-form-urlencoded' } : {},
      },
      ({ status, text }) => {
        lines.push(`${status} ${text}`);
        replied = true;
      },
    );
    return until(() => replied);
  };
  await ask(`${http}/status/200`, 'a=1&b=二');
  await ask(`${http}/status/404`);
  await ask(`${http}/status/500`);
  await ask(`${http}/cut`);
  await ask('http://127.0.0.1:1/nobody');
  await ask('http://');

  let closed = false;
  const listener = {
    onOpen: () => lines.push('open'),
    onMessage: (bytes: Uint8Array) => lines.push(`message ${[...bytes]}`),
    onError: () => lines.push('error'),
    onClose: () => {
      lines.push('close');
      closed = true;
    },
  };
  const converse = async (
    url: string,
    talk: (socket: ReturnType<typeof device.sockets.open>) => Promise<void>,
  ) => {
    closed = false;
    const socket = device.sockets.open(url, listener);
    await talk(socket);
    await until(() => closed);
    // Nothing may follow a close.
    const later = Date.now() + 100;
    await until(() => Date.now() > later);
  };
  const opened = () => until(() => lines.at(-1) === 'open');
  lines.push('-- a connection that the game ends');
  await converse(`ws://127.0.0.1:${port}`, async socket => {
    await opened();
    socket.send(new Uint8Array([0, 255, 7]));
    await until(() => lines.at(-1)!.startsWith('message'));
    socket.send(new Uint8Array([1]));
    socket.close();
  });
  lines.push('-- a connection that is lost');
  await converse(`ws://127.0.0.1:${port}`, async socket => {
    await opened();
    socket.send(new TextEncoder().encode('drop'));
  });
  lines.push('-- nobody there');
  await converse('ws://127.0.0.1:1', async () => {});
  lines.push('-- no address');
  await converse('ftp://nowhere', async () => {});
  return lines;
}

export const NETWORK_LINES = [
  '200 POST application/x-www-form-urlencoded a=1&b=二',
  '404 GET  ',
  '500 GET  ',
  '0 ',
  '0 ',
  '0 ',
  '-- a connection that the game ends',
  'open',
  'message 0,255,7',
  'close',
  '-- a connection that is lost',
  'open',
  'error',
  'close',
  '-- nobody there',
  'error',
  'close',
  '-- no address',
  'error',
  'close',
];

/** Runs frames in real time until a condition holds. */
export async function until(test: () => boolean, deliver = () => frameQueue.deliver()): Promise<void> {
  const end = Date.now() + 10_000;
  while (!test()) {
    if (Date.now() > end) throw new Error('waited in vain');
    await new Promise(done => setTimeout(done, 5));
    deliver();
  }
}

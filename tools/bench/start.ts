import { GameSite } from '#kit/browser/GameSite';
import { Visitor } from '#kit/browser/Visitor';

/** Measures the start of a built page until the login screen: the amount of data, and the time. */
const MOST_CODE = 500;

const site = await GameSite.open();
const device = await site.newDevice();
const page = await device.newPage();
const network = await device.newCDPSession(page);
await network.send('Network.enable');

const kinds = new Map<string, string>();
const sizes = { code: 0, fonts: 0, resources: 0 };
network.on('Network.responseReceived', ({ requestId, response }) =>
  kinds.set(requestId, kindOf(response.url)),
);
network.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
  sizes[kinds.get(requestId) as keyof typeof sizes] += encodedDataLength / 1000;
});

const start = performance.now();
const visitor = new Visitor(page, site.server);
await visitor.open(`${site.address}?uid=bench`);
await visitor.see('NoticePanel');
const time = performance.now() - start;
const measured = { ...sizes };
await site.close();

for (const [kind, size] of Object.entries(measured)) console.log(kind.padEnd(20), `${size.toFixed(0)} kB`);
console.log('time'.padEnd(20), `${(time / 1000).toFixed(1)} s, drawn by the processor`);
if (measured.code > MOST_CODE) throw new Error(`the code takes more than ${MOST_CODE} kB`);

function kindOf(address: string): keyof typeof sizes {
  const { pathname } = new URL(address);
  if (pathname.startsWith('/resources/')) return 'resources';
  // The list of the font's parts is a script.
  return /\.woff2$|fontFaces/.test(pathname) ? 'fonts' : 'code';
}

import { writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import sharp from 'sharp';
import { draw } from './atlas.ts';
import { readPlan } from './recipes.ts';

const [folder, out = '/tmp/preview.png', zoom = '1'] = process.argv.slice(2);
const plan = await readPlan(fileURLToPath(new URL('../../resources', import.meta.url)));
for (const fault of plan.faults) console.error(fault);

const pictures = [...plan.pictures.values()].filter(({ path }) => path.startsWith(folder));
const scale = Number(zoom);
const WIDTH = 1400;
let x = 10;
let y = 10;
let line = 0;
const places = [];
for (const picture of pictures) {
  const { width, height, pixels } = await draw({ ...picture, scale });
  if (x + width + 10 > WIDTH) {
    x = 10;
    y += line + 10;
    line = 0;
  }
  places.push({
    input: Buffer.from(pixels),
    raw: { width, height, channels: 4 as const },
    left: x,
    top: y,
  });
  x += width + 10;
  line = Math.max(line, height);
}
const sheet = sharp({ create: { width: WIDTH, height: y + line + 10, channels: 4, background: '#7d93a8' } });
writeFileSync(out, await sheet.composite(places).png().toBuffer());

const RATES = [44100, 48000, 32000];
/** Kilobits a second of layer III, by version: the first, and the later ones of half the rate. */
const BITRATES = [
  [0, 32, 40, 48, 56, 64, 80, 96, 112, 128, 160, 192, 224, 256, 320],
  [0, 8, 16, 24, 32, 40, 48, 56, 64, 80, 96, 112, 128, 144, 160],
];

/** How long an MP3 file plays, in seconds, counted frame by frame; 0 for anything else. */
export function soundLength(bytes: Uint8Array): number {
  let seconds = 0;
  let offset = 0;
  while (offset + 4 <= bytes.length) {
    const frame = readFrame(bytes, offset);
    if (frame) seconds += frame.seconds;
    offset += frame?.length ?? 1;
  }
  return seconds;
}

function readFrame(bytes: Uint8Array, offset: number): { length: number; seconds: number } | null {
  const [sync, kind, rates] = bytes.subarray(offset, offset + 3);
  const isLayer3 = sync === 0xff && (kind & 0xe6) === 0xe2;
  const version = (kind >> 3) & 3;
  const bitrate = BITRATES[version === 3 ? 0 : 1][rates >> 4];
  const baseRate = RATES[(rates >> 2) & 3];
  if (!isLayer3 || version === 1 || !bitrate || !baseRate) return null;
  const rate = baseRate / { 3: 1, 2: 2, 0: 4 }[version as 0 | 2 | 3];
  const samples = version === 3 ? 1152 : 576;
  const padding = (rates >> 1) & 1;
  return { length: Math.floor((samples * bitrate * 125) / rate) + padding, seconds: samples / rate };
}

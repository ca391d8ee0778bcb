export interface Size {
  width: number;
  height: number;
}

/** The size that a PNG, WebP or JPEG file states. Throws if the file is none of these. */
export function pictureSize(bytes: Uint8Array): Size {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const signature = String.fromCharCode(...bytes.subarray(0, 16));
  if (signature.startsWith('\x89PNG')) return { width: view.getUint32(16), height: view.getUint32(20) };
  if (/^RIFF.{4}WEBP/s.test(signature)) return webpSize(signature.slice(12), view);
  if (signature.startsWith('\xff\xd8')) return jpegSize(view);
  throw new Error('neither PNG nor WebP nor JPEG');
}

function webpSize(kind: string, view: DataView): Size {
  if (kind === 'VP8X') return { width: 1 + uint24(view, 24), height: 1 + uint24(view, 27) };
  if (kind === 'VP8L') {
    const bits = view.getUint32(21, true);
    return { width: 1 + (bits & 0x3fff), height: 1 + ((bits >> 14) & 0x3fff) };
  }
  return { width: view.getUint16(26, true) & 0x3fff, height: view.getUint16(28, true) & 0x3fff };
}

function uint24(view: DataView, offset: number): number {
  return view.getUint16(offset, true) | (view.getUint8(offset + 2) << 16);
}

/** Steps over the segments up to the one that begins the picture. */
function jpegSize(view: DataView): Size {
  let offset = 2;
  while (!isFrameStart(view.getUint8(offset + 1))) offset += 2 + view.getUint16(offset + 2);
  return { width: view.getUint16(offset + 7), height: view.getUint16(offset + 5) };
}

function isFrameStart(marker: number): boolean {
  return marker >= 0xc0 && marker <= 0xcf && marker !== 0xc4 && marker !== 0xc8 && marker !== 0xcc;
}

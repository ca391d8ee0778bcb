import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, resolve, sep } from 'node:path';
import { pipeline } from 'node:stream/promises';
import { createGzip } from 'node:zlib';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.md': 'text/plain; charset=utf-8',
  '.png': 'image/png',
  '.webp': 'image/webp',
  '.mp3': 'audio/mpeg',
  '.woff2': 'font/woff2',
};

/** Texts are sent compressed. Pictures, sounds and fonts are compressed formats already. */
const COMPRESSED = ['.html', '.js', '.css', '.json', '.txt'];

/** Files with a hash in their names never change. */
const NAMED_AFTER_CONTENT = /[/\\](?:[0-9a-f]{16}|assets[/\\][^/\\]+)\.\w+$/;

/** Serves the files below some folders, each under an address of its own. */
export class Pages {
  constructor(private readonly folders: Record<string, string>) {}

  async serve(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const file = await this.find(request.url ?? '/');
    if (!file) {
      response.writeHead(404).end('not found');
      return;
    }
    const type = extname(file);
    response.setHeader('Content-Type', TYPES[type] ?? 'application/octet-stream');
    response.setHeader(
      'Cache-Control',
      NAMED_AFTER_CONTENT.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache',
    );
    const takesGzip = /\bgzip\b/.test(String(request.headers['accept-encoding']));
    if (!takesGzip || !COMPRESSED.includes(type)) {
      await pipeline(createReadStream(file), response);
      return;
    }
    response.setHeader('Content-Encoding', 'gzip');
    await pipeline(createReadStream(file), createGzip(), response);
  }

  /** The file that an address names, if it is one of those served. */
  private async find(url: string): Promise<string | null> {
    try {
      const address = decodeURIComponent(new URL(url, 'http://page').pathname);
      const prefix = Object.keys(this.folders)
        .sort((a, b) => b.length - a.length)
        .find(start => address.startsWith(start));
      if (prefix === undefined) return null;
      const folder = resolve(this.folders[prefix]);
      const path = join(folder, address.slice(prefix.length) || 'index.html');
      return path.startsWith(folder + sep) && (await stat(path)).isFile() ? path : null;
    } catch {
      return null;
    }
  }
}

import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, resolve, sep } from 'node:path';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.webp': 'image/webp',
  '.mp3': 'audio/mpeg',
  '.wav': 'audio/wav',
  '.ogg': 'audio/ogg',
  '.woff2': 'font/woff2',
};

/** Files whose name carries a digest of their content never change. */
const DIGESTED = /[.-][0-9a-zA-Z_-]{8,}\.\w+$/;

/** Serves the files below some folders, each under an address of its own. */
export class Pages {
  constructor(private readonly folders: Record<string, string>) {}

  async serve(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const file = await this.find(request.url ?? '/');
    if (!file) {
      response.writeHead(404).end('not found');
      return;
    }
    response.writeHead(200, {
      'Content-Type': TYPES[extname(file.path)] ?? 'application/octet-stream',
      'Content-Length': file.size,
      'Cache-Control': DIGESTED.test(file.path) ? 'public, max-age=31536000, immutable' : 'no-cache',
    });
    if (request.method === 'HEAD') response.end();
    else createReadStream(file.path).pipe(response);
  }

  private async find(url: string): Promise<{ path: string; size: number } | null> {
    try {
      const address = decodeURIComponent(new URL(url, 'http://page').pathname);
      const prefix = Object.keys(this.folders)
        .sort((a, b) => b.length - a.length)
        .find(start => address.startsWith(start));
      if (prefix === undefined) return null;
      const folder = resolve(this.folders[prefix]);
      const path = join(folder, address.slice(prefix.length) || 'index.html');
      if (!path.startsWith(folder + sep)) return null;
      const { size, isFile } = await stat(path).then(info => ({ size: info.size, isFile: info.isFile() }));
      return isFile ? { path, size } : null;
    } catch {
      return null;
    }
  }
}

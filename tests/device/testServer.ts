import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { WebSocketServer } from 'ws';

/**
 * A real server on a free port. HTTP: "/status/404" answers with that status and the request's own method and
 * body, "/cut" breaks off in mid-reply, "/files/…" gives the given files. WebSocket: sends back what it gets; "drop" breaks the connection.
 */
export async function startServer(
  files: Record<string, Uint8Array> = {},
  onFile: (name: string) => unknown = () => {},
): Promise<{ port: number; close: () => void }> {
  const server = createServer(async (request, reply) => {
    let body = '';
    for await (const part of request) body += part;
    reply.setHeader('Access-Control-Allow-Origin', '*');
    reply.setHeader('Cross-Origin-Resource-Policy', 'cross-origin');
    if (request.url === '/cut') {
      reply.writeHead(200, { 'Content-Length': 1000 });
      reply.write('the beginning', () => request.socket.destroy());
      return;
    }
    const [, kind, ...path] = decodeURIComponent(request.url!).split('/');
    if (kind === 'files') {
      const file = files[path.join('/')];
      await onFile(path.join('/'));
      reply.writeHead(file ? 200 : 404);
      reply.end(file);
      return;
    }
    reply.writeHead(Number(path[0]));
    reply.end(`${request.method} ${request.headers['content-type'] ?? ''} ${body}`);
  });
  new WebSocketServer({ server }).on('connection', socket => {
    socket.on('message', data => {
      if (String(data) === 'drop') socket.terminate();
      else socket.send(data as Buffer);
    });
  });
  await new Promise<void>(done => server.listen(0, '127.0.0.1', done));
  return {
    port: (server.address() as AddressInfo).port,
    close: () => {
      server.closeAllConnections();
      server.close();
    },
  };
}

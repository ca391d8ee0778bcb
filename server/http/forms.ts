import { createHash } from 'node:crypto';
import type { IncomingMessage, ServerResponse } from 'node:http';

/** The client's largest form is an error report with a stack. */
const MAX_FORM = 16 * 1024;

/**
 * Reads the form that the client sends: pairs joined by "&", without percent-encoding, since signatures are computed
 * from the plain text.
 */
export async function readForm(request: IncomingMessage): Promise<Record<string, string>> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request) {
    size += chunk.length;
    if (size > MAX_FORM) throw new Error('the form is too large');
    chunks.push(chunk);
  }
  const form: Record<string, string> = Object.create(null);
  for (const pair of Buffer.concat(chunks).toString('utf8').split('&')) {
    const at = pair.indexOf('=');
    if (at > 0) form[pair.slice(0, at)] = pair.slice(at + 1);
  }
  return form;
}

export function sendJson(response: ServerResponse, value: unknown): void {
  response.writeHead(200, { 'Content-Type': 'application/json; charset=utf-8' });
  response.end(JSON.stringify(value));
}

export function md5(text: string): string {
  return createHash('md5').update(text).digest('hex');
}

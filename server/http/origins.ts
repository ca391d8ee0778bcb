import type { IncomingMessage } from 'node:http';
import { type NetworkInterfaceInfo, networkInterfaces } from 'node:os';

/** Host names that only this machine can reach. */
const THIS_MACHINE: readonly string[] = ['localhost', '127.0.0.1', '[::1]'];

/** The names of a machine by which a server that listens on a host is reached: several if it listens on all addresses. */
export function namesOf(host: string): string[] {
  if (host !== '0.0.0.0' && host !== '::') return [host.includes(':') ? `[${host}]` : host];
  const addresses = Object.values(networkInterfaces()).flatMap(list => list ?? []);
  const isOpen = ({ family, internal }: NetworkInterfaceInfo) => family === 'IPv4' && !internal;
  return ['127.0.0.1', ...addresses.filter(isOpen).map(({ address }) => address)];
}

/**
 * The address by which a player reaches the server. A proxy may replace the host, and forward the player's beside it.
 * Pages that came with encryption may only open encrypted connections.
 */
export function addressOf({ headers }: IncomingMessage): { isSecure: boolean; host: string } {
  const forwarded = (name: string) => String(headers[`x-forwarded-${name}`] ?? '').split(',')[0];
  return {
    isSecure: headers.origin?.startsWith('https:') || forwarded('proto') === 'https',
    host: forwarded('host') || headers.host || '',
  };
}

/**
 * Whether a page may talk to the server: its own page, one on this machine, or one from the settings. Browsers send the
 * origin of a page; other clients have none.
 */
export function isWelcome(request: IncomingMessage, others: readonly string[]): boolean {
  const { origin } = request.headers;
  if (!origin || others.includes(origin)) return true;
  if (!URL.canParse(origin)) return false;
  const page = new URL(origin);
  return page.host === addressOf(request).host || THIS_MACHINE.includes(page.hostname);
}

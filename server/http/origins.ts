import type { IncomingMessage } from 'node:http';

/** Host names that only this machine can reach; addresses of pages put the last one in brackets. */
export const THIS_MACHINE: readonly string[] = ['localhost', '127.0.0.1', '::1', '[::1]'];

/**
 * Whether a page may talk to the server: its own page, one on this machine, or one from the settings. Browsers send the
 * origin of a page; other clients have none.
 */
export function isWelcome(
  { headers: { origin, host } }: IncomingMessage,
  others: readonly string[],
): boolean {
  if (!origin || others.includes(origin)) return true;
  if (!URL.canParse(origin)) return false;
  const page = new URL(origin);
  return page.host === host || THIS_MACHINE.includes(page.hostname);
}

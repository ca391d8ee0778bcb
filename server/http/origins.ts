import type { IncomingMessage } from 'node:http';

/** How a page of this machine is addressed. */
const THIS_MACHINE = ['localhost', '127.0.0.1', '[::1]'];

/**
 * Whether a page may talk to the server: its own one, one of this machine, or one that the settings name. Browsers say
 * where a page is from; whoever is no page doesn't.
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

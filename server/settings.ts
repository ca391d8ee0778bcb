import { resolve } from 'node:path';
import { deployment } from '#core/deployment';
import { readPlace } from './place.mjs';

/** The settings of the server. */
export interface Settings {
  /** The address to listen on; by default only this machine. */
  host: string;
  port: number;
  /**
   * Signs the requests to the login centre and the event log. A server that others can reach needs its own; the
   * page takes it from the same variable when it is built.
   */
  clientKey: string;
  /** Other addresses whose pages may talk to the server, like "https://play.example.org". */
  origins: readonly string[];
  /**
   * Whether players on the test channels may use test commands, some of which affect everybody. Anybody can claim to be
   * on these channels, and behind a proxy strangers look like players on this machine, so by default nobody may.
   */
  hasOrders: boolean;
  /** Where roles and guilds are kept. Each server needs its own. */
  dataFolder: string;
  /** The built page and its resources; null when another server brings them. */
  pageFolder: string | null;
  /** The packed resources, for the tables. */
  resourceFolder: string;
}

/** Reads the settings from the environment, with defaults that work on one machine. */
export function readSettings(env: NodeJS.ProcessEnv = process.env): Settings {
  return {
    ...readPlace(env),
    clientKey: env.VELMORA_CLIENT_KEY ?? deployment.clientKey,
    origins: env.VELMORA_ORIGINS?.split(',') ?? [],
    hasOrders: env.VELMORA_ORDERS === 'on',
    pageFolder: resolve(env.VELMORA_PAGE ?? 'dist'),
    resourceFolder: resolve(env.VELMORA_RESOURCES ?? 'build/resources'),
  };
}

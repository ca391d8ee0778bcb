import type { GlobalEvent } from '#core/Base/GlobalEvent';

/** A game server as the login centre names it. */
export interface ServerEntry {
  id: number;
  name: string;
  status: number;
  /** The address of its socket. */
  host: string;
}

export enum ServerStatus {
  Maintenance = 1,
  Full = 2,
  Smooth = 3,
  Hidden = 6,
  New = 7,
}

export interface LoginNotice {
  id: number;
  content: string;
}

/** The login centre's answer to a player who is admitted. */
export interface CenterLoginData {
  user_id: string;
  account: string;
  /** The server's time in milliseconds. */
  d?: number;
  token: string;
  server_name_list: { id: number; name: string }[];
  /** The server that the login screen proposes. */
  server: ServerEntry;
  notice?: LoginNotice;
  my_server_list: ServerEntry[];
  server_list: ServerEntry[];
}

declare module '#core/Base/GlobalEventMrg' {
  interface GlobalEvents {
    [GlobalEvent.LOGIN_CENTER]: [data: CenterLoginData];
  }
}

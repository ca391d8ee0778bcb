/** Events of the game connection, raised by `GameClient` on itself. */
export const SocketEvent = {
  /** The connection is open, for the first time or again. */
  open: 'se_evt_open',
  /** The connection was closed; if it is to be restored, that is already under way. */
  close: 'se_evt_close',
  error: 'se_evt_error',
  /** The server has ended the session; a new login is needed. */
  forceClose: 'se_evt_force_close',
  /** The server has refused the login request. */
  refused: 'se_evt_refused',
  /** The server has refused a request. Carries the command, and what the player is told. */
  failed: 'se_evt_failed',
} as const;

declare module '../../Base/AbsObject' {
  interface ObjectEvents {
    [SocketEvent.failed]: [cmd: number, reason?: string | null];
  }
}

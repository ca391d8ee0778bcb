/** Events of the game connection, raised by `GameClient` on itself. */
export const SocketEvent = {
  /** The connection stands, for the first time or again. */
  open: 'se_evt_open',
  /** A close was handled; where reconnecting is wanted, it is already under way. */
  close: 'se_evt_close',
  error: 'se_evt_error',
  /** The server has ended the session for good; it wants another login. */
  forceClose: 'se_evt_force_close',
  /** The server has refused the login request. */
  refused: 'se_evt_refused',
  /** The server has turned down a request; its command comes along, and what the player is told. */
  failed: 'se_evt_failed',
} as const;

declare module '../../Base/AbsObject' {
  interface ObjectEvents {
    [SocketEvent.failed]: [cmd: number, reason?: string | null];
  }
}

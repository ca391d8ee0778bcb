/** The events of the global bus. */
export const GlobalEvent = {
  /** A new calendar day has begun on the server's clock. */
  NewDay: 'GBE_EVENT_NEW_DAY',
  LangChanged: 'GBE_EVENT_LANG_CHANGED',
  /** The first login to a game server that the player chose; reconnects do not raise it. */
  LoginSuccess: 'GBE_EVENT_LOGIN_SUCCESS',
  LoginFail: 'GBE_EVENT_LOGIN_FAIL',
  /** Tells the share of the start-up's resources that are loaded, 0 to 1. */
  LOADING_PROCESS: 'GBE_EVENT_LOADING_PROCESS',
  LOADING_FINISH: 'GBE_EVENT_LOADING_FINISH',
  /** Tables can be read from now on. */
  LOAD_CONFIG_FINISH: 'GBE_EVENT_LOAD_CONFIG_FINISH',
  /** The game was opened from the host's side bar. */
  SIDEBAR_FINISH: 'GBE_EVENT_SIDEBAR_FINISH',
  /** The login centre accepted the player. */
  LOGIN_CENTER: 'GBE_EVENT_LOGIN_CENTER',
} as const;

declare module './GlobalEventMrg' {
  interface GlobalEvents {
    [GlobalEvent.LOADING_PROCESS]: [share: number];
  }
}

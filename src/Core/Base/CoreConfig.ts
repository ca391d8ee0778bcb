/** The log switches, off until the framework starts. */
export class CoreConfig {
  static DEBUG = false;
  /** The traffic with the game server. */
  static NETLOG = false;
  /** Co-op battle messages within that traffic. */
  static SYNCLOG = false;
}

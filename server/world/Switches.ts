/** The awkward cases, switched on to see how the client bears them. */
export class Switches {
  /** Whether players can switch these at all. */
  hasOrders = true;
  /** Heartbeats stay without a reply. */
  silent = false;
  /** Milliseconds by which everything sent is late. */
  delay = 0;
  /** Orders are never paid, as when the player turns back at the counter. */
  unpaid = false;
  /** How many of the next requests are refused. */
  refusals = 0;

  takeRefusal(): boolean {
    if (this.refusals === 0) return false;
    this.refusals--;
    return true;
  }
}

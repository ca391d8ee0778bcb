/** Awkward situations that can be switched on to test the client. */
export class Switches {
  /** Whether players may use test commands. */
  hasOrders = false;
  /** Leaves heartbeats unanswered. */
  silent = false;
  /** The delay of everything that is sent, in milliseconds. */
  delay = 0;
  /** Orders are never paid, as if the player had cancelled the payment. */
  unpaid = false;
  /** How many of the next requests are refused. */
  refusals = 0;

  takeRefusal(): boolean {
    if (this.refusals === 0) return false;
    this.refusals--;
    return true;
  }
}

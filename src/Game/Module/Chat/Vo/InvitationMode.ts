/** The two sides of an invitation. */
export enum InvitationMode {
  /** The player looks for a partner. */
  Invite = 1,
  /** Others have invited the player. */
  Received = 2,
}

import { tableRow } from '#core/Config/TableRow';

/** A day of the sign-in. */
export class SignInData extends tableRow('signIn', {
  /** 1 to 7. */
  id: 'int',
  reward: 'pairs',
  /** The additional reward for a video. */
  adReward: 'pairs',
}) {}

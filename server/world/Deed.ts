/**
 * Actions of players that other features count, such as tasks, the arena and the carnival. The feature in which the
 * player does it calls `call.note`; those that count it have an `onDeed`.
 */
export type Deed =
  /** Battles fought to their end, won ones, and sweeps; `of` is the type of the chapter. */
  | 'battle'
  | 'win'
  | 'sweep'
  /** Monsters killed. */
  | 'kill'
  /** Points of stamina spent, and purchases of stamina. */
  | 'spendPower'
  | 'buyPower'
  /** Levels gained by something. */
  | 'raiseCard'
  | 'raiseWeapon'
  | 'raiseChart'
  | 'raisePet'
  /** Places for equipment strengthened, pieces refined and broken up. */
  | 'intensify'
  | 'refine'
  | 'breakUp'
  /** Patrols collected, and quick ones. */
  | 'patrol'
  | 'quickPatrol'
  /** Heroes recruited; `of` is the kind of recruit. */
  | 'recruit'
  /** Contributions to the guild, and bargains for its good of the day. */
  | 'contribute'
  | 'bargain'
  /** Purchases in the store and in the function shops; `of` is the section or the shop. */
  | 'buyGoods'
  | 'buyFuncGoods'
  /** Money paid. */
  | 'pay'
  /** Videos watched to their end. */
  | 'video';

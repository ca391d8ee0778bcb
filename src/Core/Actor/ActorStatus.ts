/** What an actor is currently doing, as bit flags. An action sets its bit while it runs. */
export enum ActorStatus {
  Normal = 0,
  /** The scene destroys it when it next updates its lists; until then it counts as invalid. */
  Recycle = 1 << 0,
  Die = 1 << 1,
  Appear = 1 << 2,
  Idle = 1 << 3,
  Move = 1 << 4,
  Fly = 1 << 5,
  Jump = 1 << 6,
  Attack = 1 << 7,
  Invincible = 1 << 8,
  Hide = 1 << 9,
  Vanish = 1 << 10,
  Dizzy = 1 << 11,
  Immobilize = 1 << 12,
  Icebound = 1 << 13,
  Chaos = 1 << 14,
  /** Knocked back or up. */
  Repel = 1 << 15,
  StrikeToFly = 1 << 16,
  Tumble = 1 << 17,
  Build = 1 << 18,
  Upgrade = 1 << 19,
}

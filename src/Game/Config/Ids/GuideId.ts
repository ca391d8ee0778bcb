/** The guides that code starts or asks for: ids in the guide table. */
export enum GuideId {
  FirstBattle = 1,
  /** The home screen after the first victory: the cards. */
  Cards = 2,
  /** Land that opens in the second chapter. */
  Land = 3,
  PetSkills = 4,
  /** A hint at the heroes' screen. */
  HeroesToRaise = 5,
}

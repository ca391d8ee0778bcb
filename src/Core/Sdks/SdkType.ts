/** The platforms that the game runs on. Names stand in page settings, numbers in storage keys. */
export enum SdkType {
  /** A plain web page. */
  Def = 0,
  /** A WeChat mini game. */
  WX = 1,
  /** A TikTok mini game. */
  TikTo = 2,
  /** The publisher's phone app. */
  Lumaro = 3,
}

/** How a good of the store is paid. Gold and diamonds have the ids of the items. */
export enum PayWay {
  Free = 0,
  Gold = 1,
  Diamond = 2,
  /** A video that was watched. */
  Video = 3,
}

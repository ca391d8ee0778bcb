/** Chapters that have a screen of their own. */
export enum ChapterId {
  Arena = 6001,
  GuildBoss = 9001,
}

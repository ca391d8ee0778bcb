/** Asks the home screen to turn to a chapter. */
export const JUMP_CHAPTER = 'JumpChapter';

declare module '#core/Base/GlobalEventMrg' {
  interface GlobalEvents {
    [JUMP_CHAPTER]: [chapterId: number];
  }
}

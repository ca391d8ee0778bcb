/** What the loading screen shows: the update of an installed app, or the loading of the game. */
export enum LoadingMode {
  HotUpdate = 1,
  Loading = 2,
}

export class LoadingVo {
  constructor(
    readonly type: LoadingMode,
    /** The path of the installed manifest, for the update. */
    readonly manifest: string | null = null,
    /** Called when no update is needed, or it has failed. */
    readonly callback: (() => void) | null = null,
  ) {}
}

/** Names the view that a widget is built from. */
export class UIComRes {
  constructor(
    readonly viewName: string,
    readonly packName: string,
  ) {}

  get path(): string {
    return `View/${this.packName}/${this.viewName}`;
  }
}

import { UIComRes } from './UIComRes';
import type { UILayer } from './UILayer';

/** Names a panel's view and the layer that shows it. */
export class UIViewRes extends UIComRes {
  constructor(
    viewName: string,
    packName: string,
    readonly layer: UILayer,
  ) {
    super(viewName, packName);
  }
}

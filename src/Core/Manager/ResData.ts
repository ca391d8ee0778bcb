import type { LoadResType } from './LoadResType';
import type { PanelClass } from './UIMrg';

/** One entry of a loading queue: a resource path, or a panel class for the kind `UI`. */
export class ResData {
  /** Set when the load of a pre-load entry has started. */
  loaded = false;

  constructor(
    readonly url: string | PanelClass,
    readonly type: LoadResType,
  ) {}
}

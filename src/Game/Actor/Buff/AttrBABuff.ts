import type { Attr } from '../../Info/Attr';
import { AbsBABuff } from './AbsBABuff';

/** Raises or lowers one attribute of its holder while it lasts, by its only value. */
export class AttrBABuff extends AbsBABuff {
  constructor(
    id: number,
    private readonly attribute: string,
  ) {
    super(id);
  }

  override get isAttr(): boolean {
    return true;
  }

  override addTo(attr: Attr): void {
    attr.add(this.attribute, this.param[0]);
  }
}

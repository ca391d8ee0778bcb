import type { Attr } from '../../Info/Attr';
import { AbsBABuff } from './AbsBABuff';

/** Raises or lowers what the holder does to one job, or takes from it. Values: the job and the amount. */
export class JobAttrBABuff extends AbsBABuff {
  constructor(
    id: number,
    private readonly attribute: 'atk' | 'def',
  ) {
    super(id);
  }

  override get isAttr(): boolean {
    return true;
  }

  override addTo(attr: Attr): void {
    const [job, amount] = this.param;
    attr.add(this.attribute + job, amount);
  }
}

import { AttrCfg } from '../../../Config/AttrCfg';
import type { Attr } from '../../../Info/Attr';
import { AbsBABuff } from '../AbsBABuff';

/** A cooldown is no attribute of a unit, though the table lists it among them. */
const COOLDOWN = 'cd';

/**
 * Raises or lowers several attributes. Values: one that is unused, then groups of three: a job (0 for all), the id of
 * an attribute, and the amount.
 */
export class Buff16 extends AbsBABuff {
  override get isAttr(): boolean {
    return true;
  }

  override addTo(attr: Attr): void {
    const { param } = this;
    const jobs = this.actor?.info.job ?? [];
    for (let at = 1; at + 2 < param.length; at += 3) {
      const [job, id, amount] = param.slice(at, at + 3);
      const name = AttrCfg.ins.getData(id)?.attr;
      if (name && name !== COOLDOWN && (job === 0 || jobs.includes(job))) attr.add(name, amount);
    }
  }
}

import { AttrCfg } from '../../Config/AttrCfg';
import type { Attr } from '../../Info/Attr';
import { AbsBABuff } from './AbsBABuff';

/** What a mode raises by its only value. */
const RAISED: Readonly<Record<number, string>> = {
  5: 'speedPer',
  6: 'atkPer',
  13: 'crit',
  14: 'critDmg',
  201: 'dodgeZjPer',
  202: 'decDmg',
};

/** What a mode raises for one job: the values are the job and the amount. */
const RAISED_BY_JOB: Readonly<Record<number, string>> = {
  7: 'atk',
  8: 'def',
};

/** A cooldown is no attribute of a unit, though the table lists it among them. */
const COOLDOWN = 'cd';

/** Raises or lowers attributes of its holder while it lasts. */
export class AttrBABuff extends AbsBABuff {
  override get isAttr(): boolean {
    return true;
  }

  override addTo(attr: Attr): void {
    const { mod } = this.data;
    const [first, second] = this.param;
    if (RAISED[mod]) attr.add(RAISED[mod], first);
    else if (RAISED_BY_JOB[mod]) attr.add(RAISED_BY_JOB[mod] + first, second);
    else this.addList(attr);
  }

  /** A value without meaning, then triples: a job, or 0 for all, an attribute's id and the amount. */
  private addList(attr: Attr): void {
    const { param } = this;
    const jobs = this.actor?.info.job ?? [];
    for (let at = 1; at + 2 < param.length; at += 3) {
      const [job, id, amount] = param.slice(at, at + 3);
      const name = AttrCfg.ins.getData(id)?.attr;
      if (name && name !== COOLDOWN && (job === 0 || jobs.includes(job))) attr.add(name, amount);
    }
  }
}

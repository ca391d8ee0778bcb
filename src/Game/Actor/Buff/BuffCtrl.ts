import type { AbsActor } from '#core/Actor/AbsActor';
import { AbsBuffCtrl } from '#core/Actor/AbsBuffCtrl';
import { ActorType } from '#core/Actor/ActorType';
import { Logger } from '#core/Base/Logger';
import { BuffCfg } from '../../Config/BuffCfg';
import { BuffType } from '../../Config/Ids/BuffType';
import type { BuffData } from '../../Config/Item/BuffData';
import { Attr } from '../../Info/Attr';
import type { BattleActor } from '../BattleActor';
import type { AbsBABuff, HarmShare } from './AbsBABuff';
import { buffModes } from './buffModes';

const BY_MODE = 1;
/** The units whose buffs are logged. */
const LOGGED: readonly ActorType[] = [ActorType.Card, ActorType.Pet];

/** The buffs of a unit, and what they add to its attributes. */
export class BuffCtrl extends AbsBuffCtrl<BattleActor, AbsBABuff> {
  readonly attr = new Attr();

  /** Adds a buff by its id; it starts in the holder's next update. Returns null if the unit or the limits refuse it. */
  addBuff(id: number): AbsBABuff | null {
    const row = BuffCfg.ins.getData(id);
    const make = row && buffModes[row.mod];
    if (!make) return null;
    const { invincible, superArmor } = this.actor;
    if (row.bufftype === BuffType.Debuff && (invincible || superArmor)) return null;
    if (!this.makeRoom(row)) return null;
    if (LOGGED.includes(this.actor.type)) Logger.debug(this.actor.info.name, 'buff=>', id, row.name);
    return this.add(make(id));
  }

  /** The oldest running buff makes way for a new one; buffs that have not started yet do not. */
  private makeRoom(row: BuffData): boolean {
    const { overlay, overType, id, mod } = row;
    if (overlay <= 0) return true;
    const isSame = ({ data }: AbsBABuff) => (overType === BY_MODE ? data.mod === mod : data.id === id);
    const waiting = this.added.filter(isSame).length;
    if (waiting >= overlay) return false;
    const running = overType === BY_MODE ? this.getBuffsByMode(mod) : this.getBuffs(id);
    if (running.length > 0 && running.length + waiting >= overlay) this.removeBuff(running[0]);
    return true;
  }

  // Who is there

  hasBuff(id: number): boolean {
    return this.buffs.some(buff => buff.id === id) || this.added.some(buff => buff.id === id);
  }

  /** The oldest first. */
  getBuffs(id: number): AbsBABuff[] {
    return this.buffs.filter(buff => buff.id === id).sort((a, b) => a.createTime - b.createTime);
  }

  getBuffsByMode(mode: number): AbsBABuff[] {
    return this.buffs.filter(buff => buff.data.mod === mode);
  }

  getBuffsByBuffType(type: BuffType): AbsBABuff[] {
    return this.buffs.filter(buff => buff.data.bufftype === type);
  }

  // Events of the holder

  onHurted(): void {
    for (const buff of [...this.buffs]) buff.onHurted();
  }

  onAttacked(): void {
    for (const buff of [...this.buffs]) buff.onAttacked();
  }

  onActorDie(dead: AbsActor): void {
    for (const buff of this.buffs) buff.onActorDie(dead);
  }

  shareHarm(damage: number): HarmShare | null {
    for (const buff of this.buffs) {
      const share = buff.shareHarm(damage);
      if (share) return share;
    }
    return null;
  }

  // Attributes

  buildAttr(): void {
    this.attr.reset();
    for (const buff of this.buffs) buff.addTo(this.attr);
    this.actor.buildAttr();
  }

  protected override onChanged(changed: readonly AbsBABuff[]): void {
    if (changed.some(buff => buff.isAttr)) this.buildAttr();
  }

  protected override onCleared(): void {
    this.attr.reset();
  }
}

import { AbsObject } from '#core/Base/AbsObject';
import { ChapterType } from '../Config/Ids/ChapterType';
import type { ChapterData } from '../Config/Item/ChapterData';
import type { SoulCardData } from '../Config/Item/SoulCardData';
import { Attr } from '../Info/Attr';
import type { BattleUnit } from '../Info/BattleUnit';
import { RoleSceneInfo } from '../Info/RoleSceneInfo';
import type { RoleRecord } from '../Protocol/Battle';
import { Camp } from '../Scene/Camp';
import { PlayerMrg } from './PlayerMrg';
import { TeamMrg } from './TeamMrg';

const NOTHING: readonly number[] = [];

/** The roles of the running battle: the player, and at most one partner or rival. */
export class RoleMrg extends AbsObject {
  /** The role of the monsters, who belong to nobody. */
  static readonly MonsterID = 0;
  private static _ins: RoleMrg | null = null;

  private readonly roles = new Map<number, RoleSceneInfo>();
  private chapter: ChapterData | null = null;
  private own: RoleSceneInfo | null = null;
  private other: RoleSceneInfo | null = null;

  static get ins(): RoleMrg {
    return (RoleMrg._ins ??= new RoleMrg());
  }

  // Coming and going

  /** Begins a battle with the player on this device. */
  start(chapter: ChapterData): void {
    this.reset();
    this.chapter = chapter;
    const role = RoleSceneInfo.create();
    role.buildFromLocal();
    role.camp = Camp.Own;
    role.team = teamOf(role);
    this.own = role;
    this.roles.set(role.rid, role);
  }

  /** Takes in a partner or a rival. */
  buildRoleFromNet(record: RoleRecord): void {
    const role = RoleSceneInfo.create();
    role.buildFromNet(record);
    const isPartner = this.chapter?.type === ChapterType.Coop;
    role.camp = isPartner ? Camp.Own : Camp.Enemy;
    role.team = isPartner ? teamOf(role) : 1;
    this.other = role;
    this.roles.set(role.rid, role);
  }

  removeRole(rid: number): void {
    this.roles.delete(rid);
  }

  reset(): void {
    this.roles.clear();
    this.own = null;
    this.other = null;
  }

  // Who is there

  /** The number of players that the battle is for. */
  get roleCount(): number {
    return this.chapter?.roleCount ?? 1;
  }

  getRole(rid: number): RoleSceneInfo | null {
    return this.roles.get(rid) ?? null;
  }

  getMySelf(): RoleSceneInfo | null {
    return this.own;
  }

  /** Even after the other player has left, since that king and half of the board remain. */
  getOther(): RoleSceneInfo | null {
    return this.other;
  }

  /** Whether another player takes part on another device. */
  isNetBattle(): boolean {
    return this.other !== null && !this.other.isRobot && this.roles.has(this.other.rid);
  }

  /** The highest main chapter that one of them has reached. */
  getRoleMaxChapterId(): number {
    return Math.max(0, ...Array.from(this.roles.values(), role => role.chapterId));
  }

  /** The partner has picked soul cards. */
  addOtherRoleSoulCards(rid: number, rows: readonly SoulCardData[]): void {
    if (rid !== PlayerMrg.ins.rid) this.getRole(rid)?.roleSoulInfo.addSoulCards(rows);
  }

  // What a unit gets from its role. Units of nobody count as the player's own.

  getExtraAttr(unit: BattleUnit): Attr {
    return this.roleOf(unit)?.getExtraAttr(unit) ?? new Attr();
  }

  getExtraSkillIds(unit: BattleUnit): readonly number[] {
    return this.roleOf(unit)?.getExtraSkillIds(unit) ?? NOTHING;
  }

  getExtraBuffIds(unit: BattleUnit): readonly number[] {
    return this.roleOf(unit)?.getExtraBuffIds(unit) ?? NOTHING;
  }

  private roleOf({ rid }: BattleUnit): RoleSceneInfo | null {
    return this.getRole(rid || PlayerMrg.ins.rid);
  }
}

/** The leader fights in the first team; without a team everybody is a leader. */
function teamOf({ rid }: RoleSceneInfo): number {
  return TeamMrg.ins.isLeader(rid) ? 0 : 1;
}

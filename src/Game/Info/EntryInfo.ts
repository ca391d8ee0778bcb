import { ActorType } from '#core/Actor/ActorType';
import { MathUtils } from '#core/Utils/MathUtils';
import { EntryCfg } from '../Config/EntryCfg';
import type { EntryData } from '../Config/Item/EntryData';
import type { ArtifactInfo } from './ArtifactInfo';
import { Attr } from './Attr';
import type { BattleUnit } from './BattleUnit';
import type { CardBattleInfo } from './CardBattleInfo';
import type { FabaoSlotInfo } from './FabaoSlotInfo';
import type { FormationInfo } from './FormationInfo';
import type { PetInfo } from './PetInfo';

enum EntryType {
  Attribute = 1,
  Skill = 2,
  Buff = 3,
}

/** Which units an entry is for. */
enum Range {
  Hero = 1,
  Soldiers = 2,
  Cards = 3,
  Pets = 4,
  CardsOfSize = 5,
  CardsOfJob = 6,
}

/**
 * The entries that a role brings into a battle: gifts of its equipment, treasures and pets to some of its units.
 * The same entry counts as often as it is granted.
 */
export class EntryInfo {
  private entries: EntryData[] = [];

  constructor(readonly rid: number) {}

  buildEntry(
    slots: readonly FabaoSlotInfo[],
    artifacts: readonly ArtifactInfo[],
    formations: readonly FormationInfo[],
    pets: readonly PetInfo[],
  ): void {
    // A slot gives its own entries only together with a piece that can have some.
    const worn = slots.flatMap(({ fabao, data }) => {
      if (!fabao?.ext) return [];
      const { rfId1 = [], rfId2 = [] } = fabao.ext;
      return [...rfId1, ...rfId2, ...(data?.entrys ?? [])];
    });
    const staged = [...artifacts, ...formations, ...pets].flatMap(({ stage }) => stage?.entrys ?? []);
    this.entries = [...worn, ...staged].flatMap(id => EntryCfg.ins.getData(id) ?? []);
  }

  /** What the entries add to the attributes of a unit. */
  getAttr(unit: BattleUnit): Attr {
    const sum = new Attr();
    for (const { attr, param } of this.getEntry(unit, EntryType.Attribute)) sum.add(attr, param);
    return sum;
  }

  getSkillIds(unit: BattleUnit): number[] {
    return this.getIdsByType(unit, EntryType.Skill);
  }

  getBuffIds(unit: BattleUnit): number[] {
    return this.getIdsByType(unit, EntryType.Buff);
  }

  private getIdsByType(unit: BattleUnit, type: EntryType): number[] {
    const ids = this.getEntry(unit, type).map(({ param }) => param);
    return [...new Set(ids)].filter(id => id !== 0);
  }

  private getEntry(unit: BattleUnit, type: EntryType): EntryData[] {
    return this.entries
      .filter(entry => entry.type === type)
      .flatMap(entry => Array<EntryData>(timesFor(unit, entry)).fill(entry));
  }
}

/** How often an entry applies to a unit: cards can qualify in several ways at once, and each counts. */
function timesFor({ type, info }: BattleUnit, entry: EntryData): number {
  const isFor = (range: Range) => entry.ranges.includes(range);
  const isAmong = (ids: readonly number[], id: number | undefined) => ids.length === 0 || ids.includes(id!);
  switch (type) {
    case ActorType.Hero:
      return Number(isFor(Range.Hero));
    case ActorType.Soldier:
      return Number(isFor(Range.Soldiers));
    case ActorType.Pet:
      return Number(isFor(Range.Pets) && isAmong(entry.petIds, info.cardId));
    case ActorType.Card: {
      const { data: card, battleData } = info as CardBattleInfo;
      return (
        Number(isFor(Range.Cards) && isAmong(entry.cardIds, card?.cardId)) +
        Number(isFor(Range.CardsOfSize) && entry.gridCount.includes(battleData.gridCount)) +
        Number(isFor(Range.CardsOfJob) && MathUtils.hasIntersection(entry.cardJobs, card?.job ?? []))
      );
    }
    default:
      return 0;
  }
}

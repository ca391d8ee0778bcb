import { ActorType } from '#core/Actor/ActorType';
import { AbsObject } from '#core/Base/AbsObject';
import { MathUtils } from '#core/Utils/MathUtils';
import { ArtifactCfg } from '../Config/ArtifactCfg';
import { CardCfg } from '../Config/CardCfg';
import { FashionCfg } from '../Config/FashionCfg';
import { FormationCfg } from '../Config/FormationCfg';
import { PetCfg } from '../Config/PetCfg';
import { CardMrg } from '../Manager/CardMrg';
import { HeroMrg } from '../Manager/HeroMrg';
import { PetMrg } from '../Manager/PetMrg';
import { PlayerMrg } from '../Manager/PlayerMrg';
import type { RoleRecord } from '../Protocol/Battle';
import type { CardState } from '../Protocol/Card';
import type { FashionState } from '../Protocol/Hero';
import { ArtifactInfo } from './ArtifactInfo';
import { Attr } from './Attr';
import { BattleInfo, type UnitRow } from './BattleInfo';
import type { BattleUnit } from './BattleUnit';
import type { CardBattleInfo } from './CardBattleInfo';
import { CardInfo } from './CardInfo';
import { CardSlotInfo } from './CardSlotInfo';
import { EntryInfo } from './EntryInfo';
import { FabaoSlotInfo } from './FabaoSlotInfo';
import { FormationInfo } from './FormationInfo';
import { bestAddition, countJobs } from './jobCounts';
import { PetInfo } from './PetInfo';
import { RoleSoulInfo } from './RoleSoulInfo';
import { SkinInfo } from './SkinInfo';

/** The first number of a role's units in a battle. */
const FIRST_ACTOR = 1000;
/** The types of units that get bonuses from the role. */
const OWN_UNITS: readonly ActorType[] = [ActorType.Hero, ActorType.Card, ActorType.Pet];

/** The bonus of one treasure, and the cards that it is for. */
interface CardGift {
  attr: Attr;
  /** Sizes or jobs. */
  cards: readonly number[];
}

/**
 * A player or robot in a battle: what they bring along, and the bonuses that each unit gets from it.
 *
 * For the player on this device, these are the managers' own records. The bonuses are summed when the battle begins.
 */
export class RoleSceneInfo extends AbsObject {
  /** 0 for a player; a robot's way of playing otherwise. */
  robotType = 0;
  rid = 0;
  name = '';
  head = 0;
  serverId = 0;
  realServerId = 0;
  /** The king's. */
  level = 0;
  /** The main chapter that the player has reached. */
  chapterId = 0;
  /** `RoleMrg` decides both. */
  camp = 0;
  team = 0;

  slots: readonly CardSlotInfo[] = [];
  fabaos: readonly FabaoSlotInfo[] = [];
  battlePets: readonly PetInfo[] = [];
  artifact: readonly ArtifactInfo[] = [];
  formation: readonly FormationInfo[] = [];
  /** What the king wears, and all that the player owns. */
  skin: SkinInfo | null = null;
  private skins: readonly SkinInfo[] = [];

  /** The soul cards that were picked in this battle. */
  roleSoulInfo!: RoleSoulInfo;
  private entries!: EntryInfo;
  private nextActor = FIRST_ACTOR;
  private equipmentAttr = new Attr();
  private skinAttr = new Attr();
  private artifactGifts: readonly CardGift[] = [];
  private formationGifts: readonly CardGift[] = [];

  get isRobot(): boolean {
    return this.robotType > 0;
  }

  get cards(): readonly (CardInfo | null)[] {
    return this.slots.map(({ card }) => card);
  }

  getCardInfo(cardId: number): CardInfo | null {
    return this.cards.find(card => card?.cardId === cardId) ?? null;
  }

  /** An id for a new unit, the same on both devices of a co-op battle; each read gives the next one. */
  get actorId(): string {
    return `${this.rid}_${this.nextActor++}`;
  }

  // What the role brings along

  buildFromLocal(): void {
    const player = PlayerMrg.ins;
    const king = HeroMrg.ins;
    this.robotType = 0;
    this.rid = player.rid;
    this.name = player.name;
    this.head = player.head;
    this.serverId = player.serverId;
    this.realServerId = player.realServerId;
    this.level = king.level.id;
    this.chapterId = player.chapter.id;
    this.slots = CardMrg.ins.slots;
    this.fabaos = king.fabaos;
    this.artifact = king.artifact;
    this.formation = king.formation;
    this.battlePets = PetMrg.ins.battles;
    this.skin = king.skin;
    this.skins = king.skins.filter(skin => skin.isActive);
    this.build();
  }

  /** A server with newer tables may name things that this client does not know yet; they are left out. */
  buildFromNet(record: RoleRecord): void {
    this.robotType = record.robot;
    this.rid = record.rid;
    this.name = record.name;
    this.head = record.head;
    this.serverId = record.si;
    this.realServerId = record.rsi;
    this.level = record.lv;
    this.chapterId = record.chapter;
    this.slots = slotsOf(record.card);
    this.fabaos = record.fabao.map((state, index) => FabaoSlotInfo.create(index, state));
    this.battlePets = record.pet
      .filter(({ pid }) => PetCfg.ins.getDataByLevel(pid, 0))
      .map(({ pid, lv, stage, slot }) => PetInfo.create(pid, lv, stage, slot));
    this.artifact = record.artifact
      .filter(({ aid }) => ArtifactCfg.ins.getDataByLevel(aid, 0))
      .map(({ aid, lv, stage }) => ArtifactInfo.create(aid, lv, stage));
    this.formation = record.formation
      .filter(({ fid }) => FormationCfg.ins.getDataByLevel(fid, 0))
      .map(({ fid, lv, stage }) => FormationInfo.create(fid, lv, stage));
    this.skins = skinsOf(record.fashion);
    this.skin = this.skins.find(({ fashionId }) => fashionId === record.fashion?.id) ?? null;
    this.build();
  }

  /** Sums the bonuses. */
  private build(): void {
    this.entries = new EntryInfo(this.rid);
    this.entries.buildEntry(this.fabaos, this.artifact, this.formation, this.battlePets);
    this.nextActor = FIRST_ACTOR;
    this.roleSoulInfo = new RoleSoulInfo(this.rid);
    const worn = this.fabaos.filter(({ fabao }) => fabao);
    this.equipmentAttr = totalOf(worn.flatMap(({ data, fabao }) => [data, fabao!.levelData]));
    this.skinAttr = totalOf(this.skins.map(({ data }) => data));
    this.artifactGifts = this.artifact
      .filter(({ data }) => data.level > 0)
      .map(({ data }) => ({ attr: attrOf(data), cards: data.gridCount }));
    this.formationGifts = this.formation
      .filter(({ data }) => data.level > 0)
      .map(({ data }) => ({ attr: attrOf(data), cards: data.jobs }));
  }

  // Bonuses for its units

  getExtraAttr(unit: BattleUnit): Attr {
    const total = new Attr();
    if (!OWN_UNITS.includes(unit.type)) return total;
    const forUnit = [this.entries.getAttr(unit), this.roleSoulInfo.getSoulAttr(unit)];
    if (unit.type === ActorType.Card) forUnit.push(...this.giftsFor(unit.info as CardBattleInfo));
    total.buildLastAttr(forUnit);
    return total;
  }

  /** The king's equipment, skins and treasures strengthen his cards, not himself. */
  private giftsFor({ battleData, job }: CardBattleInfo): Attr[] {
    const bySize = this.artifactGifts.filter(({ cards }) => cards.includes(battleData.gridCount));
    const byJob = this.formationGifts.filter(({ cards }) => MathUtils.hasIntersection(cards, job));
    return [this.equipmentAttr, this.skinAttr, ...[...bySize, ...byJob].map(({ attr }) => attr)];
  }

  getExtraSkillIds(unit: BattleUnit): readonly number[] {
    return OWN_UNITS.includes(unit.type) ? this.entries.getSkillIds(unit) : [];
  }

  getExtraBuffIds(unit: BattleUnit): readonly number[] {
    return OWN_UNITS.includes(unit.type) ? this.entries.getBuffIds(unit) : [];
  }
}

/** The line-up of another player, with the bonuses for cards of one job. */
function slotsOf(cards: readonly CardState[]): CardSlotInfo[] {
  const slots = cards
    .filter(({ id }) => CardCfg.ins.getDataByLevel(id, 0))
    .map(({ id, lv, slot }) => {
      const info = CardSlotInfo.create(slot);
      info.setCard(CardInfo.create(id, lv));
      return info;
    });
  const jobs = countJobs(slots);
  for (const { card } of slots) card!.jobAddition = bestAddition(card!, jobs);
  return slots;
}

function skinsOf(fashion: FashionState | undefined): SkinInfo[] {
  const known = fashion?.l.filter(({ id, lv }) => FashionCfg.ins.getDataByLevel(id, lv)) ?? [];
  return known.map(({ id, lv }) => SkinInfo.create(id, lv));
}

function attrOf(row: UnitRow): Attr {
  return BattleInfo.create(row).attr;
}

function totalOf(rows: readonly (UnitRow | null)[]): Attr {
  const total = new Attr();
  total.buildLastAttr(rows.flatMap(row => (row ? attrOf(row) : [])));
  return total;
}

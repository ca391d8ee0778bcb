import { BattleCfg } from '../Config/BattleCfg';
import type { BattleData } from '../Config/Item/BattleData';
import type { CardData } from '../Config/Item/CardData';
import { SkillCfg } from '../Config/SkillCfg';
import { CardMrg } from '../Manager/CardMrg';
import { Camp } from '../Scene/Camp';
import { attrOf, BattleInfo, STATS } from './BattleInfo';
import { CardInfo } from './CardInfo';

/** The sunflower is no card of the roster, yet it fights with the values of a card. */
const SUNFLOWER = 100;

/**
 * Something on the grid at one of its battle levels: a tower, a sunflower, land, an obstacle. Behind a tower stands
 * its owner's card, which adds what it has learned outside the battle.
 */
export class CardBattleInfo extends BattleInfo<CardData> {
  /** None for obstacles and the like, which have no attributes. */
  readonly card: CardInfo | null;
  private battle: BattleData;
  private camp = Camp.Own;
  private _grid: readonly (readonly number[])[] = [];

  constructor(battle: BattleData, card: CardInfo | null = null) {
    const known = card ?? ownCard(battle.cardId);
    super(known?.data);
    this.card = known;
    this.battle = battle;
  }

  protected override born(): void {
    super.born();
    this.upGrid();
    this.upSkillDist();
  }

  /** The sum of the card, its battle level, and the bonus for cards of one job. */
  override build(): void {
    if (!this.card) return;
    super.build();
    const { jobAddition } = this.card;
    for (const column of STATS) {
      this.attr[attrOf(column)] += this.battle[column] + (jobAddition?.[column] ?? 0);
    }
  }

  override upgrade(): boolean {
    const next = BattleCfg.ins.getDataByLevel(this.cardId, this.battleLevel + 1);
    if (!next) return false;
    this.battle = next;
    this.upGrid();
    this.upSkillDist();
    this.build();
    return true;
  }

  override get isMaxLevel(): boolean {
    return BattleCfg.ins.isMaxLevel(this.cardId, this.battleLevel);
  }

  override setCamp(camp: number): void {
    if (camp === this.camp) return;
    this.camp = camp;
    this.upGrid();
  }

  /** The cells that it fills, as its camp sees them. */
  get grid(): readonly (readonly number[])[] {
    return this._grid;
  }

  /** The second camp looks from the other side. */
  private upGrid(): void {
    const { grid } = this.battle;
    this._grid = this.camp === Camp.Enemy ? grid.map(row => row.toReversed()).reverse() : grid;
  }

  private upSkillDist(): void {
    const distances = this.battle.skillId.map(id => SkillCfg.ins.getData(id)?.distance ?? 0);
    this.reach = Math.max(0, ...distances);
  }

  // The battle level

  get battleData(): BattleData {
    return this.battle;
  }

  get battleLevel(): number {
    return this.battle.level;
  }

  override get cardId(): number {
    return this.battle.cardId;
  }

  override get type(): number {
    return this.battle.type;
  }

  get cardType(): number {
    return this.battle.type;
  }

  /** Coins that it yields. */
  get silver(): number {
    return this.battle.silver;
  }

  override get icon(): string {
    return this.battle.icon;
  }

  override get model(): string {
    return this.battle.model;
  }

  // The card

  override get data(): CardData | null {
    return this.card?.data ?? null;
  }

  override get image(): string {
    return this.card?.icon ?? this.icon;
  }

  override get skill(): readonly number[] {
    return [...super.skill, ...this.battle.skillId];
  }
}

function ownCard(cardId: number): CardInfo | null {
  return CardMrg.ins.getInfo(cardId) ?? (cardId === SUNFLOWER ? CardInfo.create(SUNFLOWER, 0) : null);
}

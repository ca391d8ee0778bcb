import { ActorType } from '#core/Actor/ActorType';
import { ChapterType } from '../Config/Ids/ChapterType';
import type { SoulCardData } from '../Config/Item/SoulCardData';
import { PlayerMrg } from '../Manager/PlayerMrg';
import { Attr } from './Attr';
import type { BattleUnit } from './BattleUnit';
import type { CardBattleInfo } from './CardBattleInfo';
import { runningBattle } from './runningBattle';
import { SoulCardInfo } from './SoulCardInfo';

const HERO = 0;
const FOR_A_CARD = 1;

/** The soul cards that a role has picked in a battle. */
export class RoleSoulInfo {
  private readonly cards = new Map<number, SoulCardInfo>();

  constructor(readonly rid: number) {}

  isMySelf(): boolean {
    return this.rid === PlayerMrg.ins.rid;
  }

  getSoulCardInfo(cardId: number): SoulCardInfo {
    const known = this.cards.get(cardId);
    if (known) return known;
    const made = new SoulCardInfo(cardId);
    this.cards.set(cardId, made);
    return made;
  }

  /** What the picked cards add to a unit. */
  getSoulAttr(unit: BattleUnit): Attr {
    const cardId = soulOf(unit);
    return cardId === null ? new Attr() : this.getSoulCardInfo(cardId).attr;
  }

  /** Adds newly picked cards: units first get their new attributes, and are then healed by a share of them. */
  addSoulCards(rows: readonly SoulCardData[]): void {
    const changed = new Set<number>();
    const heals = new Map<number, number>();
    for (const row of rows) {
      if (row.type !== FOR_A_CARD) continue;
      const { cardId, script, param } = row;
      if (script !== 'incHpPer') {
        this.getSoulCardInfo(cardId).addSoulCard(row);
        changed.add(cardId);
      }
      if (script === 'incHpPer' || script === 'hpPer') {
        heals.set(cardId, (heals.get(cardId) ?? 0) + param[0]);
      }
    }
    for (const cardId of changed) this.getSoulCardInfo(cardId).buildAttr();

    const renew = (unit: BattleUnit, cardId: number) => {
      if (changed.has(cardId)) unit.buildAttr();
      const heal = heals.get(cardId);
      if (heal) unit.changeHp(Math.floor(unit.attr.hpMax * heal * 0.01));
    };
    const hero = this.getHeroActor();
    if (hero) renew(hero, HERO);
    for (const card of this.getSceneCardActors()) {
      const cardId = soulOf(card);
      if (cardId !== null) renew(card, cardId);
    }
  }

  getHeroActor(): BattleUnit | null {
    // Where the king fights alone, there is one for everybody.
    const isAlone = runningBattle.chapterType === ChapterType.Solo;
    const isKing = ({ type, rid }: BattleUnit) => type === ActorType.Hero && (isAlone || rid === this.rid);
    return runningBattle.actors.find(isKing) ?? null;
  }

  private getSceneCardActors(): BattleUnit[] {
    const isMine = (rid: number) => rid === this.rid || (rid === 0 && this.isMySelf());
    return runningBattle.actors.filter(({ type, rid }) => type === ActorType.Card && isMine(rid));
  }
}

/** The card id under which the soul cards of a unit are kept; null for one that has none. */
function soulOf({ type, info }: BattleUnit): number | null {
  if (type === ActorType.Hero) return HERO;
  if (type !== ActorType.Card) return null;
  return (info as CardBattleInfo).card?.cardId ?? null;
}

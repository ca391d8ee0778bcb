import { AbsObject } from '#core/Base/AbsObject';
import { InfoEvent } from '#core/Info/InfoEvent';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { MathUtils } from '#core/Utils/MathUtils';
import type { ChapterData } from '../Config/Item/ChapterData';
import type { SoulCardData } from '../Config/Item/SoulCardData';
import { SoulCardCfg } from '../Config/SoulCardCfg';
import { CardMrg } from './CardMrg';
import { RoleMrg } from './RoleMrg';

/** `SoulCardData.type` of those that strengthen one card, or the king. */
const FOR_A_CARD = 1;
const KING = 0;
/** `SoulCardData.script` of those that do nothing but heal the king. */
const HEAL = 'incHpPer';

const OFFERS = 3;
const MOST_REFRESHES = 3;

/** The soul cards of the running battle: those that are offered after a wave, and those that were picked. */
export class SoulCardMrg extends AbsObject {
  private static _ins: SoulCardMrg | null = null;

  private _chapter: ChapterData | null = null;
  /** How often each was picked. */
  private readonly picks = new Map<number, number>();
  /** What was picked for each card, the latest first. */
  private readonly byCard = new Map<number, readonly SoulCardData[]>();
  private refreshes = 0;

  static get ins(): SoulCardMrg {
    return (SoulCardMrg._ins ??= new SoulCardMrg());
  }

  get chapter(): ChapterData | null {
    return this._chapter;
  }

  reset(chapter: ChapterData): void {
    this._chapter = chapter;
    this.picks.clear();
    this.byCard.clear();
    this.refreshes = 0;
    this.emit(InfoEvent.Changed);
  }

  // Offers

  /** The first offers after a wave. */
  genRandCards(): SoulCardData[] {
    this.refreshes = 0;
    return this.draw();
  }

  refreshRandCards(): SoulCardData[] {
    this.refreshes++;
    return this.draw();
  }

  getRemainRefreshCount(): number {
    return MOST_REFRESHES - this.refreshes;
  }

  /** Different cards; fewer than three, or none, where the limits leave no more. */
  private draw(): SoulCardData[] {
    const deployed = [...CardMrg.ins.getDeployedIds(), KING];
    const king = RoleMrg.ins.getMySelf()?.roleSoulInfo.getHeroActor()?.attr;
    const isUnhurt = king !== undefined && king.hp >= king.hpMax;
    const candidates = SoulCardCfg.ins.list.filter(
      ({ id, type, cardId, limit, script }) =>
        (type !== FOR_A_CARD || deployed.includes(cardId)) &&
        this.countOf(id) < limit &&
        !(isUnhurt && script === HEAL),
    );
    const offers: SoulCardData[] = [];
    while (offers.length < OFFERS && candidates.length > 0) {
      const index = MathUtils.weightsRandom(candidates.map(({ weight }) => weight));
      offers.push(...candidates.splice(index, 1));
    }
    return offers;
  }

  private countOf(id: number): number {
    return this.picks.get(id) ?? 0;
  }

  // Picks

  /** The player has picked: the cards work at once, and a partner hears of them. */
  addSelfSoulCards(rows: readonly SoulCardData[]): void {
    for (const row of rows) this.count(row);
    RoleMrg.ins.getMySelf()?.roleSoulInfo.addSoulCards(rows);
    if (this._chapter && this._chapter.roleCount > 1) {
      GameClient.ins.send(Command.SoulCardSelectReq, { ids: rows.map(({ id }) => id) });
    }
    this.emit(InfoEvent.Changed);
  }

  private count(row: SoulCardData): void {
    const { id, cardId } = row;
    this.picks.set(id, this.countOf(id) + 1);
    const known = this.getSoulCardById(cardId);
    if (cardId !== KING && !known.includes(row)) this.byCard.set(cardId, [row, ...known]);
  }

  /** The cards that were strengthened. */
  getCards(): number[] {
    return [...this.byCard.keys()];
  }

  getSoulCardById(cardId: number): readonly SoulCardData[] {
    return this.byCard.get(cardId) ?? [];
  }

  getData(): { id: number; c: number }[] {
    return Array.from(this.picks, ([id, c]) => ({ id, c }));
  }
}

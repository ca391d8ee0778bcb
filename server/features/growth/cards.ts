/*
 * Manages the cards a role owns and which of them stand in the line-up. A card carries its own
 * slot, counted from 1, with 0 for a card that is not in use, so the line-up is worked out from
 * the cards and not stored. Raising a card and unlocking it are one request, and a swap names the
 * card that goes up and the one that goes down.
 */
import { Command } from '#core/Net/Command';
import { CardCfg } from '#game/Config/CardCfg';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { Constant } from '#game/Config/Ids/Constant';
import type { CardState } from '#game/Protocol/Card';
import type { Feature } from '../../world/Feature';
import { mainChapter } from '../../world/mainChapter';
import { refuse } from '../../world/Refusal';
import type { Role } from '../../world/Role';
import { read } from '../../world/read';

declare module '../../world/Role' {
  interface Role {
    /** The cards that the role owns. */
    cards: CardState[];
  }
}

/** The cards of a new player. The tutorial of the first battle relies on them. */
const FIRST = [102, 105, 108];

/** Cards and the line-up. */
export const cards: Feature = {
  parts: {
    cards: () => FIRST.map((id, index) => ({ id, lv: 1, slot: index + 1 })),
  },

  login: ({ cards }) => ({ card: cards }),

  commands: {
    [Command.CardLevelUpgradeReq](call, body) {
      const id = read.int(body, 'id');
      const { cards } = call.role;
      // A card that is not owned yet is treated as level 0, and the row of that level holds its
      // price. It stays outside the list until it has been paid for.
      const card = cards.find(card => card.id === id) ?? { id, lv: 0, slot: 0 };
      const row = CardCfg.ins.getDataByLevel(id, card.lv);
      if (!row || !CardCfg.ins.getCardIds().includes(id)) return refuse('没有这张卡牌');
      // The price stands in the row of the current level, so the next row is looked up only to see
      // that there is one.
      if (!CardCfg.ins.getDataByLevel(id, card.lv + 1)) refuse('已经满级');
      call.purse.spend(row.levelUp);
      if (card.lv === 0) cards.push(card);
      card.lv++;
      call.note('raiseCard');
      return { id, lv: card.lv };
    },

    [Command.CardBattleReq]({ role }, body) {
      // Both cards are looked up before anything changes, so an id that is not owned leaves the
      // line-up as it was.
      const up = ownedCard(role, read.int(body, 'upId'));
      const down = ownedCard(role, read.int(body, 'downId'));
      // A double tap may ask for something that has already been done.
      if (up?.slot) return { slots: slotsOf(role) };
      // The new card takes the slot of the one that goes down. If that one is missing or has no
      // slot, the first free slot is used.
      const slot = down?.slot || freeSlot(role);
      if (down) down.slot = 0;
      if (up) up.slot = slot || refuse('没有空的上阵位');
      return { slots: slotsOf(role) };
    },
  },

  orders: {
    /** Raises every card to a level: "cards 10". */
    cards(call, [level = '1']) {
      const lv = read.word(level, 1, 99);
      const { cards } = call.role;
      for (const id of CardCfg.ins.getCardIds()) {
        if (!CardCfg.ins.getDataByLevel(id, lv)) refuse('没有这个等级');
        const card = cards.find(card => card.id === id);
        if (card) card.lv = lv;
        else cards.push({ id, lv, slot: 0 });
        call.push(Command.CardLevelUpgradeResp, { id, lv });
      }
    },
  },
};

/** None for the id 0. */
function ownedCard({ cards }: Role, id: number): CardState | null {
  if (id === 0) return null;
  return cards.find(card => card.id === id) ?? refuse('没有这张卡牌');
}

function cardIn({ cards }: Role, slot: number): CardState | undefined {
  return cards.find(card => card.slot === slot);
}

function slotsOf(role: Role): { id: number }[] {
  // Every slot has an entry, also one that is not open yet; an empty slot is sent as id 0.
  return ConstantCfg.ins
    .getValues(Constant.CardSlots)!
    .map((_, index) => ({ id: cardIn(role, index + 1)?.id ?? 0 }));
}

/** The first open slot without a card; 0 when there is none. */
function freeSlot(role: Role): number {
  // A chapter of 0 marks a slot that is open from the start. With a chapter of 5, the slot opens
  // once mainChapter gives 6.
  const isOpen = (chapter: number) => chapter <= 0 || chapter < mainChapter(role);
  const chapters = ConstantCfg.ins.getValues(Constant.CardSlots)!;
  // The index counts from 0 and the slots from 1. When nothing fits, findIndex gives -1, which
  // becomes 0.
  return chapters.findIndex((chapter, index) => isOpen(chapter) && !cardIn(role, index + 1)) + 1;
}

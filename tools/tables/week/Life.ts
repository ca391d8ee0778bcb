import { ChapterType } from '#game/Config/Ids/ChapterType';
import { ItemId } from '#game/Config/Ids/ItemId';
import { BagMrg } from '#game/Manager/BagMrg';
import { CardMrg } from '#game/Manager/CardMrg';
import { PayMrg } from '#game/Manager/PayMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { BattleChoice } from './BattleChoice';
import { visitArena, visitGuild } from './company';
import { fight } from './fight';
import { GIFTS } from './gifts';
import { GROWTH, ORDER } from './growth';
import type { Person } from './Person';
import { SHOPPING } from './shopping';
import { growth, possessions, wants } from './standing';

const EVENING = 20;
/** When the player plays, and for how many minutes: longer at noon on the first day, then twice a day. */
const FIRST_DAY = [
  { hour: 12, minutes: 60 },
  { hour: EVENING, minutes: 30 },
];
const OTHER_DAYS = [
  { hour: 12, minutes: 45 },
  { hour: EVENING, minutes: 45 },
];
const MINUTE = 60_000;
/** Milliseconds until a product for money is delivered. */
const PAYING = 5000;

/** The results of a day. */
export interface DayReport {
  day: number;
  chapter: number;
  growth: string;
  /** The chapters that were won for the first time, and the player's strength. */
  conquests: string[];
  /** The gold in the evening, and the price of the next step of everything. */
  gold: number;
  goldWanted: number;
  diamonds: number;
  /** New possessions and features. */
  news: string[];
  lacking: string[];
  won: number;
  lost: number;
  refusals: string[];
  /** Whether an open slot has no hero, so that no battle can be entered. */
  isLockedOut: boolean;
}

/** The days of a player, one after the other. */
export class Life {
  private readonly choice = new BattleChoice();
  private readonly begin: number;
  private owned = new Set<string>();
  private readonly conquests: string[] = [];
  private day = 0;
  private won = 0;
  private lost = 0;

  constructor(private readonly person: Person) {
    this.begin = new Date(person.world.game.now).setHours(0, 0, 0, 0);
  }

  async liveDay(): Promise<DayReport> {
    this.day++;
    this.won = 0;
    this.lost = 0;
    this.choice.newDay();
    for (const { hour, minutes } of this.day === 1 ? FIRST_DAY : OTHER_DAYS) {
      await this.sleepUntil(hour);
      if (hour === EVENING) await this.pay();
      await this.visit(minutes);
    }
    return this.report();
  }

  private async sleepUntil(hour: number): Promise<void> {
    const { world } = this.person;
    const time = new Date(this.begin);
    time.setDate(time.getDate() + this.day - 1);
    const left = time.setHours(hour) - world.game.now;
    if (left <= 0) return;
    await world.pass(left);
    await world.reconnect();
  }

  private async visit(minutes: number): Promise<void> {
    const { person } = this;
    const end = person.world.game.now + minutes * MINUTE;
    this.choice.newVisit();
    await this.doChores();
    while (person.world.game.now < end && !isLockedOut()) {
      const chapter = this.choice.next();
      if (!chapter) break;
      const strength = growth();
      const isWon = await fight(chapter, person);
      if (isWon && chapter.type === ChapterType.Main) {
        this.conquests.push(`${chapter.id} with ${strength}`);
      }
      this.choice.note(chapter, isWon);
      if (isWon) this.won++;
      else this.lost++;
      await this.doChores();
    }
  }

  /** Does everything except battles. */
  private async doChores(): Promise<void> {
    const { person } = this;
    if (!person.habits.onlyFights) {
      await person.follow(GIFTS);
      await visitArena(person);
      await visitGuild(person);
      await person.follow(SHOPPING);
    }
    await person.follow(ORDER);
    await person.follow(GROWTH);
    await person.follow(ORDER);
  }

  /** Paying players have looked at the offers before. */
  private async pay(): Promise<void> {
    const { habits, world } = this.person;
    for (const id of habits.payments?.[this.day] ?? []) {
      await this.person.act(() => PayMrg.ins.pay(id));
      await world.pass(PAYING);
    }
  }

  private report(): DayReport {
    const now = possessions();
    const news = [...now].filter(name => !this.owned.has(name));
    this.owned = now;
    const { lacking, gold } = wants();
    return {
      day: this.day,
      chapter: PlayerMrg.ins.chapter.id,
      growth: growth(),
      conquests: this.conquests.splice(0),
      gold: BagMrg.ins.getCount(ItemId.Gold),
      goldWanted: gold,
      diamonds: BagMrg.ins.getCount(ItemId.Diamond),
      news,
      lacking,
      won: this.won,
      lost: this.lost,
      refusals: this.person.refusals.splice(0),
      isLockedOut: isLockedOut(),
    };
  }
}

function isLockedOut(): boolean {
  return CardMrg.ins.slots.some(({ isOpen, card }) => isOpen && !card);
}

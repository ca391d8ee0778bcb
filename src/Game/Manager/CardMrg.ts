import { AbsObject } from '#core/Base/AbsObject';
import { InfoEvent } from '#core/Info/InfoEvent';
import { UIMrg } from '#core/Manager/UIMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { CardCfg } from '../Config/CardCfg';
import { ConstantCfg } from '../Config/ConstantCfg';
import { CardType } from '../Config/Ids/CardType';
import { Constant } from '../Config/Ids/Constant';
import type { JobAdditionData } from '../Config/Item/JobAdditionData';
import { JobAdditionCfg } from '../Config/JobAdditionCfg';
import { CardInfo } from '../Info/CardInfo';
import { CardSlotInfo } from '../Info/CardSlotInfo';
import { bestAddition, countJobs, type JobCounts } from '../Info/jobCounts';
import { UpgradeType } from '../Module/Coms/Growth/UpgradeType';
import type { CardState } from '../Protocol/Card';
import { BagMrg } from './BagMrg';
import type { FlagTab } from './controls';
import { MrgEvent } from './Event/MrgEvent';
import { PlayerMrg } from './PlayerMrg';

/** The player's cards, owned or not, and the line-up that goes into every battle. */
export class CardMrg extends AbsObject {
  private static _ins: CardMrg | null = null;

  /** The roster. Cards and slots live as long as the game; logins change what they hold. */
  readonly items: readonly CardInfo[];
  readonly slots: readonly CardSlotInfo[];
  private jobs: JobCounts = new Map();
  private _redDotState: boolean | null = null;
  private isFlagged = false;
  private tab: FlagTab | null = null;

  static get ins(): CardMrg {
    return (CardMrg._ins ??= new CardMrg());
  }

  constructor() {
    super();
    this.items = CardCfg.ins.getCardIds().map(id => CardInfo.create(id));
    this.slots = (ConstantCfg.ins.getValues(Constant.CardSlots) ?? []).map((_, index) =>
      CardSlotInfo.create(index + 1),
    );
    for (const card of this.items) {
      card.on(InfoEvent.LevelChanged, this.onLevelOrStateChangedHandler, this);
      card.on(InfoEvent.StateChanged, this.onLevelOrStateChangedHandler, this);
    }
    for (const slot of this.slots) slot.on(InfoEvent.StateChanged, this.checkFlag, this);
  }

  init(cards: readonly CardState[]): void {
    for (const card of this.items) card.setLevel(0);
    for (const slot of this.slots) slot.card = null;
    for (const { id, lv, slot } of cards) {
      const card = this.getInfo(id);
      card?.setLevel(lv);
      if (this.slots[slot - 1]) this.slots[slot - 1].card = card;
    }
    BagMrg.ins.on(BagMrg.BagChanged, this.checkRedDot, this);
    BagMrg.ins.on(BagMrg.BagChanged, this.checkFlag, this);
    BagMrg.ins.addCountEvent(BagMrg.GOLD, this.checkRedDot, this);
    PlayerMrg.ins.on(MrgEvent.ChapterChange, this.checkFlag, this);
    this.checkJobs();
    this.checkFlag();
    this.checkRedDot();
    GameClient.ins.onNetCmd(Command.CardBattleResp, this.onBattle, this);
    GameClient.ins.onNetCmd(Command.CardLevelUpgradeResp, this.onUpgrade, this);
    this.emit(MrgEvent.CardStateChange);
  }

  // Cards

  getInfo(cardId: number): CardInfo | null {
    return this.items.find(card => card.cardId === cardId) ?? null;
  }

  isActiveCard(cardId: number): boolean {
    return this.getInfo(cardId)?.own ?? false;
  }

  /** The cards that the player does not own. */
  getNotActiveTowerIds(): number[] {
    return this.items.filter(card => !card.own).map(card => card.cardId);
  }

  private onUpgrade({ id, lv }: Replies[Command.CardLevelUpgradeResp]): void {
    const card = this.getInfo(id);
    if (!card) return;
    card.onUpgrade(lv);
    UIMrg.show('UpgradeSucceed', lv === 1 ? UpgradeType.ACTIVE : UpgradeType.LEVEL);
    if (lv === 1) this.checkFlag();
  }

  // The line-up

  /** The cards that go into a battle, by their slots. */
  getDeployedIds(): number[] {
    return this.slots.flatMap(({ isOpen, card }) => (isOpen && card ? card.cardId : []));
  }

  /**
   * Asks the server to deploy a card, to withdraw one, or to swap two. Returns false if that is impossible: a card can
   * only be deployed while a slot is free, and only be withdrawn from a slot.
   */
  execute(up: CardInfo | null, down: CardInfo | null): boolean {
    const open = this.slots.filter(slot => slot.isOpen);
    const canDeploy = up?.type === CardType.Roster && !up.isBattle && open.some(slot => !slot.card);
    const canWithdraw =
      down?.type === CardType.Roster && down.isBattle && open.some(slot => slot.card === down);
    if (!canDeploy && !canWithdraw) return false;
    return (
      GameClient.ins.send(Command.CardBattleReq, { upId: up?.cardId ?? 0, downId: down?.cardId ?? 0 }) >= 0
    );
  }

  private onBattle({ slots }: Replies[Command.CardBattleResp]): void {
    for (const [index, { id }] of slots.slice(0, this.slots.length).entries()) {
      this.slots[index].card = this.getInfo(id);
    }
    // If a card has only moved to another slot, the change of its old slot has marked it as withdrawn.
    for (const { card } of this.slots) if (card) card.isBattle = true;
    this.checkFlag();
    this.checkJobs();
    this.emit(MrgEvent.CardStateChange);
  }

  // Bonuses for cards of one job

  private checkJobs(): void {
    this.jobs = countJobs(this.slots);
    for (const { isOpen, card } of this.slots) {
      if (isOpen && card) card.jobAddition = bestAddition(card, this.jobs);
    }
  }

  /** The bonus of the job that most deployed cards have. */
  getJobByMaxAmount(): JobAdditionData | null {
    return JobAdditionCfg.ins.getDataByAmount(Math.max(0, ...this.jobs.values()));
  }

  /** The bonus that cards of a job get. */
  getJobAddition(job: number): JobAdditionData | null {
    return JobAdditionCfg.ins.getDataByAmount(this.jobs.get(job) ?? 0);
  }

  // The tab of the main bar

  setBind(tab: FlagTab): void {
    this.tab = tab;
    tab.setReddot(this.redDotState);
    tab.setFlagState(this.isFlagged);
  }

  /** Whether a card can be raised. */
  get redDotState(): boolean {
    return this._redDotState ?? false;
  }

  checkRedDot(): void {
    const state = this.items.some(card => {
      card.checkRedDotState();
      return card.redDotState;
    });
    if (state === this._redDotState) return;
    this._redDotState = state;
    this.tab?.setReddot(state);
    this.emit(MrgEvent.CardStateChange);
  }

  /** Marks the tab while an open slot is empty and there is a card for it, or one that the player can pay for. */
  private checkFlag(): void {
    const isFree = this.slots.some(slot => slot.isOpen && !slot.card);
    const isFlagged = isFree && this.items.some(card => !card.isBattle && (card.own || card.canUpgrade));
    if (isFlagged === this.isFlagged) return;
    this.isFlagged = isFlagged;
    this.tab?.setFlagState(isFlagged);
  }

  private onLevelOrStateChangedHandler(): void {
    this.checkRedDot();
    this.emit(MrgEvent.CardStateChange);
  }
}

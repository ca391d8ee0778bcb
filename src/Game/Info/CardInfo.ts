import { Logger } from '#core/Base/Logger';
import { AbsInfo } from '#core/Info/AbsInfo';
import { InfoEvent } from '#core/Info/InfoEvent';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { LogEventHelper } from '#core/Net/LogEventHelper';
import { CardCfg } from '../Config/CardCfg';
import type { CardData } from '../Config/Item/CardData';
import type { JobAdditionData } from '../Config/Item/JobAdditionData';
import { BagMrg } from '../Manager/BagMrg';
import type { ItemAmount } from './ItemAmount';

/** A card at the level to which its owner has grown it; level 0 is not owned. */
export class CardInfo extends AbsInfo<CardData> {
  private _isBattle = false;
  private _jobAddition: JobAdditionData | null = null;
  private _redDotState: boolean | null = null;

  constructor(cardId: number, level = 0) {
    super(CardCfg.ins.getDataByLevel(cardId, level) ?? CardCfg.ins.getDataByLevel(cardId, 0));
  }

  // Growth

  setLevel(level: number): void {
    const row = CardCfg.ins.getDataByLevel(this.cardId, level);
    if (row) this.init(row);
    else Logger.error(`card ${this.cardId} has no level ${level}`);
  }

  /** The server has raised the card. */
  onUpgrade(level: number): void {
    this.setLevel(level);
    this.emit(InfoEvent.LevelChanged);
  }

  /** Asks for the next level. */
  upgrade(): void {
    if (!this.canUpgrade) return;
    GameClient.ins.send(Command.CardLevelUpgradeReq, { id: this.cardId });
    LogEventHelper.cardUpgrade(this.cardId, this.level + 1);
  }

  get isMaxLevel(): boolean {
    return CardCfg.ins.getDataByLevel(this.cardId, this.level + 1) === null;
  }

  /** Whether the player can pay for the next level. */
  get canUpgrade(): boolean {
    return !this.isMaxLevel && BagMrg.ins.checkUseItems(this.levelUp, false);
  }

  /** Whether the card, once owned, can be raised. */
  get redDotState(): boolean {
    return this._redDotState ?? false;
  }

  checkRedDotState(): void {
    const state = this.own && this.canUpgrade;
    if (state === this._redDotState) return;
    this._redDotState = state;
    this.emit(InfoEvent.RedDotStateChanged);
  }

  // Deployment

  /** Whether it sits in a slot. The slots keep this. */
  get isBattle(): boolean {
    return this._isBattle;
  }

  set isBattle(isBattle: boolean) {
    if (isBattle === this._isBattle) return;
    this._isBattle = isBattle;
    if (!isBattle) this._jobAddition = null;
    this.emit(InfoEvent.StateChanged);
  }

  /** The bonus that it enjoys among deployed cards of its job. */
  get jobAddition(): JobAdditionData | null {
    return this._jobAddition;
  }

  set jobAddition(addition: JobAdditionData | null) {
    if (addition === this._jobAddition) return;
    this._jobAddition = addition;
    this.emit(InfoEvent.JobAdditionChanged);
  }

  // The card

  override get data(): CardData {
    return super.data!;
  }

  get own(): boolean {
    return this.level > 0;
  }

  get cardId(): number {
    return this.data.cardId;
  }

  get type(): number {
    return this.data.type;
  }

  get level(): number {
    return this.data.level;
  }

  get name(): string {
    return this.data.name;
  }

  /** Stands in front of the name on the card's own screen. */
  get aka(): string {
    return this.data.aka;
  }

  get icon(): string {
    return this.data.icon;
  }

  get model(): string {
    return this.data.model ?? '';
  }

  get quality(): number {
    return this.data.quality;
  }

  get job(): readonly number[] {
    return this.data.job;
  }

  get tag(): readonly number[] {
    return this.data.tag;
  }

  get skill(): readonly number[] {
    return this.data.skill;
  }

  /** The price of the next level. It begins with the card's own shard. */
  get levelUp(): ItemAmount {
    return this.data.levelUp;
  }
}

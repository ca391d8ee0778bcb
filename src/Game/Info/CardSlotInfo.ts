import { AbsObject } from '#core/Base/AbsObject';
import { InfoEvent } from '#core/Info/InfoEvent';
import { ConstantCfg } from '../Config/ConstantCfg';
import { Constant } from '../Config/Ids/Constant';
import { PlayerMrg } from '../Manager/PlayerMrg';
import type { CardInfo } from './CardInfo';

/** A place for a card in the player's line-up. */
export class CardSlotInfo extends AbsObject {
  /** The chapter after which it opens; 0 or less for one that is always open. */
  readonly openLevel: number;
  private _card: CardInfo | null = null;

  /** The type is the slot's number, from 1. */
  constructor(readonly type: number) {
    super();
    this.openLevel = ConstantCfg.ins.getValue(Constant.CardSlots, type - 1);
  }

  /** Depends on the chapter of the player on this device, even for the slots of other players. */
  get isOpen(): boolean {
    return this.openLevel <= 0 || this.openLevel < PlayerMrg.ins.chapter.id;
  }

  /** Emits a change if the slot is open, so that it is shown as such. */
  open(): void {
    if (this.isOpen) this.emit(InfoEvent.StateChanged);
  }

  get card(): CardInfo | null {
    return this._card;
  }

  set card(card: CardInfo | null) {
    if (card !== this._card) {
      if (this._card) this._card.isBattle = false;
      if (card) card.isBattle = true;
      this._card = card;
    }
    this.emit(InfoEvent.StateChanged);
  }

  /** Sets a card without emitting an event, for the line-up of another player. */
  setCard(card: CardInfo): void {
    this._card = card;
    card.isBattle = true;
  }
}

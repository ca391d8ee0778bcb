import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { replyTo } from '#core/Net/replyTo';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import type { ArenaState } from '../../Protocol/Arena';

/** A popup over the arena's hall. It shares the hall's state, even if that is sent again after a lost connection. */
export abstract class AbsArenaPopup extends UIPopupPanel<ArenaState> {
  protected abstract refresh(): void;

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    this.follow(GameClient.ins, replyTo(Command.ArenaInfoResp), this.onArenaInfo);
  }

  /** Some popups listen with `onNetCmd`, to hear answers that arrive after they were closed. */
  protected override onDestroy(): void {
    GameClient.ins.targetOff(this);
    super.onDestroy();
  }

  protected override onShow(): void {
    this.refresh();
  }

  private onArenaInfo(state: ArenaState): void {
    this.setData(state);
    this.refresh();
  }
}

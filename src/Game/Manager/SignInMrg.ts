import { AbsObject } from '#core/Base/AbsObject';
import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { LangCfg } from '#core/Config/LangCfg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { SIGN_IN_DAYS, type SignInState, SignInStatus } from '../Protocol/SignIn';
import { MrgEvent } from './Event/MrgEvent';

const CANNOT_TAKE = 1030;

/** The day that the sign-in shows, and how much of it was taken. */
export type SignInfo = Pick<SignInState, 'day' | 'status'>;

/** The sign-in: seven days, each of which can be taken once more for a video. */
export class SignInMrg extends AbsObject {
  private static _ins: SignInMrg | null = null;

  private state: SignInState = { time: 0, day: 0, status: SignInStatus.Open };

  static get ins(): SignInMrg {
    return (SignInMrg._ins ??= new SignInMrg());
  }

  init(state: SignInState): void {
    this.state = state;
    GameClient.ins.onNetCmd(Command.SignInResp, this.onSignIn, this);
    GlobalEventMrg.on(GlobalEvent.NewDay, this.onNewDay, this);
    // After a lost connection the screen may be open.
    this.emit(MrgEvent.SignInStateChange);
  }

  getSignInfo(): SignInfo {
    const { day, status } = this.state;
    return this.isTakenToday || day === SIGN_IN_DAYS
      ? { day, status }
      : { day: day + 1, status: SignInStatus.Open };
  }

  /** Whether the day's reward waits. */
  get redDotState(): boolean {
    return this.getSignInfo().status === SignInStatus.Open;
  }

  signIn(video: boolean): void {
    const { day, status } = this.state;
    const isUsedUp = status === SignInStatus.TakenTwice || (status === SignInStatus.Taken && !video);
    if (isUsedUp && (day === SIGN_IN_DAYS || this.isTakenToday)) {
      GeneralTips.show(LangCfg.ins.getContent(CANNOT_TAKE));
      return;
    }
    GameClient.ins.send(Command.SignInReq, { video: video ? 1 : 0 });
  }

  private get isTakenToday(): boolean {
    return DateTimeUtils.isCurrentDay(this.state.time);
  }

  private onSignIn({ signIn }: Replies[Command.SignInResp]): void {
    this.state = signIn;
    this.emit(MrgEvent.SignInStateChange);
  }

  private onNewDay(): void {
    this.emit(MrgEvent.SignInStateChange);
  }
}

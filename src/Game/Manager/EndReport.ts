import { LangCfg } from '#core/Config/LangCfg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { AlertType, AlertVO } from '#core/Module/Alert/AlertVO';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Requests } from '#core/Net/Protocol';
import { ChapterCfg } from '../Config/ChapterCfg';
import type { LoginRespData } from '../Protocol/Login';
import { leaveBattle } from './leaveBattle';
import { PlayerMrg } from './PlayerMrg';

type Report = Requests[Command.FbEndReq];

/** Seconds without an answer after which the player is asked what to do. */
const PATIENCE = 5;

enum Text {
  NoAnswer = 900004,
  Retry = 900005,
  Leave = 900006,
}

/**
 * Reports the end of a battle to the server until it answers, so that the rewards are not lost with the connection. The
 * server pays for each battle only once, however often its end is reported.
 */
export class EndReport {
  private report: Report | null = null;
  /** The role that has fought. */
  private rid = 0;
  private readonly question = Object.assign(new AlertVO(), {
    type: AlertType.ConfirmAndCancel,
    confirm: () => this.send(),
    cancel: () => this.leave(),
  });

  constructor() {
    GameClient.ins.onNetCmd(Command.LoginResp, this.onLogin, this);
  }

  get isOpen(): boolean {
    return this.report !== null;
  }

  start(report: Report): void {
    this.report = report;
    this.rid = PlayerMrg.ins.rid;
    this.send();
  }

  /** The server has answered. */
  finish(): void {
    this.report = null;
    TimeMrg.timer.removeTarget(this);
    const alert = UIMrg.getPanel('AlertPanel');
    if (alert?.getData() === this.question) UIMrg.close('AlertPanel');
  }

  /** The server has refused the report. */
  onRefused(): void {
    if (!this.report) return;
    const { sid } = this.report;
    this.finish();
    leaveBattle(ChapterCfg.ins.getData(sid)!.type);
  }

  private send(): void {
    if (!this.report) return;
    GameClient.ins.send(Command.FbEndReq, this.report);
    TimeMrg.timer.delayCall(this.ask, this, PATIENCE);
  }

  private onLogin({ rid }: LoginRespData): void {
    if (!this.report) return;
    if (rid === this.rid) this.send();
    else this.finish();
  }

  private ask(): void {
    const text = (id: Text) => LangCfg.ins.getContent(id);
    this.question.content = text(Text.NoAnswer);
    this.question.confirmLabel = text(Text.Retry);
    this.question.cancelLabel = text(Text.Leave);
    UIMrg.show('AlertPanel', this.question);
  }

  /** The report waits for the next login. */
  private leave(): void {
    if (this.report) leaveBattle(ChapterCfg.ins.getData(this.report.sid)!.type);
  }
}

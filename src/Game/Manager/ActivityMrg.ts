import { AbsObject } from '#core/Base/AbsObject';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { ActivityCfg } from '../Config/ActivityCfg';
import type { ActivityType } from '../Config/Ids/ActivityType';
import type { ActivityEntry } from '../Protocol/Activity';
import type { EventControl } from './controls';
import { MrgEvent } from './Event/MrgEvent';

/** Knows which events the server has opened, and shows the buttons that lead to them. */
export class ActivityMrg extends AbsObject {
  private static _ins: ActivityMrg | null = null;

  private open: readonly ActivityEntry[] = [];
  private controls: { type: ActivityType; control: EventControl }[] = [];

  static get ins(): ActivityMrg {
    return (ActivityMrg._ins ??= new ActivityMrg());
  }

  init(open: readonly ActivityEntry[]): void {
    this.setOpen(open);
    GameClient.ins.onNetCmd(Command.ActivityInfoChangeResp, this.onChange, this);
  }

  /** The first open event of a kind, with its end. */
  getActivityInfo(type: ActivityType): ActivityEntry | null {
    return this.open.find(({ id }) => ActivityCfg.ins.getData(id)?.type === type) ?? null;
  }

  isOpen(type: ActivityType): boolean {
    return this.getActivityInfo(type) !== null;
  }

  /** Shows a control only while an event of that kind is open. */
  register(control: EventControl, type: ActivityType): void {
    if (this.controls.some(known => known.control === control && known.type === type)) return;
    this.controls.push({ type, control });
    control.isActivity = this.isOpen(type);
  }

  /** The push lists everything that is open now. */
  private onChange({ sl }: Replies[Command.ActivityInfoChangeResp]): void {
    this.setOpen(sl);
    this.emit(MrgEvent.ActivityChange);
  }

  private setOpen(open: readonly ActivityEntry[]): void {
    this.open = open;
    this.controls = this.controls.filter(({ control }) => control.isValid);
    for (const { type, control } of this.controls) control.isActivity = this.isOpen(type);
  }
}

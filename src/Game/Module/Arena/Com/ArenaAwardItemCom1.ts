import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { UIComponent } from '#core/UI/UIComponent';
import { ComUtils } from '#core/Utils/ComUtils';
import { say } from '#core/Utils/say';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';
import { TaskState } from '../../../Protocol/Arena';
import { ItemCom } from '../../Coms/Item/ItemCom';
import type { ArenaTaskVo } from '../Vo/ArenaTaskVo';

/** A task that brings tokens. */
export class ArenaAwardItemCom1 extends UIComponent {
  private id = 0;
  private readonly awards = this.rows('items/ItemCom', ItemCom);
  private readonly btnReceive = this.part(Button, 'btnReceive');

  protected override onInit(): void {
    this.onClick('btnReceive', this.onTouchReceiveHandler);
  }

  setData({ row, entry }: ArenaTaskVo): void {
    const isTaken = entry.st === TaskState.Taken;
    this.id = row.id;
    this.part(Label, 'txtLabel').text = row.desc;
    this.part(Label, 'count/txtAmount').text = String(entry.c);
    this.part(Label, 'count/txtTotal').text = `/${row.count}`;
    this.awards.fill(row.award);
    this.btnReceive.node.active = entry.st !== TaskState.Running;
    this.btnReceive.interactable = entry.st === TaskState.Done;
    this.part(Label, 'btnReceive/Background/txtLabel').text = say(isTaken ? '已领取' : '领取');
    ComUtils.setGray(this.btnReceive.node, isTaken);
  }

  private onTouchReceiveHandler(): void {
    if (this.btnReceive.interactable) GameClient.ins.send(Command.ArenaTaskAwardReq, { id: this.id });
  }
}

import { ResMrg } from '#core/Manager/ResMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { UIComponent } from '#core/UI/UIComponent';
import { ComUtils } from '#core/Utils/ComUtils';
import { say } from '#core/Utils/say';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';
import { ProgressBar } from '#engine/Widgets/ProgressBar';
import { Sprite } from '#engine/Widgets/Sprite';
import { ArenaCfg } from '../../../Config/ArenaCfg';
import type { ArenaData } from '../../../Config/Item/ArenaData';
import { ItemCom } from '../../Coms/Item/ItemCom';

export enum GradeState {
  Ahead = 0,
  /** Its award waits. */
  Reached,
  Taken,
}

const LABELS = ['未达成', '领取', '已领取'];

/** A grade with the player's way through it and its award. */
export class ArenaStageItemCom extends UIComponent {
  private _data!: ArenaData;
  private readonly awards = this.rows('items/layout/items/ItemCom', ItemCom);
  private readonly btnReceive = this.part(Button, 'items/btnReceive');

  protected override onInit(): void {
    this.onClick('items/btnReceive', this.onTouchReceiveHandler);
    this.setState(GradeState.Ahead);
  }

  protected override onLang(): void {
    if (this._data) this.part(Label, 'txtName').text = ArenaCfg.ins.getName(this._data.grade);
  }

  get data(): ArenaData {
    return this._data;
  }

  setData(row: ArenaData): void {
    this._data = row;
    this.onLang();
    ResMrg.loadSprite(this.part(Sprite, 'imgStage'), ArenaCfg.ins.getIcon(row.grade));
    this.part(Label, 'items/layout/ratio/txtRatio').text = `+${row.incomePer}%`;
    this.node('items/layout/ratio').active = row.incomePer > 0 && ArenaCfg.ins.isFirstGradeInStage(row);
    this.node('progressBar').active = row !== ArenaCfg.ins.list.at(-1);
    this.awards.fill(row.achieve);
  }

  setAp(ap: number): void {
    this.part(ProgressBar, 'progressBar').progress = ArenaCfg.ins.getProgress(this._data.grade, ap);
  }

  setState(state: GradeState): void {
    const isAhead = state === GradeState.Ahead;
    this.part(Label, 'items/btnReceive/Background/Label').text = say(LABELS[state]);
    this.btnReceive.interactable = state === GradeState.Reached;
    this.btnReceive.node.active = state !== GradeState.Taken;
    this.node('items/received').active = state === GradeState.Taken;
    ComUtils.setGray(this.btnReceive.node, isAhead);
    ComUtils.setGray(this.node('items'), isAhead, false);
  }

  private onTouchReceiveHandler(): void {
    if (!this.btnReceive.interactable) return;
    GameClient.ins.send(Command.ArenaGradeAwardReq, { grade: this._data.grade });
  }
}

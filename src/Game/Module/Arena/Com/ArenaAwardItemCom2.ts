import { SoundMrg } from '#core/Manager/SoundMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { UIComponent } from '#core/UI/UIComponent';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';
import { TaskState } from '../../../Protocol/Arena';
import { ItemCom } from '../../Coms/Item/ItemCom';
import type { ArenaTaskVo } from '../Vo/ArenaTaskVo';

/** A task of the season. The whole row is its button. */
export class ArenaAwardItemCom2 extends UIComponent {
  private id = 0;
  private readonly awards = this.rows('items/ItemCom', ItemCom);
  private readonly button = this.part(Button);

  protected override onInit(): void {
    this.on(TouchType.End, this.onTouchHandler, this);
  }

  setData({ row, entry }: ArenaTaskVo): void {
    this.id = row.id;
    this.part(Label, 'txtLabel').text = row.desc;
    this.awards.fill(row.award);
    for (const cell of this.awards.items) cell.setChecked(entry.st === TaskState.Taken);
    this.button.interactable = entry.st === TaskState.Done;
    this.node('redot').active = entry.st === TaskState.Done;
  }

  private onTouchHandler(): void {
    if (!this.button.interactable) return;
    SoundMrg.click();
    GameClient.ins.send(Command.ArenaTaskAwardReq, { id: this.id });
  }
}

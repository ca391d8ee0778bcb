import { type PanelName, UIMrg } from '#core/Manager/UIMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { Color } from '#engine/Math/Color';
import { Label } from '#engine/Widgets/Label';
import { ActionOpenCfg } from '../../../Config/ActionOpenCfg';
import type { StrongerData } from '../../../Config/Item/StrongerData';
import { PlayerMrg } from '../../../Manager/PlayerMrg';

const OPEN = Color.fromHex('#454477');
const CLOSED = Color.fromHex('#CFD4EE');

/** A way to become stronger, which leads there once its feature is open. */
export class StrongerCom extends UIComponent {
  private row!: StrongerData;

  protected override onInit(): void {
    this.onClick('go', this.onTouchGo);
  }

  setData(row: StrongerData): void {
    this.row = row;
    const isOpen = ActionOpenCfg.ins.getOpenLevel(row.actionId) < PlayerMrg.ins.chapter.id;
    const name = this.part(Label, 'txtName');
    name.text = `[${row.name}]`;
    name.node.color = isOpen ? OPEN : CLOSED;
    this.node('go').active = isOpen;
    this.node('lock').active = !isOpen;
    this.part(Label, 'lock/txtCondition').text = ActionOpenCfg.ins.getTips(row.actionId);
  }

  private onTouchGo(): void {
    UIMrg.close('StrongerPanel');
    UIMrg.show(this.row.jump as PanelName);
  }
}

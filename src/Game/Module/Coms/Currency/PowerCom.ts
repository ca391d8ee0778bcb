import { InfoEvent } from '#core/Info/InfoEvent';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { MathUtils } from '#core/Utils/MathUtils';
import { Label } from '#engine/Widgets/Label';
import { ConstantCfg } from '../../../Config/ConstantCfg';
import { Constant } from '../../../Config/Ids/Constant';
import { PlayerMrg } from '../../../Manager/PlayerMrg';
import { PrivilegeMrg } from '../../../Manager/PrivilegeMrg';
import { PropertyItemCom } from './PropertyItemCom';

/** The player's stamina, how much of it there can be, and when the next point comes back. */
export class PowerCom extends PropertyItemCom {
  private readonly txtTime = this.part(Label, 'txtTime');

  protected override onInit(): void {
    super.onInit();
    PrivilegeMrg.ins.on(InfoEvent.PowerMaxChange, this.showValue, this);
    TimeMrg.timer.add(this.showTime, this, 1);
    this.showTime();
  }

  protected override onDestroy(): void {
    PrivilegeMrg.ins.targetOff(this);
    super.onDestroy();
  }

  protected override format(value: number): string {
    const most = ConstantCfg.ins.getValue(Constant.MostPower) + PrivilegeMrg.ins.getPowerMaxAdd();
    return `${MathUtils.convertToUnits(value)}/${most}`;
  }

  private showTime(): void {
    const left = PlayerMrg.ins.powerRecoverTime - TimeMrg.serverTime;
    this.txtTime.node.active = left > 0;
    if (left > 0) this.txtTime.text = DateTimeUtils.formatCountdown(left);
  }
}

/*
 * Shows the holder of a guild office by name and figure, or the seat as vacant.
 */
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { FashionCfg } from '../../../../Config/FashionCfg';
import type { GangMember } from '../../../../Protocol/Gang';
import { ExpoCom } from '../../Com/Hall/ExpoCom';

/** The seat of an office, and who holds it. */
export class GangChairmanItemCom extends UIComponent {
  private readonly actor = this.addCom(ExpoCom.create(this.node('actor')));

  /**
   * Without an argument, or with undefined, member becomes null: the name gives way to the vacancy
   * text and the actor gets null as its model.
   */
  setData(member: GangMember | null = null): void {
    this.part(Label, 'txtName').text = member?.name ?? say('虚位以待');
    this.actor.setModel(member && FashionCfg.ins.getShowModel(member.fashion));
  }
}

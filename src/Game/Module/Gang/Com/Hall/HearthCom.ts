import { UIComponent } from '#core/UI/UIComponent';
import { FashionCfg } from '../../../../Config/FashionCfg';
import { MrgEvent } from '../../../../Manager/Event/MrgEvent';
import { GangMrg } from '../../../../Manager/GangMrg';
import { PlayerMrg } from '../../../../Manager/PlayerMrg';
import type { GangMember } from '../../../../Protocol/Gang';
import { ExpoCom } from './ExpoCom';

/** Those who stand around the hearth: the player, and whoever of the others is there, officers first. */
export class HearthCom extends UIComponent {
  private readonly guests = this.view.children.map(place => this.addCom(ExpoCom.create(place)));

  protected override onInit(): void {
    this.follow(GangMrg.ins, MrgEvent.GangMemberChange, this.refresh);
  }

  protected override onShow(): void {
    this.refresh();
  }

  private refresh(): void {
    const present = [...(GangMrg.ins.members ?? [])].filter(({ on }) => on).sort(byOffice);
    for (const [index, guest] of this.guests.entries()) {
      const member = present[index];
      guest.setModel(member ? FashionCfg.ins.getShowModel(member.fashion) : null);
    }
  }
}

function byOffice(a: GangMember, b: GangMember): number {
  const { rid } = PlayerMrg.ins;
  return Number(b.rid === rid) - Number(a.rid === rid) || b.job - a.job;
}

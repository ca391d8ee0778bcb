/*
 * Creates the cells of a long list from the 'Item' template, switches the member menu on in each
 * as it is made, and fills it with a member whenever it is shown.
 */
import type { Node } from '#engine/Scene/Node';
import type { GangMember } from '../../../../Protocol/Gang';
import { LongListCom } from '../../../Coms/LongListCom';
import { GangMemberItemCom } from './GangMemberItemCom';

/** All members of the guild, with the menu for each. */
export class GangMemberListCom extends LongListCom<GangMember, GangMemberItemCom> {
  protected override readonly templateName = 'Item';

  protected override createCell(view: Node): GangMemberItemCom {
    const cell = GangMemberItemCom.create(view);
    cell.hasMenu = true;
    return cell;
  }

  protected override showCell(cell: GangMemberItemCom, member: GangMember): void {
    cell.setData(member);
  }
}

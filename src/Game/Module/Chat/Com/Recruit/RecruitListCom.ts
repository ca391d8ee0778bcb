import type { Node } from '#engine/Scene/Node';
import type { TeamRecruit } from '../../../../Protocol/Team';
import { LongListCom } from '../../../Coms/LongListCom';
import { ChatRecruitItemCom } from './ChatRecruitItemCom';

/** The notices of teams. There can be many, each with all its heroes. */
export class RecruitListCom extends LongListCom<TeamRecruit, ChatRecruitItemCom> {
  protected override readonly templateName = 'RecruitItem';

  protected createCell(view: Node): ChatRecruitItemCom {
    return ChatRecruitItemCom.create(view);
  }

  protected showCell(cell: ChatRecruitItemCom, recruit: TeamRecruit): void {
    cell.setData(recruit);
  }
}

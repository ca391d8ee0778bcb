import { ChatChannel } from '#core/Net/Command';
import { UIComponent } from '#core/UI/UIComponent';
import { ScrollView } from '#engine/Widgets/ScrollView';
import { ChatMrg } from '../../../../Manager/ChatMrg';
import { MrgEvent } from '../../../../Manager/Event/MrgEvent';
import { TeamMrg } from '../../../../Manager/TeamMrg';
import { SCROLL } from '../Talk/TalkCom';
import { RecruitListCom } from './RecruitListCom';

/** The page with the teams that look for a partner, the newest last. */
export class RecruitPanel extends UIComponent {
  private readonly list = this.addCom(RecruitListCom.create(this.node('scrollView')));

  protected override onInit(): void {
    this.follow(TeamMrg.ins, MrgEvent.RecruitChange, this.draw);
  }

  protected override onShow(): void {
    this.draw();
  }

  protected override onActive(): void {
    this.draw();
  }

  private draw(): void {
    if (!this.view.live) return;
    const notices = (ChatMrg.ins.getMsgByChannel(ChatChannel.Recruit) ?? []).flatMap(
      ({ data }) => data ?? [],
    );
    this.list.setList(notices);
    this.node('empty').active = notices.length === 0;
    this.delayCall(SCROLL.delay, this.scrollToEnd);
  }

  private scrollToEnd(): void {
    this.part(ScrollView, 'scrollView').scrollToBottom(SCROLL.time);
  }
}

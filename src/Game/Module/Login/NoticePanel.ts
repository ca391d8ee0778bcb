import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import type { LoginNotice } from '../../Protocol/LoginCentre';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    NoticePanel: NoticePanel;
  }
}

/** The notice of the login centre; a touch closes it. */
export class NoticePanel extends UIPanel<LoginNotice> {
  static override readonly RES = new UIViewRes('NoticeView', 'Login', UILayer.PopLayer);

  static {
    ClassUtils.register('NoticePanel', this);
  }

  protected override onShow(): void {
    const notice = this.getData();
    this.part(Label, 'root/scrollView/view/content/notice').text = say(notice ? notice.content : '暂无公告');
  }

  protected override onTouchEvenHandler(event: SceneTouch): void {
    if (event.type === TouchType.End) UIMrg.close(this);
  }
}

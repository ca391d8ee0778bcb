/*
 * Shows one row for each mail that MailMrg holds, and draws the whole list again on showing and at
 * each MailChange. The buttons and rows only call MailMrg, so the panel keeps no mail state of its
 * own. A touched row also opens its letter in ReadMailPanel.
 */
import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { MailMrg } from '../../Manager/MailMrg';
import { MailItemCom } from './Com/MailItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    MailPanel: MailPanel;
  }
}

/** The player's mailbox. */
export class MailPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('MailView', 'Mail', UILayer.FuncLayer);

  private readonly mails = this.rows(
    'root/scrollView/view/content/MailItem',
    MailItemCom,
    this.onTouchItemHandler,
  );

  static {
    ClassUtils.register('MailPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    this.onClick('root/bottom/btnDelete', () => MailMrg.ins.deleteAll());
    this.onClick('root/bottom/btnReceive', () => MailMrg.ins.extractAll());
    this.follow(MailMrg.ins, MrgEvent.MailChange, this.refresh);
  }

  protected override onShow(): void {
    this.refresh();
  }

  private refresh(): void {
    // Without a list the mailbox counts as empty: the sign for it appears and the bottom buttons
    // go.
    const mails = MailMrg.ins.list ?? [];
    this.mails.fill(mails);
    this.node('root/empty').active = mails.length === 0;
    this.node('root/bottom').active = mails.length > 0;
  }

  private onTouchItemHandler({ info }: MailItemCom): void {
    // Both calls get the same mail; ReadMailPanel later looks for its id in the list.
    MailMrg.ins.openMail(info);
    UIMrg.show('ReadMailPanel', info);
  }
}

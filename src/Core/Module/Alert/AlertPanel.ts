import { runSafely } from '#engine/Base/reportError';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { SoundMrg } from '../../Manager/SoundMrg';
import { UIMrg } from '../../Manager/UIMrg';
import { UILayer } from '../../UI/UILayer';
import { UIPanel } from '../../UI/UIPanel';
import { UIViewRes } from '../../UI/UIViewRes';
import { ClassUtils } from '../../Utils/ClassUtils';
import { say } from '../../Utils/say';
import { AlertType, type AlertVO } from './AlertVO';

/** Distance of two buttons from the middle, as a share of the dialog's width. */
const BUTTON_OFFSET = 0.197;

declare module '../../Manager/UIMrg' {
  interface Panels {
    AlertPanel: AlertPanel;
  }
}

/** The confirm dialog with one or two buttons. */
export class AlertPanel extends UIPanel<AlertVO> {
  static override readonly RES = new UIViewRes('AlertView', 'Tips', UILayer.TipsLayer);

  protected readonly titlePath: string = 'root/txtTitle';
  protected readonly contentPath: string = 'root/txtContent';
  private readonly root = this.node('root');
  private txtTitle!: Label;
  private txtContent!: RichText;
  private readonly btnConfirm = this.node('root/bottom/btnConfirm');
  private readonly btnCancel = this.node('root/bottom/btnCancel');
  /** Counts the questions, to notice when an answer has already asked the next one. */
  private questions = 0;

  static {
    ClassUtils.register('AlertPanel', this);
  }

  protected override onInit(): void {
    this.txtTitle = this.part(Label, this.titlePath);
    this.txtContent = this.part(RichText, this.contentPath);
    this.btnConfirm.on(TouchType.End, this.onTouchConfirmHandler, this);
    this.btnCancel.on(TouchType.End, this.onTouchCancelHandler, this);
  }

  protected override onShow(): void {
    this.draw(this.getData());
  }

  /** A question that is asked while another one is shown replaces it. */
  protected override onDataChanged(data: AlertVO | null): void {
    this.questions++;
    if (this.isShow) this.draw(data);
  }

  protected draw(vo: AlertVO | null): void {
    if (!vo) return;
    this.txtTitle.node.active = vo.title !== '';
    this.txtTitle.text = vo.title;
    this.txtContent.text = `<b>${vo.content}</b>`;
    this.part(Label, 'root/bottom/btnConfirm/Background/txtLabel').text = vo.confirmLabel || say('确定');
    this.part(Label, 'root/bottom/btnCancel/Background/txtLabel').text = vo.cancelLabel || say('取消');

    const isSingle = vo.type === AlertType.Confirm || vo.type === AlertType.Cancel;
    const offset = isSingle ? 0 : BUTTON_OFFSET * this.root.width;
    this.btnConfirm.active = vo.type !== AlertType.Cancel;
    this.btnCancel.active = vo.type !== AlertType.Confirm;
    this.btnConfirm.x = offset;
    this.btnCancel.x = -offset;
  }

  protected onTouchConfirmHandler(): void {
    const vo = this.getData();
    this.answer(vo?.type === AlertType.Cancel ? null : vo?.confirm);
  }

  private onTouchCancelHandler(): void {
    const vo = this.getData();
    this.answer(vo?.type === AlertType.Confirm ? null : vo?.cancel);
  }

  private answer(callback: AlertVO['confirm'] | undefined): void {
    const asked = this.questions;
    runSafely(() => callback?.(this.getData()?.data ?? null));
    SoundMrg.click();
    if (this.questions === asked) UIMrg.close(this);
  }
}

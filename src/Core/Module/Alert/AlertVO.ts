export enum AlertType {
  Confirm = 0,
  Cancel = 1,
  ConfirmAndCancel = 2,
}

/** A question to the player. */
export class AlertVO<Data = any> {
  /** No title line when empty. */
  title = '';
  /** Rich text. */
  content = '';
  type = AlertType.Confirm;
  /** Passed to the callbacks. */
  data: Data | null = null;
  /** "确定" when empty. */
  confirmLabel = '';
  /** "取消" when empty. */
  cancelLabel = '';
  confirm: ((data: Data | null) => void) | null = null;
  cancel: ((data: Data | null) => void) | null = null;

  clear(): void {
    Object.assign(this, new AlertVO());
  }

  destroy(): void {
    this.clear();
  }
}

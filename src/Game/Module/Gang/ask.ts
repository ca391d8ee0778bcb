import { UIMrg } from '#core/Manager/UIMrg';
import { AlertType, AlertVO } from '#core/Module/Alert/AlertVO';
import { say } from '#core/Utils/say';

/** Asks a member before something is done; without anything to do it only tells. `content` is rich text. */
export function ask(content: string, confirm: (() => void) | null = null, look: Partial<AlertVO> = {}): void {
  const type = confirm ? AlertType.ConfirmAndCancel : AlertType.Confirm;
  UIMrg.show(
    'AlertPanel',
    Object.assign(new AlertVO(), { title: say('提示'), content, type, confirm }, look),
  );
}

import { Label } from '#engine/Widgets/Label';
import { ActionOpenCfg } from '../../../../Config/ActionOpenCfg';
import { FeatureId } from '../../../../Config/Ids/FeatureId';
import { ActionOpenMrg } from '../../../../Manager/ActionOpenMrg';
import { ChatChannelPanel } from './ChatChannelPanel';

/** The page on which players of all servers talk. Newcomers listen until they have come a little further. */
export class CrossPanel extends ChatChannelPanel {
  protected override onShow(): void {
    super.onShow();
    const isOpen = ActionOpenMrg.ins.isOpen(FeatureId.Chat);
    for (const name of ['txtEditBox', 'btnSend']) this.node(`input/${name}`).active = isOpen;
    const txtDesc = this.part(Label, 'input/txtDesc');
    txtDesc.node.active = !isOpen;
    if (!isOpen) txtDesc.text = ActionOpenCfg.ins.getTips(FeatureId.Chat);
  }
}

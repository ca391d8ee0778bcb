import { AlertPanel } from '#core/Module/Alert/AlertPanel';
import type { AlertVO } from '#core/Module/Alert/AlertVO';
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { RichText } from '#engine/Widgets/RichText';
import { Toggle } from '#engine/Widgets/Toggle';
import { EntryCfg } from '../../Config/EntryCfg';
import type { FabaoInfo } from '../../Info/FabaoInfo';
import { HeroMrg } from '../../Manager/HeroMrg';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    FabaoRefineAlertPanel: FabaoRefineAlertPanel;
  }
}

/** Asks before something special is refined away, until the player has enough of the question. */
export class FabaoRefineAlertPanel extends AlertPanel {
  static override readonly RES = new UIViewRes('FabaoRefineAlertView', 'Fabao', UILayer.TipsLayer);

  protected override readonly titlePath = 'root/title/txtTitle';
  protected override readonly contentPath = 'root/layout/txtContent';

  static {
    ClassUtils.register('FabaoRefineAlertPanel', this);
  }

  protected override draw(vo: AlertVO<FabaoInfo> | null): void {
    super.draw(vo);
    this.part(Toggle, 'root/toggle').checked = !HeroMrg.ins.fabaoRefineAlert;
    const entries = (vo?.data?.ext?.nrfId2 ?? []).map(
      id => `<img src='flag1'/><color=#D536AC>${EntryCfg.ins.getData(id)?.name ?? ''}</c>`,
    );
    this.part(RichText, 'root/layout/txtEntrys').text =
      entries.length > 0 ? `<b>${say('当前：')}\n${entries.join('\n')}</b>` : '';
  }

  protected override onTouchConfirmHandler(): void {
    const isSilent = this.part(Toggle, 'root/toggle').checked;
    super.onTouchConfirmHandler();
    HeroMrg.ins.fabaoRefineAlert = !isSilent;
  }
}

import { LangCfg } from '#core/Config/LangCfg';
import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { Label } from '#engine/Widgets/Label';
import type { PauseOrExitVo } from './Vo/PauseOrExitVo';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    PausePanel: PausePanel;
  }
}

const TEXTS = {
  'root/txtTitle': 201500,
  'root/btnContinue/Background/txtLabel': 201501,
  'root/btnExit/Background/txtLabel': 201502,
  'root/New Label': 201503,
  'root/New Label copy': 201504,
} as const;

/** The battle stands still until the player has decided whether to go on. */
export class PausePanel extends UIPanel<PauseOrExitVo> {
  static override readonly RES = new UIViewRes('PauseView', 'Battle', UILayer.PopLayer);

  static {
    ClassUtils.register('PausePanel', this);
  }

  protected override onInit(): void {
    this.onClick('root/btnContinue', this.onContinue);
    this.onClick('root/btnExit', this.onExit);
  }

  protected override onLang(): void {
    for (const [path, id] of Object.entries(TEXTS)) this.part(Label, path).text = LangCfg.ins.getContent(id);
  }

  private onContinue(): void {
    this.answer(false);
  }

  private onExit(): void {
    this.answer(true);
  }

  private answer(isLeaving: boolean): void {
    const vo = this.getData();
    vo?.callback.call(vo.target, isLeaving);
    UIMrg.close(this);
  }
}

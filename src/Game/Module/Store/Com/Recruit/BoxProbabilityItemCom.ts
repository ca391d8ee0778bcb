import { LangCfg } from '#core/Config/LangCfg';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { assets } from '#engine/Assets/assets';
import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';
import { LabelOutline } from '#engine/Widgets/LabelOutline';
import { QualityCfg } from '../../../../Config/QualityCfg';

/** How likely a draw yields things of one kind and quality. */
export class BoxProbabilityItemCom extends UIComponent {
  private readonly imgType = this.node('imgType');
  private entry: readonly string[] = [];
  private quality = 0;
  private badge: Node | null = null;

  protected override onLang(): void {
    if (this.entry.length > 0) this.showWords();
  }

  setData(entry: readonly string[]): void {
    this.entry = entry;
    this.part(Label, 'txtProbability').text = entry[2];
    this.showWords();
    this.showQuality(Number(entry[0]));
  }

  private showQuality(quality: number): void {
    if (quality === this.quality) return;
    this.quality = quality;
    this.badge?.destroy();
    this.badge = null;
    assets.load('prefab', `Prefab/UI/Shop/${quality}`, (_error, prefab) => {
      if (!prefab || !this.isValid || quality !== this.quality) return;
      this.badge?.destroy();
      this.badge = prefab.instantiate();
      this.imgType.addChild(this.badge);
      this.showWords();
    });
  }

  private showWords(): void {
    this.part(Label, 'txtType').text = say(this.entry[1]);
    const label = this.badge?.find('txtLabel');
    const row = QualityCfg.ins.getData(this.quality);
    // The lowest badge has words of its own.
    if (!label || !row || this.quality <= 1) return;
    label.getComponent(Label)!.text = LangCfg.ins.getConfContent(row.langEquipQualityId, row.cardQuality);
    label.getComponent(LabelOutline)!.color = row.otherColor[0];
  }
}

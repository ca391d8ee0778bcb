import { LangCfg } from '#core/Config/LangCfg';
import { ResMrg } from '#core/Manager/ResMrg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { QualityCfg } from '../../../Config/QualityCfg';
import type { FabaoInfo } from '../../../Info/FabaoInfo';
import { HeroMrg } from '../../../Manager/HeroMrg';
import { currentEntries, NO_ENTRIES } from './entryLines';
import { FabaoCitiaoCom } from './FabaoCitiaoCom';
import { FabaoItemCom } from './FabaoItemCom';

/** A piece of equipment with all that it gives. Tells by `Click` that the player wants it put on. */
export class FabaoInfoCom extends UIComponent {
  info: FabaoInfo | null = null;
  private readonly cell = this.addCom(FabaoItemCom.create(this.node('item/head/ItemCom')));
  private readonly entries = this.rows('item/citiao/layout/ItemCom', FabaoCitiaoCom);

  protected override onInit(): void {
    this.getNode('item/btnWear')?.on(TouchType.End, this.onTouchWearHandler, this);
  }

  /** Without a piece the card is hidden. An arrow shows that it is better than the other one. */
  setInfo(info: FabaoInfo | null, other: FabaoInfo | null = null): void {
    this.info = info;
    this.active = info !== null;
    if (!info) return;
    this.drawHead(info);
    this.drawAttribute(info, other);
    const lines = currentEntries(info);
    this.entries.fill(lines.length > 0 ? lines : NO_ENTRIES);
  }

  private drawHead(info: FabaoInfo): void {
    const { name, level, quality } = info;
    const row = QualityCfg.ins.getData(quality);
    this.cell.info = info;
    ResMrg.loadSprite(this.part(Sprite, 'item'), `/Atlas/FaBao/quality${quality}`, true);
    this.part(Label, 'item/head/level/txtLevel').text = String(level);
    const txtName = this.part(Label, 'item/head/txtName');
    const txtQuality = this.part(Label, 'item/head/quality/txtQuality');
    txtName.text = name;
    txtQuality.text = row?.equipQuality ?? '';
    if (row) for (const { node } of [txtName, txtQuality]) node.color = row.equipColor[0];
  }

  private drawAttribute({ levelData }: FabaoInfo, other: FabaoInfo | null): void {
    const row = HeroMrg.ins.getAttrData(levelData);
    this.node('item/head/attr').active = row !== null;
    this.node('item/head/txtAttr').active = row !== null;
    const attribute = row?.attr as 'atk' | 'dex';
    const value = levelData?.[attribute] ?? 0;
    this.node('item/head/arrow').active =
      row !== null && other !== null && value > (other.levelData?.[attribute] ?? 0);
    if (!row) return;
    ResMrg.loadSprite(this.part(Sprite, 'item/head/attr/imgAttrIcon'), `Atlas/Attr/${row.icon}`);
    this.part(Label, 'item/head/attr/txtAttrName').text = LangCfg.ins.getConfContent(
      row.langNameId,
      row.name,
    );
    this.part(Label, 'item/head/txtAttr').text = String(value);
  }

  private onTouchWearHandler(): void {
    SoundMrg.click();
    this.emit(UIEvent.Click, this);
  }
}

import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { pulse } from '#engine/Motion/pulse';
import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { AttrCfg } from '../../../Config/AttrCfg';
import type { AttrData } from '../../../Config/Item/AttrData';

/** An attribute with its value and, where the next step changes it, the value after that. */
export class AttributeCom extends UIComponent {
  private readonly imgIcon = this.part(Sprite, 'imgIcon');
  private readonly txtName = this.part(Label, 'layout/cur/txtName');
  private readonly txtValue = this.part(Label, 'layout/cur/txtValue');
  private readonly layout = this.node('layout');
  private readonly next = this.node('layout/next');
  private readonly txtNext = this.part(Label, 'layout/next/txtValue');
  private restScale = 1;

  private shown: AttrData | null = null;
  private value: number | null = null;

  constructor(
    view: Node,
    /** Without it the view's own picture stays. */
    private readonly autoIcon = true,
  ) {
    super(view);
  }

  protected override onInit(): void {
    this.restScale = this.imgIcon.node.scale;
  }

  protected override onDestroy(): void {
    if (!this.next.parent) this.next.destroy();
    super.clear();
    super.onDestroy();
  }

  /** Shows an attribute by its field; one that is not shown anywhere changes nothing. */
  setData(attr: string, value: number, next?: number): void {
    const row = AttrCfg.ins.getShowAttrData(attr);
    if (row) this.setAttrData(row, value, next);
  }

  setAttrData(row: AttrData, value: number, next?: number): void {
    if (row !== this.shown || value !== this.value) {
      this.txtValue.text = value > 0 ? value + row.unitName : '';
    }
    if (row !== this.shown) this.showName(row);
    if (value !== this.value) {
      if (this.value !== null) pulse(this.imgIcon.node, 1.2, this.restScale);
      this.value = value;
    }
    this.showNext(row, next && next !== value ? next : null);
  }

  /** Forgets the value, so that another one comes without a pulse. The listeners stay. */
  override clear(): void {
    this.value = null;
  }

  private showName(row: AttrData): void {
    this.shown = row;
    this.txtName.text = row.name;
    if (this.autoIcon) ResMrg.loadSpriteByAtlas(this.imgIcon, 'Atlas/Attr/AutoAtlas', row.icon);
  }

  private showNext(row: AttrData, next: number | null): void {
    if (next === null) this.next.removeFromParent();
    else {
      this.txtNext.text = next + row.unitName;
      if (!this.next.parent) this.layout.addChild(this.next);
    }
  }
}

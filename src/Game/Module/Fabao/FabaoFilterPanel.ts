import { SoundMrg } from '#core/Manager/SoundMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import type { Node } from '#engine/Scene/Node';
import { cloneNode } from '#engine/Scene/Prefab';
import { TouchType } from '#engine/Touch/SceneTouch';
import type { ItemData } from '../../Config/Item/ItemData';
import { ItemCfg } from '../../Config/ItemCfg';
import { FabaoFilterItemCom } from './Com/FabaoFilterItemCom';
import type { FabaoFilterVo } from './Vo/FabaoFilterVo';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    FabaoFilterPanel: FabaoFilterPanel;
  }
}

/** Seconds for which the player still sees the choice. */
const CLOSE_TIME = 0.1;

/** The kinds of equipment, of which the bag shows one or all. It opens under its button. */
export class FabaoFilterPanel extends UIPopupPanel<FabaoFilterVo> {
  static override readonly RES = new UIViewRes('FabaoFilterView', 'Fabao', UILayer.TopLayer);

  private selected!: FabaoFilterItemCom;

  static {
    ClassUtils.register('FabaoFilterPanel', this);
  }

  protected override onInit(): void {
    const [item, line] = ['root/Item', 'root/Line'].map(path => this.node(path));
    for (const template of [item, line]) template.removeFromParent();
    this.selected = this.addItem(item, null);
    this.selected.selected = true;
    for (const row of ItemCfg.ins.fabaoKinds.values()) {
      this.node('root').addChild(cloneNode(line));
      this.addItem(item, row);
    }
    for (const template of [item, line]) template.destroy();
  }

  private addItem(template: Node, row: ItemData | null): FabaoFilterItemCom {
    const item = FabaoFilterItemCom.create(cloneNode(template));
    if (row) item.data = row;
    item.on(TouchType.End, this.onTouchItemHandler, this);
    return this.addCom(item, this.node('root'));
  }

  protected override onShow(): void {
    this.place();
  }

  /** A change of the window moves the button. */
  protected override onUpdate(): void {
    this.place();
  }

  private place(): void {
    const { button } = this.getData()!;
    const { x, y } = this.view.toLocal(button.toWorld({ x: 0, y: button.height }));
    this.node('root').setPosition(x, y);
  }

  private onTouchItemHandler(item: FabaoFilterItemCom): void {
    if (item === this.selected) return;
    this.selected.selected = false;
    item.selected = true;
    this.selected = item;
    SoundMrg.click();
    this.getData()!.callback(item.data);
    this.closeAfter(CLOSE_TIME);
  }
}

import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { ComUtils } from '#core/Utils/ComUtils';
import type { Vec2 } from '#engine/Math/Vec2';
import { glide } from '#engine/Motion/glide';
import type { Node } from '#engine/Scene/Node';
import { cloneNode } from '#engine/Scene/Prefab';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { Alignment } from '#engine/Widgets/Alignment';
import type { ComboBoxData } from './ComboBoxData';
import { ComboBoxMenuItemCom } from './ComboBoxMenuItemCom';

const OPEN_TIME = 0.2;

/** The lines of a combo box, over the whole screen while they are shown. Tells by `Changed` which one was picked. */
export class ComboBoxMenuCom extends UIComponent {
  private readonly _root = this.node('root');
  private readonly content = this.node('root/view/content');
  private readonly template = this.node('root/view/content/Item');
  private readonly lineTemplate = this.getNode('root/view/content/Line');
  /** The lines between the rows, from the top. */
  private readonly separators: Node[] = [];
  private _items: readonly ComboBoxData[] = [];

  constructor(
    view: Node,
    /** A tap on the box only closes the menu. */
    private readonly box: Node,
  ) {
    super(view);
  }

  protected override onInit(): void {
    this._root.active = false;
    this.template.removeFromParent();
    this.lineTemplate?.removeFromParent();
  }

  protected override onDestroy(): void {
    this.template.destroy();
    this.lineTemplate?.destroy();
    super.onDestroy();
  }

  get root(): Node {
    return this._root;
  }

  get lines(): readonly ComboBoxMenuItemCom[] {
    return this.coms as readonly UIComponent[] as readonly ComboBoxMenuItemCom[];
  }

  get items(): readonly ComboBoxData[] {
    return this._items;
  }

  set items(items: readonly ComboBoxData[]) {
    this._items = items;
    this.removeExcessComs(items.length);
    while (this.separators.length > Math.max(0, items.length - 1)) this.separators.pop()!.destroy();
    while (this.lines.length < items.length) this.addLine();
    this.lines.forEach((line, index) => {
      line.data = items[index];
    });
  }

  private addLine(): void {
    if (this.lineTemplate && this.lines.length > 0) {
      const separator = cloneNode(this.lineTemplate);
      this.separators.push(separator);
      this.content.addChild(separator);
    }
    const line = ComboBoxMenuItemCom.create(cloneNode(this.template));
    line.on(TouchType.End, this.onTouchLineHandler, this);
    this.addCom(line, this.content);
  }

  /** Opens the menu at a place of the world. */
  showMenu(point: Vec2): void {
    UIMrg.root.addChild(this.view);
    this.view.setPosition(0, 0);
    this.view.getComponent(Alignment)?.updateAlignment();
    const { x, y } = this.view.toLocal(point);
    this._root.setPosition(x, y);
    this._root.scale = 0;
    this._root.active = true;
    glide(this._root, OPEN_TIME, { scale: 1 });
    this.show();
  }

  protected override onClose(): void {
    this._root.active = false;
    this.view.removeFromParent();
  }

  protected override onTouchEvenHandler(event: SceneTouch): void {
    if (event.type === TouchType.Start) {
      const isInside = this._root.worldBox().contains(event.location);
      ComUtils.setSwallowTouches(this.view, isInside || this.box.hitTest(event.location));
      if (!isInside) this.close();
    } else if (event.type === TouchType.End) {
      this.close();
    }
  }

  private onTouchLineHandler(line: UIComponent): void {
    SoundMrg.click();
    this.emit(UIEvent.Changed, line);
    this.close();
  }
}

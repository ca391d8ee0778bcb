import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import type { Vec2 } from '#engine/Math/Vec2';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import type { ComboBoxData } from './ComboBoxData';
import { ComboBoxMenuCom } from './ComboBoxMenuCom';
import type { ComboBoxMenuItemCom } from './ComboBoxMenuItemCom';

/** One choice out of several, which drop down at a tap. Tells by `Changed` of every pick. */
export class ComboBoxCom extends UIComponent {
  private readonly txtTitle = this.part(Label, 'layout/txtTitle');
  private readonly menu = ComboBoxMenuCom.create(this.node('menu'), this.view);
  /** Where the menu opens, from the box. */
  private readonly menuPoint: Vec2 = { x: this.menu.root.x, y: this.menu.root.y };
  private current: ComboBoxMenuItemCom | null = null;

  protected override onInit(): void {
    this.txtTitle.node.active = false;
    this.menu.on(UIEvent.Changed, this.onPickHandler, this);
    this.menu.view.removeFromParent();
  }

  protected override onClose(): void {
    this.menu.close();
  }

  protected override onDestroy(): void {
    this.menu.destroy();
    super.onDestroy();
  }

  setTitle(title: string): void {
    this.txtTitle.node.active = title !== '';
    if (title) this.txtTitle.text = say('{name}：', { name: title });
  }

  get items(): readonly ComboBoxData[] {
    return this.menu.items;
  }

  /** The first one becomes the choice. */
  set items(items: readonly ComboBoxData[]) {
    this.menu.items = items;
    this.choose(this.menu.lines[0] ?? null);
  }

  set index(index: number) {
    const line = this.menu.lines[index];
    if (line || !this.current) this.choose(this.current && line);
  }

  get data(): ComboBoxData | null {
    return this.current?.data ?? null;
  }

  protected override onTouchEvenHandler({ type, location }: SceneTouch): void {
    if (type !== TouchType.End || !this.enabled || this.menu.isShow) return;
    if (!this.view.worldBox().contains(location)) return;
    this.menu.showMenu(this.view.toWorld(this.menuPoint));
    SoundMrg.click();
  }

  private onPickHandler(line: unknown): void {
    this.choose(line as ComboBoxMenuItemCom);
  }

  private choose(line: ComboBoxMenuItemCom | null): void {
    this.current = line;
    this.part(Label, 'layout/txtLabel').text = line?.data?.text ?? '';
    if (line) this.emit(UIEvent.Changed);
  }
}

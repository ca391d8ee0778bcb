import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { Color } from '#engine/Math/Color';
import { glide } from '#engine/Motion/glide';
import type { Node } from '#engine/Scene/Node';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { LabelOutline } from '#engine/Widgets/LabelOutline';
import { ButtonCom } from './ButtonCom';

/** "#RRGGBB" of a tab's name and, where it has one, of the outline around it. */
export type TabColors = readonly [label: string, outline?: string];

/** One of several tabs, of which one is selected. */
export class TabButtonCom extends ButtonCom {
  static readonly DefColors: TabColors = ['#B29FD7', '#45336A'];
  static readonly SelColors: TabColors = ['#ECD490', '#985600'];
  /** Seconds in which a tab lights up. */
  static readonly EffectTime = 0.1;
  /** The selected tab of each group, in all screens. */
  static readonly CurTab = new Map<string, TabButtonCom>();

  private group = 'TabButtonCom';
  private _selected = false;
  private readonly ndSelected = this.getNode('ndSelected');
  private readonly ndIcon = this.getNode('ndIcon');

  constructor(
    view: Node,
    readonly index = 0,
    private readonly defColors: TabColors | null = null,
    private readonly selColors: TabColors | null = null,
  ) {
    super(view);
  }

  protected override onInit(): void {
    super.onInit();
    for (const look of [this.getNode('ndDefault'), this.ndSelected]) if (look) look.active = true;
    this.refresh(0);
  }

  /** Every screen names its own group. */
  setGroup(name: string): void {
    this.group = name;
  }

  setLabel(text: string): void {
    if (this.txtName) this.txtName.text = text;
  }

  get selected(): boolean {
    return this._selected;
  }

  set selected(value: boolean) {
    if (value === this._selected || (value && !this.isOpen)) return;
    if (value) {
      const before = TabButtonCom.CurTab.get(this.group);
      if (before?.isValid) before.selected = false;
      TabButtonCom.CurTab.set(this.group, this);
    }
    this._selected = value;
    if (value) this.emit(UIEvent.Selected, this);
    this.refresh();
  }

  protected override onTouchEvenHandler(event: SceneTouch): void {
    if (event.type !== TouchType.End) return;
    if (!this.isOpen) {
      super.onTouchEvenHandler(event);
      return;
    }
    SoundMrg.click();
    this.selected = true;
  }

  private refresh(duration = TabButtonCom.EffectTime): void {
    const [label, outline] = this._selected
      ? (this.selColors ?? TabButtonCom.SelColors)
      : (this.defColors ?? TabButtonCom.DefColors);
    const txtOutline = this.txtName?.node.getComponent(LabelOutline);
    glide(this.txtName?.node, duration, { color: Color.fromHex(label) });
    if (outline && txtOutline?.enabled) glide(txtOutline, duration, { color: Color.fromHex(outline) });
    glide(this.ndSelected, duration, { opacity: this._selected ? 255 : 0 });
    glide(this.ndIcon, duration, { scale: this._selected ? 1.1 : 1 });
  }
}

import { runSafely } from '#engine/Base/reportError';
import { engine } from '#engine/Engine';
import { Node } from '#engine/Scene/Node';
import { Alignment } from '#engine/Widgets/Alignment';
import { GlobalEventMrg } from '../Base/GlobalEventMrg';
import { UIEvent } from '../UI/Event/UIEvent';
import { UILayer } from '../UI/UILayer';
import type { AnyPanel } from '../UI/UIPanel';
import type { UIViewRes } from '../UI/UIViewRes';
import { ClassUtils } from '../Utils/ClassUtils';
import { ResMrg } from './ResMrg';

export type PanelClass<T extends AnyPanel = AnyPanel> = (new (
  view: Node,
) => T) & {
  readonly RES: UIViewRes;
  create(view: Node): AnyPanel;
};

/**
 * The panels by their registered names, since managers open panels by name. Each panel adds itself here, beside its
 * class.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declarations beside the panels
export interface Panels {}

export type PanelName = keyof Panels;

/** A panel's class or its name. */
export type PanelRef = PanelClass | PanelName;

type PanelOf<Ref> = Ref extends PanelName
  ? Panels[Ref]
  : Ref extends new (
        ...args: any[]
      ) => infer P
    ? P
    : Ref;
/** What a panel is shown with. */
export type DataOf<Ref> = PanelOf<Ref> extends { getData(): infer Data } ? Data : never;

const KEPT_LAYERS = [UILayer.BackLayer, UILayer.MainLayer, UILayer.TipsLayer, UILayer.ScorlTipsLayer];

/**
 * Shows and closes panels by class. Each class has one panel, which is created when it is first shown and kept until
 * another player logs in. Each layer shows one panel at a time: showing another one closes it.
 */
export class UIMrg {
  private static _root: Node;
  private static readonly layers = new Map<UILayer, Node>();
  private static readonly placed = new Map<UILayer, AnyPanel>();
  private static readonly panels = new Map<string, AnyPanel>();
  /** Panels that will be shown when their views have been loaded. */
  private static readonly wishes = new Set<{ readonly name: string; readonly layer: UILayer }>();

  static init(root: Node): void {
    UIMrg._root = root;
    for (let layer = UILayer.BackLayer; layer <= UILayer.ClickEffectLayer; layer++) {
      const node = new Node(String(layer));
      root.addChild(node);
      node.addComponent(Alignment, { top: 0, bottom: 0, left: 0, right: 0 }).updateAlignment();
      UIMrg.layers.set(layer, node);
    }
  }

  static get root(): Node {
    return UIMrg._root;
  }

  static show<Ref extends PanelRef>(panel: Ref, data: DataOf<Ref> | null = null): void {
    const type = classOf(panel);
    if (!type) {
      // Not through `Logger`, which is silent outside debugging: nothing else would reveal this.
      console.warn(`there is no panel "${String(panel)}"`);
      return;
    }
    engine.touch.ignoreSecondTap();
    const name = ClassUtils.getClassName(type);
    const known = UIMrg.panels.get(name);
    if (known) {
      UIMrg.showPanel(known, data);
      return;
    }
    if (!type.RES) return;
    const wish = { name, layer: type.RES.layer };
    UIMrg.wishes.add(wish);
    const onView = (view: Node) => {
      const isWanted = UIMrg.wishes.delete(wish);
      if (isWanted) UIMrg.addPanel(type, view);
      const panel = UIMrg.panels.get(name);
      if (panel?.view !== view) view.destroy();
      // If an earlier call for the same panel has finished first, its data is kept.
      if (isWanted && panel && !panel.isShow) UIMrg.showPanel(panel, data);
    };
    ResMrg.loadView(type.RES.viewName, type.RES.packName, onView, UIMrg);
  }

  /** Creates and registers a panel without showing it. */
  static addPanel(type: PanelClass, view: Node): AnyPanel | null {
    const name = type && ClassUtils.getClassName(type);
    if (!name || !view || UIMrg.panels.has(name)) return null;
    const panel = type.create(view);
    panel.setLayer(type.RES.layer);
    UIMrg.panels.set(name, panel);
    return panel;
  }

  /** Closes a panel, even one that is still being loaded. */
  static close(panel: PanelRef | AnyPanel): void {
    const name = nameOf(panel);
    UIMrg.dropWishes((_layer, wished) => wished === name);
    const shown = UIMrg.getPanel(panel);
    if (!shown?.isShow) return;
    engine.touch.ignoreSecondTap();
    shown.close();
    if (!shown.effect) shown.view.removeFromParent();
    GlobalEventMrg.emit(UIEvent.Close, shown);
  }

  static closeAll(exceptions: PanelRef[] = []): void {
    const kept = exceptions.map(nameOf);
    UIMrg.closeWhere((_layer, name) => !kept.includes(name));
  }

  /** Keeps the pages of the main screen, the toasts and the marquee. */
  static closeAllExcludeMain(): void {
    UIMrg.closeWhere(layer => !KEPT_LAYERS.includes(layer));
  }

  /** Destroys the closed panels, so that the next player gets new ones without any trace of the previous player. */
  static dropClosed(): void {
    for (const [name, panel] of [...UIMrg.panels]) {
      if (panel.isShow) continue;
      UIMrg.panels.delete(name);
      panel.destroy();
    }
  }

  /** Prepares every panel, shown or not, for the player who has logged in. */
  static reset(): void {
    for (const panel of [...UIMrg.panels.values()]) panel.reset();
  }

  static update(dt: number): void {
    for (const panel of [...UIMrg.panels.values()]) {
      if (panel.isShow) runSafely(() => panel.update(dt));
    }
  }

  static getPanel<Ref extends PanelRef | AnyPanel>(panel: Ref): PanelOf<Ref> | null {
    return (UIMrg.panels.get(nameOf(panel)) as PanelOf<Ref> | undefined) ?? null;
  }

  static getPanelByName<Name extends PanelName>(name: Name): PanelOf<Name> | null {
    return UIMrg.getPanel(name);
  }

  static checkExist(panel: PanelRef): boolean {
    return UIMrg.panels.has(nameOf(panel));
  }

  static isShowPanel(panel: PanelRef): boolean {
    return UIMrg.getPanel(panel)?.isShow ?? false;
  }

  /** The panels that are shown on the given layers. */
  static panelsOn(layers: readonly UILayer[]): AnyPanel[] {
    return [...UIMrg.panels.values()].filter(panel => panel.isShow && layers.includes(panel.layer));
  }

  static havePanelByLayer(layers: readonly UILayer[]): boolean {
    return UIMrg.panelsOn(layers).length > 0;
  }

  /** Calls a method of a panel, if the panel exists. Several arguments are passed as one list. */
  static call<Ref extends PanelRef>(
    panel: Ref,
    method: keyof PanelOf<Ref> & string,
    ...args: unknown[]
  ): void {
    const target: Record<string, any> | null = UIMrg.getPanel(panel);
    if (typeof target?.[method] !== 'function') return;
    if (args.length === 0) target[method]();
    else target[method](args.length === 1 ? args[0] : args);
  }

  private static showPanel(panel: AnyPanel, data: unknown): void {
    if (panel.isShow) {
      panel.setData(data);
    } else {
      const before = UIMrg.placed.get(panel.layer);
      if (before?.isShow) UIMrg.close(before);
      UIMrg.placed.set(panel.layer, panel);
      UIMrg.layers.get(panel.layer)!.addChild(panel.view);
      panel.setData(data);
      panel.show();
    }
    GlobalEventMrg.emit(UIEvent.Show, panel);
  }

  private static closeWhere(test: (layer: UILayer, name: string) => boolean): void {
    UIMrg.dropWishes(test);
    for (const [name, panel] of [...UIMrg.panels]) {
      if (!panel.isShow || !test(panel.layer, name)) continue;
      panel.view.removeFromParent();
      panel.close();
    }
    GlobalEventMrg.emit(UIEvent.Close);
  }

  /** Cancels panels that are still being loaded. */
  private static dropWishes(test: (layer: UILayer, name: string) => boolean): void {
    for (const wish of UIMrg.wishes) if (test(wish.layer, wish.name)) UIMrg.wishes.delete(wish);
  }
}

function classOf(panel: PanelRef): PanelClass | null {
  return typeof panel === 'string' ? ClassUtils.getClassByName<PanelClass>(panel) : panel;
}

function nameOf(panel: PanelRef | AnyPanel): string {
  return typeof panel === 'string' ? panel : ClassUtils.getClassName(panel);
}

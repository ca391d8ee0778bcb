import { runSafely } from '#engine/Base/reportError';
import { Node } from '#engine/Scene/Node';
import { Alignment } from '#engine/Widgets/Alignment';
import { GlobalEventMrg } from '../Base/GlobalEventMrg';
import { UIEvent } from '../UI/Event/UIEvent';
import { UILayer } from '../UI/UILayer';
import type { UIPanel } from '../UI/UIPanel';
import type { UIViewRes } from '../UI/UIViewRes';
import { ClassUtils } from '../Utils/ClassUtils';
import { ResMrg } from './ResMrg';

export type PanelClass<Data = any, T extends UIPanel<Data> = UIPanel<Data>> = (new (
  view: Node,
) => T) & {
  readonly RES: UIViewRes;
  create(view: Node): UIPanel;
};

/** A panel class, or the name it is registered under: managers name the panels that they open. */
export type PanelRef<Data = any, T extends UIPanel<Data> = UIPanel<Data>> = PanelClass<Data, T> | string;

const KEPT_LAYERS = [UILayer.BackLayer, UILayer.MainLayer, UILayer.TipsLayer, UILayer.ScorlTipsLayer];

/**
 * Shows and closes panels by class. Each class has one panel, made on its first show and kept for the run;
 * each layer shows one panel, so that showing another closes the one before.
 */
export class UIMrg {
  private static _root: Node;
  private static readonly layers = new Map<UILayer, Node>();
  private static readonly placed = new Map<UILayer, UIPanel>();
  private static readonly panels = new Map<string, UIPanel>();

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

  static show<Data>(panel: PanelRef<Data>, data: Data | null = null): void {
    const type = classOf(panel);
    if (!type) return;
    const name = ClassUtils.getClassName(type);
    const known = UIMrg.panels.get(name);
    if (known) {
      UIMrg.showPanel(known, data);
      return;
    }
    if (!type.RES) return;
    const onView = (view: Node) => {
      // An earlier show of the same class has finished first: its data holds.
      if (UIMrg.panels.has(name)) view.destroy();
      else UIMrg.showPanel(UIMrg.addPanel(type, view)!, data);
    };
    ResMrg.loadView(type.RES.viewName, type.RES.packName, onView, UIMrg);
  }

  /** Makes and registers a panel without showing it. */
  static addPanel(type: PanelClass, view: Node): UIPanel | null {
    const name = type && ClassUtils.getClassName(type);
    if (!name || !view || UIMrg.panels.has(name)) return null;
    const panel = type.create(view);
    panel.setLayer(type.RES.layer);
    UIMrg.panels.set(name, panel);
    return panel;
  }

  static close(panel: PanelRef | UIPanel): void {
    const shown = UIMrg.getPanel(panel);
    if (!shown?.isShow) return;
    shown.close();
    if (!shown.effect) shown.view.removeFromParent();
    GlobalEventMrg.emit(UIEvent.Close, shown);
  }

  static closeAll(exceptions: PanelRef[] = []): void {
    const kept = exceptions.map(nameOf);
    UIMrg.closeWhere((_panel, name) => !kept.includes(name));
  }

  /** Leaves the pages of the main screen, the toasts and the marquee. */
  static closeAllExcludeMain(): void {
    UIMrg.closeWhere(panel => !KEPT_LAYERS.includes(panel.layer));
  }

  /** Lets every panel, shown or not, forget what belonged to the former player. */
  static reset(): void {
    for (const panel of [...UIMrg.panels.values()]) panel.reset();
  }

  static update(dt: number): void {
    for (const panel of [...UIMrg.panels.values()]) {
      if (panel.isShow) runSafely(() => panel.update(dt));
    }
  }

  static getPanel<T extends UIPanel>(panel: PanelRef<any, T> | T): T | null {
    return (UIMrg.panels.get(nameOf(panel)) as T | undefined) ?? null;
  }

  static getPanelByName<T extends UIPanel>(name: string): T | null {
    return UIMrg.getPanel<T>(name);
  }

  static checkExist(panel: PanelRef): boolean {
    return UIMrg.panels.has(nameOf(panel));
  }

  static isShowPanel(panel: PanelRef): boolean {
    return UIMrg.getPanel(panel)?.isShow ?? false;
  }

  static havePanelByLayer(layers: readonly UILayer[]): boolean {
    return [...UIMrg.panels.values()].some(panel => panel.isShow && layers.includes(panel.layer));
  }

  /** Calls a method of a panel that exists: without argument, with the one, or with a list of several. */
  static call(panel: PanelRef, method: string, ...args: unknown[]): void {
    const target = UIMrg.getPanel(panel) as Record<string, any> | null;
    if (typeof target?.[method] !== 'function') return;
    if (args.length === 0) target[method]();
    else target[method](args.length === 1 ? args[0] : args);
  }

  private static showPanel(panel: UIPanel, data: unknown): void {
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

  private static closeWhere(test: (panel: UIPanel, name: string) => boolean): void {
    for (const [name, panel] of [...UIMrg.panels]) {
      if (!panel.isShow || !test(panel, name)) continue;
      panel.view.removeFromParent();
      panel.close();
    }
    GlobalEventMrg.emit(UIEvent.Close);
  }
}

function classOf(panel: PanelRef): PanelClass | null {
  return typeof panel === 'string' ? ClassUtils.getClassByName<PanelClass>(panel) : panel;
}

function nameOf(panel: PanelRef | UIPanel): string {
  return typeof panel === 'string' ? panel : ClassUtils.getClassName(panel);
}

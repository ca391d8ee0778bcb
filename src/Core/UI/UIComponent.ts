import type { Listener, ListenerOf } from '#engine/Base/Emitter';
import { reportError, runSafely } from '#engine/Base/reportError';
import type { Vec2 } from '#engine/Math/Vec2';
import type { Component, ComponentClass } from '#engine/Scene/Component';
import { Node } from '#engine/Scene/Node';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { AbsObject, type ObjectEvents } from '../Base/AbsObject';
import { GlobalEvent } from '../Base/GlobalEvent';
import { GlobalEventMrg } from '../Base/GlobalEventMrg';
import { ResMrg } from '../Manager/ResMrg';
import { SoundMrg } from '../Manager/SoundMrg';
import { TimeMrg } from '../Manager/TimeMrg';
import { ClassUtils } from '../Utils/ClassUtils';
import { ComUtils } from '../Utils/ComUtils';
import { type RowClass, type RowClick, Rows } from './Rows';
import { UIComRes } from './UIComRes';

/**
 * A piece of the interface over one node, its view.
 *
 * Made with `create`, which also runs `onInit` and `onLang` if it is given a node. A component can be shown and closed
 * any number of times, is updated while its panel is shown, and is destroyed once. Its child widgets follow it through
 * each of these steps.
 */
export class UIComponent extends AbsObject {
  /** The component that this one was added to. */
  parent: UIComponent | null = null;

  private readonly res: UIComRes | null;
  private _view: Node | null;
  private _inited = false;
  private _shown = false;
  private _loading = false;
  private _enabled = true;
  private _coms: UIComponent[] = [];
  private readonly lists: { destroy(): void }[] = [];
  private readonly followed: { source: AbsObject; name: string; callback: Listener }[] = [];

  constructor(view: Node | UIComRes) {
    super();
    this.res = view instanceof UIComRes ? view : null;
    this._view = view instanceof Node ? view : new Node();
  }

  protected override born(): void {
    if (this.res) this.loadView(this.res);
    else this.initView(this._view!);
  }

  // Hooks

  /**
   * Called once, when the fields have found the nodes and created the child widgets: adds listeners and sets the first
   * state.
   */
  protected onInit(): void {}
  /** Applies the texts of the current language. */
  protected onLang(): void {}
  protected onShow(): void {}
  protected onClose(): void {}
  protected onUpdate(_dt: number): void {}
  /** Called when a player logs in, to prepare screens while the login screen is still shown. */
  protected onReset(): void {}
  protected onEnabled(_value: boolean): void {}
  protected onActive(_value: boolean): void {}

  /** Forwards a touch to the listeners, with this component as the first argument. */
  protected onTouchEvenHandler(event: SceneTouch): void {
    this.emit(event.type, this, event);
  }

  // Life cycle. An error in a hook is reported and stops nothing else: a screen with a broken cell still opens and
  // closes.

  get isInited(): boolean {
    return this._inited;
  }

  get isShow(): boolean {
    return this._shown;
  }

  override get isValid(): boolean {
    return super.isValid && this._view !== null;
  }

  init(): void {
    if (this._inited) return;
    this.onInit();
    this.onLang();
    this._inited = true;
    GlobalEventMrg.on(GlobalEvent.LangChanged, this.onLang, this);
  }

  show(): void {
    if (this._shown) return;
    if (!this._loading) this.init();
    for (const com of [...this._coms]) runSafely(() => com.show());
    this._shown = true;
    // Components that were added meanwhile have not been shown yet.
    for (const com of [...this._coms]) runSafely(() => com.show());
    for (const { source, name, callback } of this.followed) source.on(name, callback, this);
    runSafely(() => this.onShow());
  }

  close(): void {
    if (!this._shown) return;
    this._shown = false;
    this.unfollow();
    runSafely(() => this.onClose());
    for (const com of [...this._coms]) com.close();
  }

  update(dt: number): void {
    if (!this._inited || !this.isValid) return;
    this.onUpdate(dt);
    for (const com of [...this._coms]) if (com.isValid) com.update(dt);
  }

  reset(): void {
    this.onReset();
    for (const com of [...this._coms]) com.reset();
  }

  protected override onDestroy(): void {
    super.onDestroy();
    TimeMrg.timer.removeTarget(this);
    GlobalEventMrg.targetOff(this);
    this.unfollow();
    for (const com of [...this._coms]) com.destroy();
    this._coms = [];
    for (const rows of this.lists) rows.destroy();
    this.parent?.removeCom(this, false);
    const view = this._view;
    this.setView(null);
    // If it were only detached, endless tweens on the view would wait for its return.
    view?.destroy();
  }

  // Children

  get coms(): readonly UIComponent[] {
    return this._coms;
  }

  /** Adds a child, and attaches its view unless that already has a parent. Returns the child. */
  addCom<T extends UIComponent>(child: T, parentNode: Node | null = null): T {
    if (!child) return child;
    this._coms.push(child);
    child.parent = this;
    if (child.view && !child.view.parent) (parentNode ?? this._view)?.addChild(child.view);
    if (this._shown) child.show();
    return child;
  }

  removeCom(child: UIComponent | null, destroy = true): void {
    if (!child) return;
    const index = this._coms.indexOf(child);
    if (index >= 0) {
      this._coms.splice(index, 1);
      child.parent = null;
    }
    if (destroy) child.destroy();
  }

  removeByParent(destroy = true): void {
    this.parent?.removeCom(this, destroy);
    this.parent = null;
  }

  /** Removes children from the end until `keep` remain. */
  removeExcessComs(keep: number, destroy = true): void {
    while (this._coms.length > Math.max(0, keep)) {
      const com = this._coms.pop()!;
      if (!com.isValid) continue;
      com.parent = null;
      if (destroy) com.destroy();
    }
  }

  removeComs(): void {
    this.removeExcessComs(0);
  }

  // View

  get view(): Node {
    return this._view!;
  }

  /** Replaces the view without initialising it. With null, the old view is not destroyed with the component. */
  setView(node: Node | null): void {
    if (this._view) this.removeListenerTouch();
    this._view = node;
    if (node) this.addListenerTouch();
  }

  get position(): Vec2 {
    return this.view.position;
  }

  getNode(path: string): Node | null {
    return ComUtils.getNode(this._view, path);
  }

  getComponent<T extends Component>(type: ComponentClass<T>, path: string | null = null): T | null {
    return ComUtils.getComponent(type, this._view, path);
  }

  /**
   * A node that this component requires. If the view lacks it, an error is reported, and a detached stand-in keeps the
   * rest of the screen working.
   */
  protected node(path: string): Node {
    const found = this.getNode(path);
    if (found) return found;
    this.reportMissing(path);
    return new Node(path.slice(path.lastIndexOf('/') + 1));
  }

  /** A node's component that this one requires; a missing one is handled as by `node`. */
  protected part<T extends Component>(type: ComponentClass<T>, path?: string): T {
    const node = path === undefined ? this.view : this.node(path);
    const found = node.getComponent(type);
    if (found) return found;
    this.reportMissing(`${path ?? ''} (${type.type})`);
    return new Node().addComponent(type);
  }

  /** A list whose rows are copies of the node at this path, which is removed from the view. */
  protected rows<Row extends UIComponent>(
    path: string,
    type: RowClass<Row>,
    onClick?: RowClick<Row>,
  ): Rows<Row> {
    const rows = new Rows(this, this.node(path), type, onClick);
    this.lists.push(rows);
    return rows;
  }

  /** Calls back when a node is tapped, and plays the sound of a click. */
  protected onClick(path: string, callback: (touch: SceneTouch) => void): void {
    const node = this.node(path);
    node.on(TouchType.End, SoundMrg.click, SoundMrg);
    node.on(TouchType.End, callback, this);
  }

  /** Listens to an event of a manager or record while this component is shown. */
  protected follow<Name extends string>(
    source: AbsObject,
    name: Name,
    callback: ListenerOf<ObjectEvents, Name>,
  ): void {
    this.followed.push({ source, name, callback });
    if (this._shown) source.on(name, callback, this);
  }

  /**
   * Like `follow`, for events that come several at a time, as when a manager takes over the data of a login: calls back
   * once, after the last of them.
   */
  protected followSettled<Name extends string>(source: AbsObject, name: Name, callback: () => void): void {
    const settle = () => this.delayCall(0, callback);
    this.follow(source, name, settle as ListenerOf<ObjectEvents, Name>);
  }

  get active(): boolean {
    return this._view?.active ?? false;
  }

  set active(value: boolean) {
    if (this._view) this._view.active = value;
    this.onActive(value);
  }

  get enabled(): boolean {
    return this._enabled;
  }

  set enabled(value: boolean) {
    if (value === this._enabled) return;
    this._enabled = value;
    this.onEnabled(value);
  }

  setGray(gray: boolean, recursive = true): void {
    if (this._view) ComUtils.setGray(this._view, gray, recursive);
  }

  addListenerTouch(): void {
    for (const type of Object.values(TouchType)) this._view?.on(type, this.onTouchEvenHandler, this);
  }

  removeListenerTouch(): void {
    for (const type of Object.values(TouchType)) this._view?.off(type, this.onTouchEvenHandler, this);
  }

  // Timers

  delayCall(delay: number, callback: (...args: any[]) => void): void {
    if (callback) TimeMrg.timer.delayCall(callback, this, delay);
  }

  removeDelayCall(callback: (...args: any[]) => void): void {
    if (callback) TimeMrg.timer.remove(callback, this);
  }

  private unfollow(): void {
    for (const { source, name, callback } of this.followed) source.off(name, callback, this);
  }

  private reportMissing(what: string): void {
    reportError(new Error(`${ClassUtils.getClassName(this) || this.view.name}: the view has no "${what}"`));
  }

  private loadView(res: UIComRes): void {
    this._loading = true;
    ResMrg.loadView(res.viewName, res.packName, this.onViewLoaded, this);
  }

  private onViewLoaded(view: Node): void {
    this._loading = false;
    if (!this.isValid) {
      view.destroy();
      return;
    }
    const placeholder = this._view!;
    placeholder.parent?.insertChild(view, placeholder.siblingIndex, placeholder.zIndex);
    placeholder.destroy();
    this.initView(view);
  }

  private initView(view: Node): void {
    view.active = true;
    this._view = null;
    this.setView(view);
    this.enabled = true;
    this.init();
  }
}

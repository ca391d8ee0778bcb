import { Drawable } from '#engine/Draw/Drawable';
import { limitOf } from '#engine/Draw/paint';
import type { Color } from '#engine/Math/Color';
import { Rect } from '#engine/Math/Rect';
import { Skeleton } from '#engine/Motion/Skeleton';
import type { Component } from '#engine/Scene/Component';
import type { Node } from '#engine/Scene/Node';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Alignment } from '#engine/Widgets/Alignment';
import { Layout } from '#engine/Widgets/Layout';

type AnyComponent<T extends Component> = abstract new () => T;

/** Finds nodes and components, and changes whole subtrees. */
export class ComUtils {
  /** The descendant reached by child names separated by "/"; null for a missing step or an empty path. */
  static getNode(node: Node | null, path: string | null = null): Node | null {
    return node && path ? node.find(path) : null;
  }

  /** The first component of a type on the node, or on the descendant at the path. */
  static getComponent<T extends Component>(
    type: AnyComponent<T>,
    node: Node | null,
    path: string | null = null,
  ): T | null {
    const holder = path === null ? node : ComUtils.getNode(node, path);
    return holder?.getComponent(type) ?? null;
  }

  /** The nearest node of that name, level by level from the root, which counts too. */
  static findNode(name: string, root: Node | null): Node | null {
    return breadthFirst(root).find(node => node.name === name) ?? null;
  }

  static findComponent<T extends Component>(
    type: AnyComponent<T>,
    root: Node | null,
    name: string | null = null,
  ): T | null {
    const holder = name === null ? root : ComUtils.findNode(name, root);
    return holder?.getComponent(type) ?? null;
  }

  /** The first component of the type of every node of the subtree, level by level. */
  static getAllComponents<T extends Component>(type: AnyComponent<T>, root: Node | null): T[] {
    return breadthFirst(root).flatMap(node => node.getComponent(type) ?? []);
  }

  /** The root and its descendants, each node before its children. */
  static getNodeList(root: Node): Node[] {
    return [root, ...root.children.flatMap(child => ComUtils.getNodeList(child))];
  }

  /** Turns pictures and texts grey, or gives them their colours back. Masks and animated models keep theirs. */
  static setGray(node: Node, gray = true, recursive = true): void {
    for (const item of recursive ? ComUtils.getNodeList(node) : [node]) {
      if (item.isGray === gray || limitOf(item) || item.getComponent(Skeleton)) continue;
      const drawable = item.getComponent(Drawable);
      if (!drawable) continue;
      drawable.gray = gray;
      item.isGray = gray;
    }
  }

  static setColor(node: Node, color: Color): void {
    for (const item of ComUtils.getNodeList(node)) item.color = color;
  }

  /** Sets whether a touch that the node handles stops there. A node that handles no touches is left as it is. */
  static setSwallowTouches(node: Node, swallow: boolean): void {
    if (Object.values(TouchType).some(type => node.hasListener(type))) node.swallowTouches = swallow;
  }

  /** Activates the nodes that overlap the viewport and deactivates the others, so that long lists are cheap to draw. */
  static checkNodeInContent(viewport: Node, nodes: readonly Node[], worldBox = false): void {
    if (!viewport.parent) return;
    const window = ComUtils.getBoundingBoxToWorld(viewport);
    for (const node of nodes) {
      node.active = window.intersects(ComUtils.getBoundingBoxToWorld(node, worldBox));
    }
  }

  /**
   * The node's box, with its corner in world space but its size in the parent's. With `full`, the box of the whole
   * subtree in world space.
   */
  static getBoundingBoxToWorld(node: Node, full = false): Rect {
    if (full || !node.parent) return node.fullWorldBox();
    const box = node.boundingBox();
    const corner = node.parent.toWorld(box);
    return new Rect(corner.x, corner.y, box.width, box.height);
  }

  /** Settles every layout of the subtree now, the innermost first. */
  static allLayoutUpdate(node: Node): void {
    for (const layout of ComUtils.getAllComponents(Layout, node).reverse()) layout.updateLayout();
  }

  /** Aligns every aligned node of the subtree now, the outermost first. */
  static allWidgetUpdate(node: Node): void {
    for (const alignment of ComUtils.getAllComponents(Alignment, node)) alignment.updateAlignment();
  }
}

function breadthFirst(root: Node | null): Node[] {
  const found = root ? [root] : [];
  for (const node of found) found.push(...node.children);
  return found;
}

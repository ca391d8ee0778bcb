import type { Children, ViewNode } from './node.ts';

/** Views are plain data: an element is a function that is called immediately and returns its node. */
export function jsx<P>(element: (props: P) => ViewNode | ViewNode[], props: P): ViewNode | ViewNode[] {
  return element(props);
}

export const jsxs = jsx;
export const jsxDEV = jsx;

/** Several nodes without a parent of their own: <>…</>. */
export function Fragment({ children }: { children?: Children }): ViewNode[] {
  return (Array.isArray(children) ? children : [children]) as ViewNode[];
}

export declare namespace JSX {
  type Element = ViewNode;
  type ElementType = (props: any) => ViewNode | ViewNode[];
  interface ElementChildrenAttribute {
    children: unknown;
  }
  interface IntrinsicElements {
    [name: string]: never;
  }
}

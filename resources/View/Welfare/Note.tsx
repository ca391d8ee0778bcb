import { Rich, type ViewNode } from '#view';

/** A text with markup above an offer's header. */
export function Note({ children }: { children: string }): ViewNode {
  return (
    <Rich size="note" x={96} y={78}>
      {`<b><outline width=3 color=#644598>${children}</outline></b>`}
    </Rich>
  );
}

import { Rich, type ViewNode } from '#view';

/** What is said above an offer's lettering, with markup. */
export function Note({ children }: { children: string }): ViewNode {
  return (
    <Rich size="note" x={96} y={78}>
      {`<b><outline width=3 color=#644598>${children}</outline></b>`}
    </Rich>
  );
}

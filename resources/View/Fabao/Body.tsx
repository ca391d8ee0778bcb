import { Box, PAGE, Picture, type ViewNode, WINDOW } from '#view';

/** The area of a page of the equipment screen. */
export const BODY = { width: WINDOW.width, height: WINDOW.height - PAGE.head - PAGE.foot } as const;

/** A page of the equipment screen; its tab shows it. */
export function Body({ name, children }: { name: string; children: (ViewNode | ViewNode[])[] }): ViewNode {
  return (
    <Box name={name} {...BODY} pin={{ top: PAGE.head, bottom: PAGE.foot, centerX: 0, inset: true }}>
      {children}
    </Box>
  );
}

/** The parchment that fills the page below a given height. */
export function Paper({ top }: { top: number }): ViewNode {
  return (
    <Picture
      frame="Atlas/General/window_blue"
      mode="sliced"
      width={704}
      height={BODY.height - top}
      pin={{ top, bottom: 0, centerX: 0 }}
    />
  );
}

import { Box, type ViewNode } from '#view';

/** The store's first section: heroes to recruit. */
export function Recruit(): ViewNode {
  return <Box name="recruit" width={700} height={840} />;
}

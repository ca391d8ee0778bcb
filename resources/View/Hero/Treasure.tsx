/*
 * Gives the pages for treasures one common layout: a showpiece at the top and the growth panel
 * with a list of stages below. A page supplies only its name, its background and the picture to
 * show.
 */
import { GROWTH, Growth, List, Page, Rays, Row, Showpiece, StageRow, Text, type ViewNode } from '#view';

export interface TreasurePageProps {
  name: string;
  background: string;
  children: ViewNode | ViewNode[];
}

/** One of the king's treasures with its stages, for `AbsTreasurePanel`. */
export function TreasurePage({ name, background, children }: TreasurePageProps): ViewNode {
  // The children go between the rays and the texts, so the picture comes after the light and
  // before txtLabel and txtType in the tree.
  return (
    <Page name={name} background={background}>
      <Showpiece height={452}>
        <Rays size={600} opacity={100} />
        {children}
        <Text name="txtLabel" size="heading" outline pin={{ top: 12 }} width={520} height={48} />
        <Row name="layout" height={44} align="center" pin={{ bottom: 14 }}>
          <Text name="txtType" size="label" outline color="#ffe067" />
        </Row>
      </Showpiece>
      <Growth top={540} labelName="New Label">
        <List
          name="scroll"
          width={GROWTH.width}
          height={314}
          pin={{ top: GROWTH.top, bottom: 200, centerX: 0 }}
          gap={8}
        >
          <StageRow />
        </List>
      </Growth>
    </Page>
  );
}

import { Box, type BoxProps, Button, Column, colors, Grid, Picture, Rich, Row, Text, WINDOW } from '#view';

/** A section of the store's long page: a sign with the goods below it. */
export function Section({ title, children, ...box }: BoxProps & { title?: string }) {
  return (
    <Column {...box} width={WINDOW.width} gap={8} align="center">
      <Picture name="title" frame="Atlas/General/title_gold" mode="sliced" width={380} height={92}>
        <Text name="txtTitle" size="heading" outline="#8a4407" outlineWidth={4} y={6} width={260} height={50}>
          {title}
        </Text>
      </Picture>
      {children}
    </Column>
  );
}

/** Shelves as wide as the window, with three items on each. A button at the bottom refreshes them. */
export function Shelves({ foot, children, ...section }: BoxProps & { title?: string; foot?: boolean }) {
  return (
    <Section {...section}>
      <Grid name="goods" columns={3} width={WINDOW.width} gap={[0, 12]}>
        {children}
      </Grid>
      {foot && (
        <Picture name="foot" frame="Atlas/General/row" mode="sliced" width={440} height={80}>
          <Rich name="txtRefresh" size="text" color={colors.brown} x={-92} />
          <Button
            name="btnRefresh"
            kind="blue"
            icon="Atlas/Feature/refresh"
            label="刷新"
            width={170}
            height={62}
            right={10}
            y={1}
          />
        </Picture>
      )}
    </Section>
  );
}

/** A place on a shelf: the card on which the item stands, and its price on the edge of the shelf. */
export function Place({ children, card, ...box }: BoxProps & { card: BoxProps['children'] }) {
  const width = WINDOW.width / 3;
  return (
    <Box {...box} width={width} height={272} parts={[{ type: 'Button', zoom: 0.97 }]}>
      <Picture frame="Atlas/Main/shelf" mode="sliced" width={width} top={208} />
      <Picture name="card" frame="Atlas/General/card_blue" mode="sliced" width={204} height={210} top={0}>
        {card}
      </Picture>
      {children}
    </Box>
  );
}

/** The price on its plate, with the picture of the currency if there is one. */
export function Price({ mark }: { mark?: boolean }) {
  return (
    <Picture name="price" frame="Atlas/General/counter" mode="sliced" width={184} height={52} top={198}>
      <Row name="layout" height={44} gap={6} align="center" y={1}>
        {mark && <Picture name="imgMark" width={42} height={42} />}
        <Text name="txtPrice" size="label" outline />
      </Row>
    </Picture>
  );
}

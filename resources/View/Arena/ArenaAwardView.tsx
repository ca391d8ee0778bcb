/*
 * Builds a popup with two tabs, a line for the time, and a list of three kinds of row that share
 * `TaskRow`. `Item1` adds progress and a claim button, `Item2` is pressed as a whole, and `Item3`
 * adds a button with a price. What differs is passed as children, which are placed over the common
 * frame, rewards and text.
 */
import {
  type BoxProps,
  Button,
  colors,
  ItemCell,
  List,
  Picture,
  Popup,
  PriceButton,
  RedDot,
  Row,
  Tabs,
  Text,
  type ViewNode,
} from '#view';

/**
 * The list is 8 wider than a row, so both follow a change here.
 */
const ROW = { width: 600, height: 124 } as const;

/** The arena's tasks, and the purchase of tokens. */
export default (
  <Popup name="ArenaAwardView" title="竞技令奖励" tone="red" icon="battlePass" width={680} height={960} close>
    <Tabs name="layout" tabs={['竞技令', '赛季挑战']} width={440} top={66} />
    <Row name="time" height={40} gap={4} align="center" top={146}>
      <Text name="txtLabel" size="text" color={colors.cocoa} />
      <Text name="txtTime" size="label" color={colors.good} />
    </Row>
    <List name="scrollView" width={ROW.width + 8} height={730} bottom={32} gap={10}>
      <TaskRow name="Item1">
        <Row name="count" height={36} gap={0} align="center" anchorX={0} left={126} y={-24}>
          <Text name="txtAmount" size="text" color={colors.good} />
          <Text name="txtTotal" size="text" color={colors.cocoa} />
        </Row>
        <Button name="btnReceive" kind="green" label="领取" width={140} height={76} right={16} />
      </TaskRow>
      <TaskRow name="Item2" wide>
        <RedDot name="redot" />
      </TaskRow>
      <TaskRow name="Item3">
        <PriceButton
          name="btnBuy"
          priceName="txtLabel"
          currencyName="imgExpend"
          width={160}
          height={76}
          right={16}
        />
      </TaskRow>
    </List>
  </Popup>
);

/** A task with its rewards, which come first, or after a text that has the row to itself. */
function TaskRow({ wide, children, ...box }: BoxProps & { wide?: boolean }): ViewNode {
  // Only a `wide` row reacts to a press as a whole; the others have buttons of their own. Its
  // rewards are anchored at the right and extend to the left, away from the edge. In the other
  // rows the text starts at 126, which is 18 + 92 for one reward cell plus 16. `Item1` lifts its
  // text by 18 to make room for the progress at -24, so renaming `Item3` would shift its text as
  // well.
  return (
    <Picture frame="Atlas/General/row" mode="sliced" {...ROW} press={wide} {...box}>
      <Row
        name="items"
        height={92}
        gap={10}
        align="center"
        anchorX={wide ? 1 : 0}
        {...(wide ? { right: 18 } : { left: 18 })}
      >
        <ItemCell name="ItemCom" size={92} check />
      </Row>
      <Text
        name="txtLabel"
        size="text"
        color={colors.brown}
        align="left"
        left={wide ? 24 : 126}
        y={wide || box.name === 'Item3' ? 0 : 18}
        width={300}
        height={40}
      />
      {children}
    </Picture>
  );
}

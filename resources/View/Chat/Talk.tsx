import { Box, type BoxProps, Button, colors, Input, List, Picture, Rich, Text, type ViewNode } from '#view';

/** The width of a page of the chat window, and of its rows. */
export const PAGE_WIDTH = 656;
export const ROW_WIDTH = 624;

/** The background colour of rows and bubbles. */
export const GROUND = '#e9cb98';

const HEAD = 72;
/** The distance from the row's edge on the speaker's side. */
const BUBBLE = HEAD + 12;
const FIELD = 72;

interface Area {
  /** The distance from the parent's upper edge. */
  top: number;
  height: number;
}

/** A message with the speaker's head and name, for `ChatMsgItemCom`. The player's own messages are on the right. */
export function Bubble({ own, name }: { own?: boolean; name: string }): ViewNode {
  const side = own ? 'right' : 'left';
  const at = (distance: number): BoxProps => ({ [side]: distance });
  return (
    <Box name={name} width={ROW_WIDTH} height={84} anchorY={1}>
      <Box name="head" width={ROW_WIDTH} height={HEAD} top={2}>
        <Picture name="imgIcon" frame="Atlas/Head/King" width={HEAD} height={HEAD} {...at(0)} />
        <Text
          name="txtName"
          size="note"
          color={colors.cocoa}
          align={side}
          width={450}
          height={28}
          top={0}
          {...at(BUBBLE + 10)}
        />
      </Box>
      <Picture
        name="msg"
        frame={`Atlas/General/${own ? 'bubble_own' : 'bubble'}`}
        mode="sliced"
        width={100}
        height={60}
        anchorX={own ? 1 : 0}
        anchorY={1}
        top={31}
        {...at(BUBBLE)}
        parts={[
          {
            type: 'Layout',
            resize: 'container',
            align: 'start',
            paddingLeft: own ? 20 : 30,
            paddingRight: own ? 30 : 20,
            paddingTop: 12,
            paddingBottom: 14,
          },
        ]}
      >
        <Rich name="txtMsg" color={colors.brown} lineHeight={32} />
      </Picture>
    </Box>
  );
}

/** The messages, "scrollView", and the input field, "input", with an explanation if the player cannot write. */
export function Talk({ top, height, refusal }: Area & { refusal?: string }): ViewNode[] {
  const paper = height - FIELD - 10;
  return (
    <>
      <Paper top={top} height={paper} />
      <List name="scrollView" width={ROW_WIDTH} height={paper - 10} top={top + 5} free ground={GROUND} />
      <Box name="input" width={PAGE_WIDTH} height={FIELD} top={top + paper + 10}>
        <Input
          name="txtEditBox"
          placeholder="点击输入内容"
          maxLength={100}
          width={PAGE_WIDTH - 154}
          height={68}
          left={0}
        />
        <Button name="btnSend" kind="green" label="发送" width={144} height={FIELD} right={0} />
        {refusal && (
          <Text name="txtDesc" size="label" color={colors.sand} width={PAGE_WIDTH} height={48} active={false}>
            {refusal}
          </Text>
        )}
      </Box>
    </>
  ) as unknown as ViewNode[];
}

/** The background of a list. */
export function Paper({ top, height }: Area): ViewNode {
  return <Picture frame="Atlas/General/inset" mode="sliced" width={PAGE_WIDTH} height={height} top={top} />;
}

/** The button back to the page's first view, "btnBack". */
export function BackButton(): ViewNode {
  return (
    <Button
      name="btnBack"
      kind="blue"
      icon="Atlas/General/arrow_left"
      width={76}
      height={58}
      left={0}
      top={-10}
    />
  );
}

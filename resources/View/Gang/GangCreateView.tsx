/*
 * Collects what a new guild needs in one popup: a flag, a name, a notice and whether players may
 * join without approval. The button at the bottom shows the price of founding under its caption.
 */
import { Button, colors, Input, Picture, Popup, Text, Toggle } from '#view';

/**
 * Width of the captions and fields. In a popup of 600 it leaves 50 on either side, which is also
 * the left offset of the toggle.
 */
const WIDTH = 500;

/**
 * Offsets are fixed, so a taller field does not push the rest down. The notice field ends at 436 +
 * 170 = 606, the toggle follows at 630, and the button starts at 708.
 */
export default (
  <Popup name="GangCreateView" title="创建公会" icon="guild" width={600} height={860} close>
    <Picture name="imgIcon" frame="Atlas/Gang/flag1" width={140} height={168} x={-70} top={76} />
    <Button name="btnIcon" kind="blue" label="更换" width={130} height={70} x={86} top={124} />
    <Text size="label" color={colors.cocoa} align="left" width={WIDTH} height={40} top={264}>
      公会名称
    </Text>
    <Input
      name="txtName"
      placeholder="点击输入公会名称（不超过6字）"
      maxLength={12}
      width={WIDTH}
      height={68}
      top={308}
    />
    <Text size="label" color={colors.cocoa} align="left" width={WIDTH} height={40} top={392}>
      公会公告
    </Text>
    <Input
      name="txtNotice"
      placeholder="点击输入公会公告(可输入1-20个字符)"
      width={WIDTH}
      height={170}
      top={436}
      multiline
    />
    <Toggle name="toggle" label="玩家无需审批，可自动加入" left={50} top={630} checked />
    <Button name="btnCreate" width={280} height={100} bottom={52}>
      <Text size="label" outline="#8a4407" y={22} width={240} height={40}>
        创建
      </Text>
      <Picture name="imgCost" frame="Atlas/General/diamond" width={36} height={36} x={-36} y={-18} />
      <Text name="txtCost" size="text" outline align="left" x={44} y={-18} width={110} height={34} />
    </Button>
  </Popup>
);

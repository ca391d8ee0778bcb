/*
 * Stacks three bands on a page: the guild's sign with its number, experience and notice, the seats
 * of three officers, and a window with all members that reaches down to the foot. The constants
 * chain the bands, so each starts where the previous one ends and the member list absorbs the
 * difference. In a member's row the badges for chairman and vice chairman share one position, so
 * at most one should be shown. The name txtCount is used both for the window's heading and inside
 * each row, so the parent matters in a lookup.
 */
import {
  Box,
  type BoxProps,
  Button,
  colors,
  List,
  PAGE,
  Page,
  PersonRow,
  Picture,
  PictureButton,
  Progress,
  Row,
  Text,
  type ViewNode,
  WINDOW,
} from '#view';
import { GuildSign } from './GuildSign.tsx';
import { Hearth } from './Hearth.tsx';

/**
 * Used for the panel and for the guild sign laid over it with the same pin, so that the two stay
 * aligned. The height also sets where the seats begin.
 */
const INFO = { width: 688, height: 204 } as const;
/**
 * Height of the band of officers and of each seat in it. It is part of the sum that places the
 * member window.
 */
const SEATS = 236;
/**
 * The top is the page margin, the sign and the seats added up: 14 + 204 + 236 = 454. Making the
 * sign 20 taller therefore moves the seats and the window down by 20 and shortens the list by as
 * much.
 */
const MEMBERS = { top: 14 + INFO.height + SEATS, width: 700 } as const;
/**
 * The 116 is the sum of the list's own pins, 84 at the top for the heading and the sort button and
 * 32 at the bottom. Change those pins and this number together, or the height and the pins
 * disagree.
 */
const LIST = { width: 652, height: WINDOW.height - MEMBERS.top - PAGE.foot - 116 } as const;

/** A small button with an icon instead of a label. */
function Small({ name, icon, ...box }: BoxProps & { name: string; icon: string }): ViewNode {
  // The icon is a bare file name that is completed to a path, so rename becomes
  // Atlas/Feature/rename. The box properties come last, so a caller may replace the size of 54 by
  // 48 as well as set the position.
  return <Button name={name} kind="blue" icon={`Atlas/Feature/${icon}`} width={54} height={48} {...box} />;
}

/** An officer as an animated figure above the title of the office. */
function Seat({ caption, tone, ...box }: BoxProps & { caption: string; tone: string }): ViewNode {
  // Here the size follows the spread and cannot be overridden, unlike in Small. Seats of 210
  // centred at -232, 0 and 232 leave 22 between them and span 674 of the 688 available. The tone
  // is the name of a frame in Atlas/General, which gives the chairman's plate a different look
  // from the other two. The shadow and the actor share y -46 so that the figure stands on its
  // shadow, and moving one means moving the other. Each seat has its own actor and txtName, found
  // through Seat0, Seat1 or Seat2, with Seat0 in the middle.
  return (
    <Box {...box} width={210} height={SEATS}>
      <Picture frame="Model/Effect/shadow" width={120} height={26} y={-46} opacity={130} />
      <Box name="actor" y={-46} scale={0.44} />
      <Picture frame={`Atlas/General/${tone}`} mode="sliced" width={204} height={66} bottom={2} />
      <Text size="note" outline color={colors.gold} bottom={34} width={180} height={28}>
        {caption}
      </Text>
      <Text name="txtName" size={22} outline bottom={8} width={180} height={30} />
    </Box>
  );
}

/** All members, below the officers. */
export default (
  <Page
    name="GangMemberView"
    background="guild"
    plain
    foot={
      <>
        <Button name="btnLog" kind="blue" label="日志" width={150} height={78} x={-78} />
        <Button name="btnApproval" kind="green" label="审批" width={150} height={78} x={84} reddot />
        <Button name="btnManage" label="管理" width={170} height={78} right={18} />
      </>
    }
  >
    <Hearth />
    <Picture frame="Atlas/General/panel" mode="sliced" {...INFO} pin={{ top: 14, centerX: 0, inset: true }} />
    <GuildSign {...INFO} flag={92} pin={{ top: 14, centerX: 0, inset: true }}>
      <Small name="btnRename" icon="rename" right={16} top={12} />
      <Row name="number" height={44} gap={6} align="center" anchorX={0} left={122} top={60}>
        <Text size="note" color={colors.sand}>
          编号：
        </Text>
        <Text name="txtId" size="text" color={colors.brown}>
          1
        </Text>
        <Small name="btnCopy" icon="copy" />
      </Row>
      <Progress name="pbExp" kind="yellow" width={290} height={34} right={76} top={64}>
        <Text name="txrProgress" size="note" outline y={1} width={270} height={28} />
      </Progress>
      <PictureButton
        name="btnDetails"
        frame="Atlas/General/btn_rule"
        width={50}
        height={50}
        right={18}
        top={58}
      />
      <Picture frame="Atlas/General/inset" mode="sliced" left={120} right={14} height={74} bottom={14} />
      <Text
        name="txtNotice"
        size={22}
        lineHeight={28}
        color={colors.brown}
        align="left"
        left={134}
        width={468}
        bottom={18}
        height={66}
      />
      <Small name="btnNotice" icon="rename" right={22} bottom={26} />
    </GuildSign>
    <Box
      name="seats"
      width={INFO.width}
      height={SEATS}
      pin={{ top: 14 + INFO.height, centerX: 0, inset: true }}
    >
      <Seat name="Seat1" caption="副会长" tone="btn_feature" x={-232} />
      <Seat name="Seat0" caption="会长" tone="btn_red1" x={0} />
      <Seat name="Seat2" caption="副会长" tone="btn_feature" x={232} />
    </Box>
    <Picture
      name="members"
      frame="Atlas/General/window"
      mode="sliced"
      width={MEMBERS.width}
      height={WINDOW.height - MEMBERS.top - PAGE.foot}
      pin={{ top: MEMBERS.top, bottom: PAGE.foot, centerX: 0, inset: true }}
    >
      <Text
        name="txtCount"
        size="text"
        color={colors.brown}
        align="left"
        pin={{ left: 44, top: 36 }}
        width={310}
        height={36}
      />
      <Box name="btnSort" width={140} height={48} pin={{ top: 30, right: 176 }} parts={[{ type: 'Button' }]}>
        <Picture frame="Atlas/General/inset" mode="sliced" width={140} height={44} />
        <Text size={22} color={colors.brown} x={-18} width={80} height={32}>
          状态
        </Text>
        <Picture name="imgArrow" frame="Atlas/General/arrow_down" width={30} height={30} x={44} />
      </Box>
      <Text size={22} color={colors.cocoa} pin={{ top: 38, right: 52 }} width={110} height={32}>
        周贡献
      </Text>
      <List name="list" {...LIST} free pin={{ top: 84, bottom: 32, centerX: 0 }}>
        <PersonRow width={644} height={104} room={190}>
          <Picture
            name="imgChairman"
            frame="Atlas/General/btn_red1"
            mode="sliced"
            width={96}
            height={42}
            right={150}
          >
            <Text size="note" outline y={2} width={84} height={28}>
              会长
            </Text>
          </Picture>
          <Picture
            name="imgViceChairman"
            frame="Atlas/General/crest"
            mode="sliced"
            width={96}
            height={42}
            right={150}
          >
            <Text size="note" outline y={2} width={84} height={28}>
              副会长
            </Text>
          </Picture>
          <Text name="txtCount" size="label" color={colors.cocoa} right={14} width={120} height={40} />
        </PersonRow>
      </List>
    </Picture>
  </Page>
);

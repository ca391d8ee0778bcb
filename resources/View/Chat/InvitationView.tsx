/*
 * Arranges a popup from top to bottom: two tabs, a panel with a list on it, and two buttons. The
 * list holds two kinds of row of the same size, one for inviting a player and one for answering an
 * invitation. The names `btnInvitation` and `txtName` occur more than once, so they identify a
 * node only within its row or parent.
 */
import { Button, colors, Empty, Head, LightTab, List, Picture, Popup, Row, Text } from '#view';

/**
 * Shared by the list's width and both kinds of row. The texts are sized to end before the buttons:
 * in `Item1` at 124 + 250 = 374, with the button from 396, and in `Item2` at 124 + 206 = 330, with
 * the first button from 336.
 */
const ROW = { width: 560, height: 116 } as const;
/**
 * The panel and the list subtract from this height the same distances that they are pinned with,
 * so both places have to change together. The panel is 900 - 128 - 110 = 662 high and the list 900
 * - 142 - 125 = 633, which keeps the list 14 inside the panel at the top and 15 at the bottom.
 */
const WINDOW = { width: 640, height: 900 } as const;

/** Invites partners to a co-op team, and lists the invitations from others. */
export default (
  <Popup name="InvitationView" title="组队邀请" icon="friends" {...WINDOW} close>
    <Row name="tabs" height={62} gap={12} align="center" top={58}>
      <LightTab name="tab0" label="推荐" />
      <LightTab name="tab1" label="好友" />
    </Row>
    <Picture
      name="30mibaidiban"
      frame="Atlas/General/inset"
      mode="sliced"
      width={584}
      height={WINDOW.height - 128 - 110}
      pin={{ top: 128, bottom: 110, centerX: 0 }}
    />
    <List
      name="scrollView"
      width={ROW.width}
      height={WINDOW.height - 142 - 125}
      pin={{ top: 142, bottom: 125, centerX: 0 }}
      gap={10}
      ground="#e9cb98"
    >
      <Picture name="Item1" frame="Atlas/General/panel" mode="sliced" {...ROW}>
        <Head size={82} left={20} y={6} />
        <Text
          name="txtName"
          size="label"
          color={colors.brown}
          align="left"
          left={124}
          top={18}
          width={250}
          height={40}
        />
        <Text name="txtOnline" size="text" align="left" left={124} top={62} width={250} height={34} />
        <Button name="btnInvitation" kind="green" label="邀请" width={146} height={72} right={18} />
      </Picture>
      <Picture name="Item2" frame="Atlas/General/panel" mode="sliced" {...ROW}>
        <Head size={82} left={20} y={6} />
        <Text
          name="txtTitle"
          size="label"
          color={colors.brown}
          align="left"
          left={124}
          top={18}
          width={206}
          height={40}
        />
        <Text
          name="txtName"
          size="text"
          color={colors.sand}
          align="left"
          left={124}
          top={62}
          width={206}
          height={34}
        />
        <Button name="btnRefuse" kind="gray" label="拒绝" width={104} height={70} right={120} />
        <Button name="btnAccept" kind="green" label="接受" width={104} height={70} right={12} />
      </Picture>
    </List>
    <Empty words="现在没有在线的玩家" icon="friends" />
    <Row name="bottom" height={80} gap={24} align="center" bottom={24}>
      <Button name="btnRecruit" kind="blue" label="发布招募" width={256} />
      <Button name="btnInvitation" label="一键邀请" width={256} />
    </Row>
  </Popup>
);

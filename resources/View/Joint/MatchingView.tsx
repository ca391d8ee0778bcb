/*
 * Lays out the waiting room of a co-op battle: two castle cards, a notice about the token, and the
 * buttons to invite, start and cancel. The right-hand place is declared twice with the same size
 * and position, once as `free` for an empty seat and once as `team` for the partner. Neither is
 * set inactive here, so the layout itself does not choose between them. `team` comes later among
 * the siblings.
 */
import { Box, Button, colors, Picture, PictureButton, Row, Screen, Text, WINDOW } from '#view';
import { MEMBER, Member } from './Member.tsx';

/** The kings of both castles, side by side above the river. */
const LEFT = { x: -170, y: 220 } as const;
/**
 * Mirrors `LEFT`: cards 312 wide centred at -170 and 170 leave 28 between them. The empty seat,
 * the partner's card and the invite button all start from it, the button at y 220 - 122 = 98, so
 * they move together.
 */
const RIGHT = { x: 170, y: 220 } as const;

/** A co-op team that waits for its battle. */
export default (
  <Screen name="MatchingView" background="coop">
    <Box name="root" {...WINDOW}>
      <Picture frame="Atlas/General/title" mode="sliced" width={420} y={494}>
        <Text size={38} outline="#7a1626" outlineWidth={4} y={6}>
          协作队伍
        </Text>
      </Picture>
      <Picture name="free" frame="Atlas/General/dark" mode="sliced" {...MEMBER} {...RIGHT}>
        <Text size={100} color={colors.lavender} outline y={56} plays="Clip/Motion/pulse">
          ?
        </Text>
        <Text size="text" color={colors.cream} outline y={-52}>
          等待队友加入
        </Text>
      </Picture>
      <Member name="self" tone="blue" {...LEFT}>
        <Picture frame="Atlas/General/title_gold" mode="sliced" width={220} height={64} top={-30}>
          <Text size={26} outline="#8a4407" y={5}>
            队长
          </Text>
        </Picture>
      </Member>
      <Member name="team" tone="red" {...RIGHT}>
        <PictureButton name="btnLeave" frame="Atlas/General/btn_close" right={-12} top={-12} />
      </Member>
      <Button
        name="btnInvitation"
        kind="green"
        label="邀请"
        width={220}
        height={78}
        x={RIGHT.x}
        y={RIGHT.y - 122}
      />
      <Picture frame="Atlas/General/toast" mode="sliced" width={640} height={64} y={-270}>
        <Row height={56} gap={8} align="center">
          <Text size="text" outline>
            本次
          </Text>
          <Picture frame="Atlas/Item/coopToken" width={52} height={52} />
          <Text size="label" color={colors.gold} outline>
            x1
          </Text>
          <Text size="text" outline>
            合作令牌由队长提供
          </Text>
        </Row>
      </Picture>
      <Button name="btnBattle" label="挑战" width={320} height={104} y={-384} labelSize={42} />
      <Button name="btnCancel" kind="blue" label="取消" labelName="Label" width={240} height={80} y={-503} />
    </Box>
  </Screen>
);

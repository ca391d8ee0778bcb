/*
 * Lays out the settings popup from the top down: a panel with the head, name and ID, two switches,
 * and two buttons side by side. Setting builds both switches with the same inner names, so
 * btnSwitch has to be looked up below audioSwitch or musicSwitch. The tops are fixed numbers: the
 * first switch ends at 266 + 96 = 362 and the second starts at 374, so a higher row needs new
 * positions.
 */
import { type BoxProps, Button, colors, Head, Picture, Popup, Text } from '#view';

/** A label with an on-off switch, for `SoundSwitchCom`. */
function Setting({ label, icon, ...box }: BoxProps & { label: string; icon: string }) {
  // The spread comes last, so a caller can replace the width and height as well as set the name
  // and top. The child named no is the on face, with 开, and off is the off face, with 关. The knob
  // starts at x 53, on the right, which fits the on face: its word is at -28, clear of the knob.
  // The word of the off face is at 28, so there the knob belongs on the left.
  return (
    <Picture frame="Atlas/General/row" mode="sliced" width={520} height={96} {...box}>
      <Picture frame={`Atlas/Feature/${icon}`} width={66} height={66} left={20} />
      <Text size="label" color={colors.brown} left={106}>
        {label}
      </Text>
      <Picture name="btnSwitch" width={172} height={60} right={24} parts={[{ type: 'Button' }]}>
        <Picture name="no" frame="Atlas/Setting/on">
          <Text size={26} outline x={-28}>
            开
          </Text>
        </Picture>
        <Picture name="off" frame="Atlas/Setting/off">
          <Text size={26} outline x={28}>
            关
          </Text>
        </Picture>
        <Picture name="imgIcon" frame="Atlas/Setting/knob" x={53} />
      </Picture>
    </Picture>
  );
}

/** The player's profile, and the sound settings. */
export default (
  <Popup name="SettingView" title="设置" icon="settings" width={600} height={650} close>
    <Picture name="player" frame="Atlas/General/panel" mode="sliced" width={520} height={176} top={70}>
      <Head name="head" size={112} left={28} y={6} parts={[{ type: 'Button' }]}>
        <Picture frame="Atlas/Feature/refresh" width={40} height={40} right={-12} top={-12} />
      </Head>
      <Text
        name="txtName"
        size="heading"
        color={colors.brown}
        align="left"
        left={166}
        width={260}
        height={48}
        y={34}
      />
      <Button
        name="btnRename"
        kind="green"
        icon="Atlas/Feature/rename"
        width={76}
        height={62}
        right={20}
        y={38}
      />
      <Text size="text" color={colors.sand} left={166} y={-34}>
        ID
      </Text>
      <Text
        name="txtAccount"
        size="text"
        color={colors.sand}
        align="left"
        left={200}
        width={220}
        height={36}
        y={-34}
      />
      <Button
        name="btnCopy"
        kind="blue"
        icon="Atlas/Feature/copy"
        width={76}
        height={62}
        right={20}
        y={-36}
      />
    </Picture>
    <Setting name="audioSwitch" label="音效" icon="sound" top={266} />
    <Setting name="musicSwitch" label="音乐" icon="music" top={374} />
    <Button
      name="btnSwitchAccount"
      kind="blue"
      label="切换账号"
      width={244}
      height={84}
      left={40}
      bottom={56}
    />
    <Button name="btnGiftCode" label="礼包兑换" width={244} height={84} right={40} bottom={56} />
  </Popup>
);

import { Button, colors, Picture, Popup, Text } from '#view';

export default (
  <Popup name="PauseView" width={580} height={470}>
    <Text name="txtTitle" size="title" color={colors.cocoa} y={172} width={460} height={56}>
      暂停游戏
    </Text>
    <Picture frame="Atlas/General/inset" mode="sliced" width={500} height={170} y={46} />
    <Text name="New Label" size="label" color={colors.bad} y={100} width={440} height={40}>
      注意
    </Text>
    <Text name="New Label copy" size="text" color={colors.brown} y={28} width={450}>
      直接离开游戏不会获得任何奖励，并且不会返还体力，谨慎选择退出游戏。
    </Text>
    <Button
      name="btnExit"
      kind="gray"
      label="退出游戏"
      width={210}
      height={88}
      labelSize={30}
      x={-140}
      y={-140}
    />
    <Button name="btnContinue" kind="green" label="继续游戏" width={260} height={100} x={115} y={-138} />
  </Popup>
);

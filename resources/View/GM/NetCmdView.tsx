import { Button, ComboBox, colors, Input, Screen, Text, Toggle, Window } from '#view';

/** The testers' console. */
export default (
  <Screen name="NetCmdView">
    <Window width={640} height={440} y={160} close>
      <Text name="txtServerTime" size="note" color={colors.cocoa} left={40} top={44} />
      <ComboBox name="lang" width={272} menuHeight={168} right={56} top={30} />
      <Input name="txtCMD" width={390} left={36} top={104} placeholder="指令：0x1010" />
      <Toggle name="toggle1" label="保留指令" right={150} top={114} />
      <Input name="txtParam" width={390} height={110} left={36} top={182} multiline placeholder="{ }" />
      <Toggle name="toggle2" label="保留参数" right={150} top={184} />
      <Button name="btnSend" label="发送" width={150} height={64} right={44} top={240} />
      <Input name="txtGM" width={390} left={36} top={330} placeholder="GM指令：additem 1 100" />
      <Button name="btnGM" kind="blue" label="GM" width={150} height={64} right={44} top={330} />
    </Window>
  </Screen>
);

import { Box, Button, colors, List, Picture, Popup, Text } from '#view';

/** Shown after a lost battle: ways to become stronger. */
export default (
  <Popup name="StrongerView" tone="blue" width={620} height={760} title="我要变强" icon="upgrade">
    <List name="scrollView" width={560} height={620} y={-14} gap={12} ground="#cfe0f9">
      <Picture name="Item" frame="Atlas/General/panel" mode="sliced" width={540} height={96}>
        <Box name="lock" width={540} height={96} active={false}>
          <Picture frame="Atlas/General/tab_off" mode="sliced" width={540} height={96} />
          <Picture frame="Atlas/General/lock" scale={0.7} x={67} />
          <Text name="txtCondition" size="note" color={colors.gold} x={173} width={160} height={56} />
        </Box>
        <Text
          name="txtName"
          size="text"
          color="#454477"
          align="left"
          left={28}
          width={270}
          height={50}
          y={0}
        />
        <Button name="go" kind="green" label="前往" width={150} height={70} right={18} />
      </Picture>
    </List>
    <Text name="txtClose" size="label" outline y={-424} width={300} height={60}>
      点击关闭
    </Text>
  </Popup>
);

import { colors, List, Popup, Text } from '#view';

/** News from the publisher. A tap anywhere closes it. */
export default (
  <Popup
    name="NoticeView"
    title="公告"
    width={620}
    height={700}
    beside={
      <Text size={26} outline y={-424}>
        点击关闭
      </Text>
    }
  >
    <Text size="label" color={colors.cocoa} left={54} top={90}>
      亲爱的国王：
    </Text>
    <List name="scrollView" width={520} height={500} y={-36}>
      <Text name="notice" width={510} size={26} lineHeight={42} light align="left" color={colors.brown} />
    </List>
  </Popup>
);

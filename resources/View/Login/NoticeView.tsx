import { colors, List, Popup, Text } from '#view';

/** News from the makers. A touch anywhere closes it. */
export default (
  <Popup
    name="NoticeView"
    title="公告"
    width={620}
    height={820}
    beside={
      <Text size={26} outline y={-460}>
        点击关闭
      </Text>
    }
  >
    <Text size={28} color={colors.cocoa} left={54} top={90}>
      亲爱的国王：
    </Text>
    <List name="scrollView" width={520} height={620} y={-36}>
      <Text name="notice" width={510} size={25} lineHeight={38} light align="left" color={colors.brown} />
    </List>
  </Popup>
);

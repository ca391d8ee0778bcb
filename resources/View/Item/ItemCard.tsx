/*
 * Builds a card whose root is a vertical layout that sets its own height from its two children,
 * the head and the description. The head has a fixed height of 112 because its contents are placed
 * by offsets and not by the layout.
 */
import { Box, colors, Picture, Rich, Screen, Text, type ViewNode } from '#view';

/** The description of an item, for `ItemPanel`. Its height adapts to the text. */
export function ItemCard({ name }: { name: string }): ViewNode {
  // The height is 26 + 112 + 20 + 36 = 194 plus that of the description, so a text 114 high gives
  // 308. The 280 on the root is just its size before the layout runs. The description wraps at
  // 480, the width of the head.
  return (
    <Screen name={name}>
      <Picture
        name="root"
        frame="Atlas/General/btn_feature"
        mode="sliced"
        width={540}
        height={280}
        parts={[
          {
            type: 'Layout',
            direction: 'vertical',
            resize: 'container',
            paddingTop: 26,
            paddingBottom: 36,
            spacingY: 20,
            align: 'center',
          },
        ]}
      >
        <Box name="head" width={480} height={112}>
          <Picture name="imgQuality" frame="Atlas/Item/quality1" width={112} height={112} left={0}>
            <Picture name="imgIcon" width={90} height={90} />
          </Picture>
          <Text
            name="txtName"
            size="heading"
            outline
            align="left"
            left={134}
            top={10}
            width={346}
            height={46}
          />
          <Text name="txtType" size="text" color={colors.lavender} left={134} bottom={12}>
            道具
          </Text>
        </Box>
        <Rich name="txtDesc" size={25} lineHeight={38} maxWidth={480} />
      </Picture>
    </Screen>
  );
}

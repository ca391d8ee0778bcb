import { colors } from '../../Art/style.ts';
import type { BoxProps, ViewNode } from '../node.ts';
import { Box } from './Box.ts';
import { Row } from './Flow.ts';
import { Picture } from './Picture.ts';
import { Text } from './Text.ts';

/** An item in a shop with its own currency, for `FuncShopItemCom`. */
export function ShopGood({ children, ...box }: BoxProps): ViewNode {
  const { width = 188, height = 278 } = box;
  return (
    <Picture
      name="Item"
      frame="Atlas/General/menu"
      mode="sliced"
      {...box}
      width={width}
      height={height}
      press
    >
      <Text
        name="txtName"
        size={22}
        lineHeight={25}
        color={colors.brown}
        top={8}
        width={width - 16}
        height={52}
      />
      <Picture name="imgQuality" frame="Atlas/Item/quality1" width={104} height={104} top={62}>
        <Picture name="imgIcon" width={84} height={84} />
      </Picture>
      <Text name="txtAmount" size={22} outline right={width / 2 - 46} top={136} />
      <Text name="txtLimit" size="note" color={colors.cocoa} top={170} width={width - 12} height={28} />
      <Picture
        name="price"
        frame="Atlas/General/btn_yellow1"
        mode="sliced"
        width={width - 24}
        height={62}
        bottom={12}
      >
        <Picture name="imgCurrency" width={40} height={40} left={16} y={3} />
        <Text name="txtPrice" size="label" outline="#8a4407" x={18} y={3} width={90} height={38} />
      </Picture>
      <Picture
        name="discount"
        frame="Atlas/General/btn_red1"
        mode="sliced"
        width={92}
        height={40}
        left={-8}
        top={58}
      >
        <Text name="txtDiscount" size="note" outline y={2} width={82} height={28} />
      </Picture>
      <Picture
        name="soldOut"
        frame="Atlas/General/dark"
        mode="sliced"
        width={width - 8}
        height={height - 12}
        y={2}
      >
        <Text size="heading" outline rotation={10}>
          已售罄
        </Text>
      </Picture>
      <Box name="lock" width={width} height={height}>
        <Picture frame="Atlas/General/lock" scale={0.65} x={-50} top={44} />
        <Picture frame="Atlas/General/counter" mode="sliced" width={width - 16} height={58} bottom={14} />
        <Row name="need" height={40} gap={6} align="center" bottom={24}>
          <Picture name="imgStage" width={40} height={40} />
          <Text name="txtLock" size={22} lineHeight={23} outline width={116} height={50} />
        </Row>
      </Box>
      {children}
    </Picture>
  );
}

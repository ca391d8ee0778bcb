import { Box, Button, Countdown, colors, EventHeader, Picture, Popup, Row, Text } from '#view';
import { GiftHero } from './GiftHero.tsx';

/** A pack that is sold for a limited time, with a hero to choose for each quality. */
export default (
  <Popup name="PayLimitPackView" title="可选卡牌礼包" tone="red" icon="packs" width={690} height={900} close>
    <EventHeader event="discount" width={616} height={224} top={58} />
    <Countdown width={470} top={296} />
    <Row name="cards" height={330} gap={10} y={-86}>
      <Picture name="CardItem" frame="Atlas/General/card_frame" mode="sliced" width={202} height={330} press>
        <Box name="item" width={202} height={330}>
          <Text name="txtQuality" size="label" outline y={136} width={180} height={40} />
          <Picture name="empty" frame="Atlas/Recharge/pay_limit_pack_3" width={156} height={180} y={16} />
          <GiftHero y={12} />
          <Text name="txtCount" size="heading" outline color={colors.gold} y={-130} />
        </Box>
      </Picture>
    </Row>
    <Button name="btnRecharge" label="￥68" labelName="txtPrice" width={280} height={96} bottom={50} />
  </Popup>
);

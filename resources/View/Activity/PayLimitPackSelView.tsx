import { colors, List, Picture, Popup, Text } from '#view';
import { GiftHero } from './GiftHero.tsx';

/** Selects a hero for the limited pack. */
export default (
  <Popup name="PayLimitPackSelView" title="可选英雄" tone="blue" icon="cards" width={680} height={960} close>
    <List name="scroll" width={620} height={836} y={-20} columns={3} gap={[8, 10]} padding={[2, 8, 2, 8]}>
      <Picture name="GodItem" frame="Atlas/General/card_frame" mode="sliced" width={200} height={266} press>
        <GiftHero y={20}>
          <Text name="txtCount" size="label" outline color={colors.gold} y={-112} />
        </GiftHero>
      </Picture>
    </List>
  </Popup>
);

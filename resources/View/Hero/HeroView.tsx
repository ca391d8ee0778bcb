import { Box, CurrencyBar, FeatureButton, Growth, Picture, Rays, Screen, Text, WINDOW } from '#view';

/** The height of the main tab bar, which remains visible. */
const TABS = 144;
/** The part below the king: his attributes, the price of his next level, and the button. */
const LEVEL = { top: 806, height: WINDOW.height - 806 - TABS } as const;
const WAY = { width: 124, height: 124 } as const;

/** The king in his throne room. The buttons beside him open the other ways to make him stronger. */
export default (
  <Screen name="HeroView" background="throne">
    <Box name="dibantu" width={WINDOW.width} height={640} pin={{ bottom: TABS + LEVEL.height, centerX: 0 }}>
      <Rays size={680} opacity={110} y={10} />
      <Picture frame="Model/Effect/shadow" width={300} height={64} y={-250} />
      <Box name="actors" y={-250}>
        <Box name="hero" scale={1.36} />
      </Box>
      <Picture frame="Atlas/General/title_gold" mode="sliced" width={390} top={10} />
      <Text name="txtLabel" size="heading" outline="#8a4407" top={21} width={270} height={50} />
    </Box>
    <Growth top={LEVEL.top} foot={TABS} labelName="New Label">
      <FeatureButton name="btnShenBing" icon="weapon" label="圣器" {...WAY} left={8} top={-420} />
      <FeatureButton name="btnZhenFa" icon="chart" label="星图" {...WAY} left={8} top={-250} />
      <FeatureButton name="btnEquip" icon="equipment" label="装备" {...WAY} right={8} top={-420} />
      <FeatureButton name="btnSkin" icon="skin" label="时装" {...WAY} right={8} top={-250} />
    </Growth>
    <CurrencyBar />
  </Screen>
);

import { Box, GROWTH, Growth, List, MainSkill, Page, Picture, Rays, Showpiece, StageRow, Text } from '#view';

/** A pet with its skill and stages. */
export default (
  <Page
    name="PetInfoView"
    background="pets"
    foot={
      <Text size="heading" outline>
        魔灵详情
      </Text>
    }
  >
    <Showpiece height={452}>
      <Rays size={560} opacity={110} />
      <Picture frame="Model/Effect/shadow" width={220} height={48} y={-134} />
      <Box name="actor" y={-130} scale={2.4} />
      <Text name="txtLevel" size="heading" outline pin={{ top: 12 }} width={520} height={48} />
    </Showpiece>
    <Growth top={540} details>
      <MainSkill>
        <Box name="skillIcon" width={92} height={92} left={14}>
          {/* Loads the icons of skills together with the view. */}
          <Picture name="imgIcon" frame="Atlas/Skill/arrow-flights" width={92} height={92} />
          <Picture name="lock" frame="Atlas/General/lock" active={false} />
        </Box>
      </MainSkill>
      <List
        name="scroll"
        width={GROWTH.width}
        height={200}
        pin={{ top: GROWTH.belowSkill, bottom: 150, centerX: 0 }}
        gap={6}
      >
        <StageRow />
      </List>
    </Growth>
  </Page>
);

import {
  Box,
  Column,
  colors,
  GROWTH,
  Growth,
  List,
  MainSkill,
  Page,
  Picture,
  Rays,
  Showpiece,
  TagLabels,
  Text,
} from '#view';
import { SkillLine } from './SkillLine.tsx';

/** A hero with all skills. */
export default (
  <Page
    name="CardInfoView"
    background="cards"
    foot={
      <Text size="heading" outline>
        英雄详情
      </Text>
    }
  >
    <Showpiece height={452}>
      <Rays size={600} y={-10} opacity={90} />
      <Picture name="imgCardIcon" width={340} height={380} y={-14} />
      <Picture
        frame="Atlas/General/counter"
        mode="sliced"
        width={620}
        height={50}
        opacity={205}
        pin={{ top: 8 }}
      />
      <Text name="txtLevel" size={32} outline pin={{ top: 10 }} width={600} height={48} />
      <Text name="txtUnlock" size="text" outline color={colors.lavender} left={100} pin={{ top: 124 }} />
      <Picture name="imgXian" frame="Atlas/Cards/xian1" left={92} pin={{ top: 72 }}>
        <Text name="txtXian" size="text" outline width={96} height={34} />
      </Picture>
      <Box name="grid" width={60} height={60} right={110} pin={{ top: 66 }}>
        <Picture name="imgIcon" width={60} height={60} />
      </Box>
      <TagLabels name="tag" pin={{ bottom: 6 }} />
    </Showpiece>
    <Growth top={540} details>
      <MainSkill>
        {/* Loads the icons of skills together with the view. */}
        <Picture name="imgIcon" frame="Atlas/Skill/arrow-flights" width={92} height={92} left={14} />
      </MainSkill>
      <List
        name="scroll"
        width={GROWTH.width}
        height={200}
        pin={{ top: GROWTH.belowSkill, bottom: 135, centerX: 0 }}
      >
        <Column name="skills" width={GROWTH.width} gap={6} align="center">
          <SkillLine name="SkillDetailItem" />
        </Column>
      </List>
    </Growth>
  </Page>
);

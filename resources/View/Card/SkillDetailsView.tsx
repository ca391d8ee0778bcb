import { Column, GROWTH, Popup } from '#view';
import { SkillLine } from './SkillLine.tsx';

const { width } = GROWTH;
const TOP = 96;

/** What a hero learns at each level. The code fits the window to the list. */
export default (
  <Popup name="SkillDetailsView" title="技能详情" tone="blue" width={width + 76} height={400} grows>
    <Column name="layout" width={width} gap={6} align="center" anchorY={1} pin={{ top: TOP }}>
      <SkillLine name="SkillItem" />
    </Column>
  </Popup>
);

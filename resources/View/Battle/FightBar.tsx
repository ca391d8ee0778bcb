import { Box, Picture, Row, Text, WINDOW } from '#view';

const SKILL = 124;

/**
 * The controls during a wave: the speed, and the pets' skills, which are dragged onto the field. A skill that is
 * dropped on this bar is not cast.
 */
export function FightBar() {
  return (
    <Box name="battle" width={WINDOW.width} height={210} y={149 - WINDOW.height / 2}>
      <Row name="skills" height={SKILL} x={-60} gap={26} align="center">
        <Skill />
      </Row>
      <Button name="btnSkill" icon="Atlas/Feature/video" x={284} y={98} />
      <Button name="btnTimeScale" icon="Atlas/Feature/speed" x={284} y={-8}>
        <Text name="txtTimeScale" size="label" outline y={-26}>
          x1
        </Text>
      </Button>
    </Box>
  );
}

interface ButtonProps {
  name: string;
  icon: string;
  x: number;
  y: number;
  children?: ReturnType<typeof Text>;
}

function Button({ icon, children, ...box }: ButtonProps) {
  return (
    <Box {...box} width={100} height={100} parts={[{ type: 'Button' }]}>
      <Picture name="Background" frame="Atlas/General/btn_blue1" mode="sliced" width={100} height={100}>
        <Picture frame={icon} width={64} height={64} y={14} />
        {children}
      </Picture>
    </Box>
  );
}

/** The scale of the field during a wave. "scopeNode" shows the range at this scale, but is not part of the field. */
const FIELD_SCALE = 0.7;

/** A pet's skill, for `PetSkillItemCom`. "dragItem" follows the finger and shows the skill's range. */
function Skill() {
  const disc = { width: SKILL, height: SKILL };
  return (
    <Box name="SkillItem" {...disc} active={false}>
      <Picture name="imgBg" frame="Atlas/Battle/skill" {...disc} />
      <Box name="dragItem" width={88} height={88}>
        <Box name="scopeNode" scale={FIELD_SCALE} active={false} />
        <Picture name="imgIcon" width={88} height={88} />
      </Box>
      <Picture
        name="imgCooling"
        frame="Atlas/Battle/cooling"
        mode="filled"
        fillType="radial"
        fillStart={0.25}
        {...disc}
        active={false}
      />
      <Picture name="imgAureole" frame="Atlas/Battle/aureole" width={156} height={156} active={false} />
      <Text name="txtTime" size="label" outline active={false} />
      <Picture name="name" frame="Atlas/General/counter" mode="sliced" width={136} height={36} y={-68}>
        <Text name="txtName" size="note" outline width={116} height={28} />
      </Picture>
    </Box>
  );
}

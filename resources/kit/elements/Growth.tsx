import { colors } from '../../Art/style.ts';
import type { BoxProps, Children, ViewNode } from '../node.ts';
import { AttributeRow } from './Attributes.tsx';
import { Box } from './Box.ts';
import { Button } from './Button.tsx';
import { Costs } from './Costs.tsx';
import { Grid } from './Flow.ts';
import { PAGE } from './Page.tsx';
import { Picture } from './Picture.ts';
import { RedDot } from './RedDot.tsx';
import { Rich } from './Rich.ts';
import { WINDOW } from './Screen.tsx';
import { Text } from './Text.ts';

const WIDTH = 704;
const ATTRIBUTES = { top: 36, height: 48 } as const;

/** One of the two arrows of `BrowseCom`, "btnLeft" and "btnRight". */
export function Arrow({ isRight, ...box }: BoxProps & { isRight?: boolean }): ViewNode {
  return (
    <Box {...box} width={84} height={110} parts={[{ type: 'Button' }]}>
      <Picture name="Background" frame={`Atlas/General/arrow_${isRight ? 'right' : 'left'}`} scale={1.3}>
        <RedDot />
      </Picture>
    </Box>
  );
}

/**
 * The selected thing, with arrows to its neighbours, "dibantu", for `BrowseCom`. It uses the additional space of higher
 * windows, so elements at its edges have to be pinned.
 */
export function Showpiece({ children, ...box }: BoxProps): ViewNode {
  const { height = 0 } = box;
  return (
    <Box
      name="dibantu"
      width={WINDOW.width}
      pin={{ top: PAGE.head, bottom: WINDOW.height - PAGE.head - height, centerX: 0, inset: true }}
      {...box}
    >
      {children}
      <Arrow name="btnLeft" left={8} />
      <Arrow name="btnRight" right={8} isRight />
    </Box>
  );
}

export interface GrowthProps extends BoxProps {
  /** The distance from the window's upper edge. */
  top: number;
  labelName?: string;
  /** The height of the elements below it; by default that of a page's foot. */
  foot?: number;
  /** A button to all attributes, "btnAttrDetails". */
  details?: boolean;
}

/**
 * The lower half of screens for upgrades, "level", for `GrowthCom`: attributes, price and button. Between these is the
 * content of the screen: a list "scroll", pinned with `GROWTH.top` and the `room` of its `GrowthCom`.
 */
export function Growth(props: GrowthProps): ViewNode {
  const { top, labelName, foot = PAGE.foot, details, children, ...box } = props;
  const height = WINDOW.height - top - foot;
  const width = details ? 284 : 320;
  return (
    <Picture
      name="level"
      frame="Atlas/General/window_blue"
      mode="sliced"
      width={WIDTH}
      height={height}
      pin={{ bottom: foot, centerX: 0 }}
      {...box}
    >
      <Grid
        name="attrs"
        columns={2}
        gap={8}
        width={2 * width + 8}
        x={details ? -26 : 0}
        anchorY={1}
        pin={{ top: ATTRIBUTES.top }}
      >
        <AttributeRow width={width} />
      </Grid>
      {details && (
        <Button
          name="btnAttrDetails"
          kind="blue"
          icon="Atlas/Feature/info"
          width={50}
          height={50}
          pin={{ top: ATTRIBUTES.top, right: 38 }}
        />
      )}
      {children}
      <Costs name="expend" framed x={-150} pin={{ bottom: 32 }} />
      <Button
        name="btnUpgrade"
        label=""
        labelName={labelName}
        width={250}
        height={92}
        x={176}
        pin={{ bottom: 42 }}
      >
        <RedDot />
      </Button>
    </Picture>
  );
}

const TOP = ATTRIBUTES.top + ATTRIBUTES.height + 12;
const SKILL = 120;

/** The upper edge of the free space in `Growth`, and its upper edge below a `MainSkill`. */
export const GROWTH = { top: TOP, belowSkill: TOP + SKILL + 12, width: WIDTH - 76 } as const;

/** The main skill of a card or pet, "skill": its picture, and its description, "SkillItem". */
export function MainSkill({ children }: { children: Children }): ViewNode {
  return (
    <Picture
      name="skill"
      frame="Atlas/General/slate"
      mode="sliced"
      width={GROWTH.width}
      height={SKILL}
      pin={{ top: TOP }}
    >
      {children}
      <Box name="SkillItem" width={GROWTH.width - 130} height={SKILL} left={118}>
        <Text name="txtName" size="text" color={colors.gold} outline align="left" left={0} top={8} />
        <Rich
          name="txtDesc"
          size={21}
          lineHeight={27}
          maxWidth={GROWTH.width - 140}
          anchorX={0}
          anchorY={1}
          left={0}
          top={42}
        />
      </Box>
    </Picture>
  );
}

/** A stage with its bonuses, "StageItem", for `StageItemCom`. */
export function StageRow(props: BoxProps): ViewNode {
  const { width = GROWTH.width } = props;
  return (
    <Picture name="StageItem" frame="Atlas/General/slate" mode="sliced" height={64} {...props} width={width}>
      <Text
        name="txtName"
        size="text"
        color={colors.gold}
        outline
        align="left"
        left={18}
        width={90}
        height={40}
      />
      <Rich name="txtDesc" size={22} lineHeight={28} maxWidth={width - 180} anchorX={0} left={112} />
      <Picture name="imgLock" frame="Atlas/General/lock" scale={0.65} right={14} />
    </Picture>
  );
}

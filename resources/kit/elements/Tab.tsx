import { type BoxProps, makeNode, type ViewNode } from '../node.ts';
import { Box } from './Box.ts';
import { Picture } from './Picture.ts';
import { RedDot } from './RedDot.tsx';
import { Text } from './Text.ts';

export interface TabProps extends BoxProps {
  label: string;
  icon?: string;
  /**
   * Adds a lock and a red dot, for tabs of features that open later. Both are in the corner, where they do not cover
   * text.
   */
  lock?: boolean;
  reddot?: boolean;
}

/** A tab for `TabButtonCom`, which colours the text and fades "ndSelected" in. */
export function Tab(props: TabProps): ViewNode {
  const { label, icon, lock, reddot, children, ...box } = props;
  const { width = 150, height = 66 } = box;
  const size = { width, height };
  return makeNode({
    ...box,
    ...size,
    children: [
      <Picture name="ndDefault" frame="Atlas/General/tab_off" mode="sliced" {...size} />,
      <Picture name="ndSelected" frame="Atlas/General/tab_on" mode="sliced" {...size} opacity={0} />,
      icon && (
        <Box name="ndIcon" width={44} height={44} x={36 - width / 2}>
          <Picture name="imgIcon" frame={icon} width={44} height={44} />
        </Box>
      ),
      <Text name="txtName" size={26} color="#b29fd7" outline="#45336a" x={icon ? 18 : 0} y={2}>
        {label}
      </Text>,
      lock && (
        <Picture name="lock" frame="Atlas/General/lock" scale={0.5} right={-24} top={-24} active={false} />
      ),
      reddot && <RedDot right={-4} top={-6} />,
      children,
    ],
  });
}

export interface LightTabProps extends BoxProps {
  label: string;
  reddot?: boolean;
  /** The tab is dark while it is not selected, for text that is then light. */
  dark?: boolean;
}

/**
 * A tab that looks like parchment when selected, for dark text without an outline. The code sets the colours of the
 * text.
 */
export function LightTab({ label, reddot, dark, ...box }: LightTabProps): ViewNode {
  const { width = 274, height = 62 } = box;
  const size = { width, height };
  return (
    <Box {...box} {...size}>
      <Picture
        name="ndDefault"
        frame={`Atlas/General/${dark ? 'tab_off' : 'inset'}`}
        mode="sliced"
        {...size}
      />
      <Picture name="ndSelected" frame="Atlas/General/panel" mode="sliced" {...size} />
      <Text name="txtName" size="label" color="#4E4E60" y={2} width={width - 24} height={height - 16}>
        {label}
      </Text>
      {reddot && <RedDot right={-4} top={-6} />}
    </Box>
  );
}

export interface ToggleTabProps extends BoxProps {
  name: string;
  label: string;
  checked?: boolean;
}

/** A tab of a toggle group, which highlights itself. The code listens to its toggle. */
export function ToggleTab({ label, checked, ...box }: ToggleTabProps): ViewNode {
  const { width = 200, height = 66 } = box;
  return makeNode(
    {
      ...box,
      width,
      height,
      children: [
        <Picture frame="Atlas/General/tab_off" mode="sliced" width={width} height={height} />,
        <Picture name="mark" frame="Atlas/General/tab_on" mode="sliced" width={width} height={height} />,
        <Text name="txtLabel" size="label" outline y={2}>
          {label}
        </Text>,
      ],
    },
    { type: 'Toggle', checkMark: 'mark', checked },
  );
}

import { type BoxProps, makeNode, type ViewNode } from '../node.ts';
import { Box } from './Box.ts';
import { Picture } from './Picture.ts';
import { RedDot } from './RedDot.tsx';
import { Text } from './Text.ts';

/**
 * Yellow for the most likely choice, green for yes, blue for ways to other screens, red for warnings, gray for less
 * important ones.
 */
export type ButtonKind = 'yellow' | 'green' | 'blue' | 'purple' | 'red' | 'gray';

/** The outline of the text is a dark shade of the button's colour, so that the button looks bright. */
const OUTLINES: Record<ButtonKind, string> = {
  yellow: '#8a4407',
  green: '#1d5c1c',
  blue: '#173f86',
  purple: '#4b1f8c',
  red: '#7c1526',
  gray: '#494563',
};

export interface ButtonProps extends BoxProps {
  name: string;
  kind?: ButtonKind;
  /** Text on the button; the code finds it as "Background/txtLabel", or under its own name. */
  label?: string;
  labelName?: string;
  labelSize?: number;
  /** A picture before the text. */
  icon?: string;
  /** A hidden red dot at the corner, "reddot". */
  reddot?: boolean;
  /**
   * The text for when everything has been taken, "Background/txtReceived". The rest of the face is then in
   * "Background/layout", and `ClaimCom` shows one of the two.
   */
  sold?: string;
}

/** A standard button. Children are placed on its face ("Background"), beside the text or instead of it. */
export function Button(props: ButtonProps): ViewNode {
  const {
    kind = 'yellow',
    label,
    labelName = 'txtLabel',
    labelSize,
    icon,
    reddot,
    sold,
    children,
    ...box
  } = props;
  const { width = 200, height = 80 } = box;
  const size = labelSize ?? Math.max(20, Math.round(height * 0.4));
  const iconRoom = icon ? height * 0.55 : 0;
  const face = (
    <>
      {icon && (
        <Picture
          name="imgIcon"
          frame={icon}
          width={iconRoom}
          height={iconRoom}
          x={label ? iconRoom * 0.7 - width / 2 : 0}
          y={4}
        />
      )}
      {label !== undefined && (
        <Text
          name={labelName}
          size={size}
          outline={OUTLINES[kind]}
          x={iconRoom * 0.4}
          y={4}
          width={width - 28 - iconRoom * 0.8}
          height={height - 16}
        >
          {label}
        </Text>
      )}
      {children}
    </>
  );
  return makeNode(
    {
      ...box,
      width,
      height,
      children: [
        <Picture
          name="Background"
          frame={`Atlas/General/btn_${kind}1`}
          mode="sliced"
          width={width}
          height={height}
        >
          {sold === undefined ? (
            face
          ) : (
            <>
              <Box name="layout" width={width} height={height}>
                {face}
              </Box>
              <Text
                name="txtReceived"
                size={size}
                outline={OUTLINES[kind]}
                y={4}
                width={width - 28}
                height={height - 16}
                active={false}
              >
                {sold}
              </Text>
            </>
          )}
        </Picture>,
        reddot && <RedDot right={-6} top={-6} />,
      ],
    },
    { type: 'Button' },
  );
}

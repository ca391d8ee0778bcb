import { type BoxProps, makeNode, type ViewNode } from '../node.ts';
import { Picture } from './Picture.ts';
import { RedDot } from './RedDot.tsx';
import { Text } from './Text.ts';

export interface FeatureButtonProps extends BoxProps {
  name: string;
  /** A name from `Art/Feature.ts`. */
  icon: string;
  label?: string;
  /** For buttons that are not square, whose label would otherwise be as large as their height. */
  labelSize?: number;
}

/** A button that opens a feature, for `ButtonCom`, which locks it and shows its red dot. */
export function FeatureButton({ icon, label, labelSize, children, ...box }: FeatureButtonProps): ViewNode {
  const { width = 92, height = 92 } = box;
  return makeNode(
    {
      ...box,
      width,
      height,
      children: [
        <Picture frame="Atlas/General/btn_feature" mode="sliced" width={width} height={height} />,
        <Picture
          name="imgIcon"
          frame={`Atlas/Feature/${icon}`}
          width={height * 0.7}
          height={height * 0.7}
          y={label ? height * 0.1 : 3}
        />,
        label !== undefined && (
          <Text
            name="txtName"
            size={labelSize ?? Math.max(20, Math.round(height * 0.23))}
            outline
            {...(labelSize ? { bottom: 10 } : { y: -height * 0.36 })}
            width={labelSize ? width - 16 : width + 16}
            height={Math.max(34, (labelSize ?? 0) * 1.5)}
          >
            {label}
          </Text>
        ),
        <Picture name="lock" frame="Atlas/General/lock" scale={0.7} active={false} />,
        <RedDot right={-6} top={-6} />,
        children,
      ],
    },
    { type: 'Button' },
  );
}

import { type BoxProps, makeNode, type ViewNode } from '../node.ts';
import { RedDot } from './RedDot.tsx';

export interface PictureButtonProps extends BoxProps {
  name: string;
  frame: string;
  reddot?: boolean;
}

/** A picture that works as a button. */
export function PictureButton({ frame, reddot, children, ...box }: PictureButtonProps): ViewNode {
  return makeNode(
    { ...box, children: [children, reddot && <RedDot right={-4} top={-4} />] },
    { type: 'Sprite', frame },
    { type: 'Button' },
  );
}

/** The round close button in the corner of a window. */
export function CloseButton(props: BoxProps): ViewNode {
  return <PictureButton name="btnClose" frame="Atlas/General/btn_close" {...props} />;
}

/** The question mark that opens a feature's rules. */
export function RuleButton(props: BoxProps): ViewNode {
  return <PictureButton name="btnRule" frame="Atlas/General/btn_rule" {...props} />;
}

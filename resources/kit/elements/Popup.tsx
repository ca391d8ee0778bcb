import type { BoxProps, ViewNode } from '../node.ts';
import { Picture } from './Picture.ts';
import { CloseButton, RuleButton } from './PictureButton.tsx';
import { Screen, Shade } from './Screen.tsx';
import { Text } from './Text.ts';

export interface WindowProps extends BoxProps {
  width: number;
  height: number;
  title?: string;
  /** Name of the title's label, where the code writes it. */
  titleName?: string;
  /** A cross at the corner, "btnClose". */
  close?: boolean;
  /** A question mark beside the title, "btnRule". */
  rule?: boolean;
}

/** The framed parchment that stands in the middle of a popup, "root". */
export function Window(props: WindowProps): ViewNode {
  const { title, titleName = 'txtTitle', close, rule, children, ...box } = props;
  return (
    <Picture name="root" frame="Atlas/General/window" mode="sliced" {...box}>
      {title !== undefined && (
        <Picture frame="Atlas/General/title" mode="sliced" width={Math.min(380, box.width - 120)} top={-26}>
          <Text name={titleName} size={38} outline="#7a2a12" outlineWidth={4} y={6} width={260} height={56}>
            {title}
          </Text>
        </Picture>
      )}
      {children}
      {rule && <RuleButton left={18} top={14} />}
      {close && <CloseButton right={-14} top={-14} />}
    </Picture>
  );
}

export interface PopupProps extends WindowProps {
  name: string;
  /** Stands beside the window, still in the whole view: tabs, a currency bar, a hint. */
  beside?: BoxProps['children'];
}

/** A view with a window over the darkened game. Children stand in the window; the code finds them under "root". */
export function Popup({ name, beside, ...window }: PopupProps): ViewNode {
  return (
    <Screen name={name}>
      <Shade />
      <Window {...window} />
      {beside}
    </Screen>
  );
}

import type { BoxProps, ViewNode } from '../node.ts';
import { Picture } from './Picture.ts';
import { CloseButton, RuleButton } from './PictureButton.tsx';
import { Screen, Shade } from './Screen.tsx';
import { Text } from './Text.ts';

/** Parchment for reading and choosing, blue for upgrades, red and gold for events and offers. */
type WindowTone = 'parchment' | 'blue' | 'red';

const LOOKS = {
  parchment: { frame: 'window', ribbon: 'title', outline: '#7a1626' },
  blue: { frame: 'window_blue', ribbon: 'title_blue', outline: '#23246e' },
  red: { frame: 'window_red', ribbon: 'title_gold', outline: '#8a4407' },
} as const;

export interface WindowProps extends BoxProps {
  width: number;
  height: number;
  tone?: WindowTone;
  title?: string;
  /** The name of the title's label, if the code sets the title. */
  titleName?: string;
  /** The icon at the end of the title's ribbon, a name from `Art/Feature.ts`. */
  icon?: string;
  /** A close button in the corner, "btnClose". */
  close?: boolean;
  /** A question mark at the left edge, "title/btnRule". */
  rule?: boolean;
  /** The code sets the height, and the title remains at the upper edge. */
  grows?: boolean;
}

/** The window in the middle of a popup, "root". Its ribbon is "title". */
export function Window(props: WindowProps): ViewNode {
  const {
    tone = 'parchment',
    title,
    titleName = 'txtTitle',
    icon,
    close,
    rule,
    grows,
    children,
    ...box
  } = props;
  const look = LOOKS[tone];
  const ribbon = Math.min(400, box.width - 120);
  return (
    <Picture name="root" frame={`Atlas/General/${look.frame}`} mode="sliced" {...box}>
      {title !== undefined && (
        <Picture
          name="title"
          frame={`Atlas/General/${look.ribbon}`}
          mode="sliced"
          width={ribbon}
          top={-26}
          pin={grows ? { top: -26 } : undefined}
        >
          <Text
            name={titleName}
            size={38}
            outline={look.outline}
            outlineWidth={4}
            x={icon ? 18 : 0}
            y={6}
            width={ribbon - (icon ? 156 : 116)}
            height={56}
          >
            {title}
          </Text>
          {icon && <Picture frame={`Atlas/Feature/${icon}`} width={92} height={92} left={8} y={8} />}
          {rule && <RuleButton x={50 - box.width / 2} top={40} />}
        </Picture>
      )}
      {children}
      {close && <CloseButton right={-14} top={-14} />}
    </Picture>
  );
}

export interface PopupProps extends WindowProps {
  name: string;
  /** Elements outside the window: tabs, a currency bar, a hint. */
  beside?: BoxProps['children'];
  /** Whether the window appears with the standard animation; false if the code animates it. */
  moves?: boolean;
  /** On tall phones, the window and its long lists are higher. */
  tall?: boolean;
}

/** A window over the darkened game. The code finds its children under "root". */
export function Popup({ name, beside, moves = true, tall, ...window }: PopupProps): ViewNode {
  const growth = { type: 'ClipPlayer', clips: 'Clip/Motion', defaultClip: 'popup' };
  const view = (
    <Screen name={name} parts={moves ? [growth] : undefined}>
      <Shade name="shade" />
      <Window {...window} />
      {beside}
    </Screen>
  );
  return tall ? { ...view, isTall: true } : view;
}

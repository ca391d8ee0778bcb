import type { ViewNode } from '../node.ts';
import { Button, type ButtonProps } from './Button.tsx';
import { Row } from './Flow.ts';
import { Picture } from './Picture.ts';
import { Text } from './Text.ts';

export interface PriceButtonProps extends ButtonProps {
  /** The picture of the currency, until the code sets another one. */
  currency?: string;
  /** Names of the price and its picture under "Background/layout"; a price without a picture has no name for it. */
  priceName?: string;
  currencyName?: string;
  /** A text that can replace the price, "Background/txtReceived". The code shows one of the two. */
  sold?: string;
}

/** A button with a price. The code sets the price, which is red if the player cannot pay it. */
export function PriceButton(props: PriceButtonProps): ViewNode {
  const {
    currency = 'Atlas/General/diamond',
    priceName = 'txtCost',
    currencyName = 'imgItemIcon',
    sold,
    label,
    children,
    ...button
  } = props;
  const height = button.height ?? 80;
  const size = Math.max(20, Math.round(height * (label === undefined ? 0.38 : 0.3)));
  return (
    <Button {...button} height={height}>
      {label !== undefined && (
        <Text name="txtLabel" size={size} outline y={height * 0.2}>
          {label}
        </Text>
      )}
      <Row
        name="layout"
        height={size * 1.5}
        gap={6}
        align="center"
        y={label === undefined ? 4 : height * -0.13}
      >
        <Picture name={currencyName} frame={currency} width={size * 1.4} height={size * 1.4} />
        <Text name={priceName} size={size} outline>
          50
        </Text>
      </Row>
      {sold !== undefined && (
        <Text name="txtReceived" size={size} outline y={4} active={false}>
          {sold}
        </Text>
      )}
      {children}
    </Button>
  );
}

export interface VideoButtonProps extends ButtonProps {
  /** Name of the label with the number of videos left. */
  countName?: string;
}

/**
 * A button that gives something for a video. It shows a film ("Background/adsIcon"), or the card that lets the player
 * skip videos ("Background/adCard"), and the number of remaining uses.
 */
export function VideoButton(props: VideoButtonProps): ViewNode {
  const { label = '免费', countName = 'txtTimes', children, ...button } = props;
  const { width = 200, height = 80 } = button;
  const side = height * 0.62;
  const mark = { width: side, height: side, x: side * 0.72 - width / 2, y: 4 };
  const room = width - side - 34;
  return (
    <Button kind="purple" {...button} width={width} height={height}>
      <Picture name="adsIcon" frame="Atlas/Feature/video" {...mark} />
      <Picture name="adCard" frame="Atlas/Feature/battlePass" {...mark} active={false} />
      <Text
        name="txtLabel"
        size={Math.max(20, Math.round(height * 0.34))}
        outline
        x={side * 0.42}
        y={height * 0.15}
        width={room}
        height={height * 0.46}
      >
        {label}
      </Text>
      <Text name={countName} size="note" outline x={side * 0.42} y={height * -0.17} width={room} height={26}>
        (5/5)
      </Text>
      {children}
    </Button>
  );
}

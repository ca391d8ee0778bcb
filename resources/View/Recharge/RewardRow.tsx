import { Box, type BoxProps, colors, ItemCell, OFFER, Picture, Row, Text, type ViewNode } from '#view';

const HEIGHT = 108;
const CELL = 84;

/** The colours of the tracks: free, paid, and premium. */
const TRACKS = ['#fbe6ba', '#cfbcff', '#ffd66b'] as const;

/** The position of a track in each row: its middle and its width. */
export interface Track {
  x: number;
  width: number;
}

interface RewardRowProps {
  /** The names of the label for the step's number, and of its parent. */
  step: string;
  stepName: string;
  /** The unit of the number, shown below it. */
  unit?: string;
  tracks: readonly Track[];
  children?: BoxProps['children'];
}

/** A step of an offer: its number, and the rewards on each track, "layout1" to "layout3". */
export function RewardRow({ step, stepName, unit, tracks, children }: RewardRowProps): ViewNode {
  return (
    <Picture name="Item" frame="Atlas/General/panel" mode="sliced" width={OFFER.width} height={HEIGHT}>
      <Picture name={step} frame="Atlas/General/crest" mode="sliced" width={76} height={68} left={12}>
        <Text name={stepName} size="label" outline y={unit ? 12 : 2} width={66} height={36} />
        {unit && (
          <Text size="note" outline color={colors.cream} y={-16} width={66} height={26}>
            {unit}
          </Text>
        )}
      </Picture>
      {tracks.map(({ x, width }, index) => (
        <Picture
          frame="Atlas/General/panel"
          mode="sliced"
          color={TRACKS[index]}
          width={width}
          height={HEIGHT - 14}
          x={x}
          y={1}
        />
      ))}
      {tracks.map(({ x }, index) => (
        <Row name={`layout${index + 1}`} height={CELL} gap={6} align="center" x={x} y={1} />
      ))}
      <ItemCell name="ItemCom" size={CELL} check>
        <Picture name="ndLock" frame="Atlas/General/lock" scale={0.5} left={-8} top={-10} active={false} />
      </ItemCell>
      {children}
      <Box name="ndLock" width={OFFER.width} height={HEIGHT} opacity={100}>
        <Picture
          frame="Atlas/General/dark"
          mode="sliced"
          color="#000000"
          width={OFFER.width}
          height={HEIGHT}
        />
      </Box>
    </Picture>
  );
}

/** The names of the tracks above the list. */
export function TrackNames({
  tracks,
  names,
  top,
}: {
  tracks: readonly Track[];
  names: readonly string[];
  top: number;
}): ViewNode {
  const frames = ['bar_back', 'btn_purple1', 'btn_yellow1'];
  return (
    <Box width={OFFER.width} height={46} pin={{ top, centerX: 0 }}>
      {tracks.map(({ x, width }, index) => (
        <Picture frame={`Atlas/General/${frames[index]}`} mode="sliced" width={width} height={46} x={x}>
          <Text size="note" outline y={2} width={width - 16} height={30}>
            {names[index]}
          </Text>
        </Picture>
      ))}
    </Box>
  );
}

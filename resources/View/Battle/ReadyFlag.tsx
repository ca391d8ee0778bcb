import { Box, Picture, Text } from '#view';

export interface ReadyFlagProps {
  name: string;
  /** The name of the side that players see. */
  side: string;
  x: number;
}

/** A player in a battle of two, and whether he is ready, for `ReadyFlagCom`. It is above the pieces. */
export function ReadyFlag({ name, side, x }: ReadyFlagProps) {
  return (
    <Picture
      name={name}
      frame="Atlas/General/dark"
      mode="sliced"
      width={206}
      height={58}
      x={x}
      y={-247}
      pin={{ bottom: 364 }}
      active={false}
    >
      <Picture name="imgicon" width={54} height={54} x={-74} />
      <Text name="txtName" size="note" outline x={28} y={13} color={side === '敌方' ? '#ff8474' : '#ffffff'}>
        {side}
      </Text>
      <Box name="ready" x={28} y={-13}>
        <Box
          name="state"
          width={130}
          height={28}
          parts={[{ type: 'Toggle', checkMark: 'mark', checked: false }]}
        >
          <Picture name="mark" frame="Atlas/General/check_on" width={28} height={28} x={-50} />
          <Text name="txtReady" size="note" outline>
            未准备
          </Text>
        </Box>
      </Box>
    </Picture>
  );
}

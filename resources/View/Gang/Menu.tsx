/*
 * Sizes a panel to its list of buttons and stacks them downwards from its top edge. The root and
 * the background have anchorY 1, so y 0 is their top and the buttons get negative positions.
 */
import { Box, Button, type ButtonKind, Picture, Screen, type ViewNode } from '#view';

const BUTTON = { width: 190, height: 72 } as const;
/**
 * The distance from one button to the next, 82. For three buttons the panel is 82 * 3 + 10 = 256
 * high and the centres are at -46, -128 and -210, which leaves 10 above the first and below the
 * last.
 */
const STEP = BUTTON.height + 10;

/** A menu that does not darken the screen, for `AbsGangMenuPanel`. It places its buttons from the top. */
export function Menu({
  name,
  buttons,
}: {
  name: string;
  /**
   * The order here is the order from top to bottom. The first string becomes the node's name, and
   * a missing kind means blue.
   */
  buttons: readonly (readonly [name: string, label: string, kind?: ButtonKind])[];
}): ViewNode {
  const width = BUTTON.width + 24;
  return (
    <Screen name={name}>
      <Box name="root" width={width} height={STEP * buttons.length + 10} anchorY={1}>
        <Picture
          name="background"
          frame="Atlas/General/menu"
          mode="sliced"
          width={width}
          height={STEP * buttons.length + 10}
          anchorY={1}
          y={0}
        />
        <Box name="buttons" y={0}>
          {buttons.map(([button, label, kind = 'blue'], index) => (
            <Button
              name={button}
              label={label}
              kind={kind}
              {...BUTTON}
              y={-10 - BUTTON.height / 2 - STEP * index}
            />
          ))}
        </Box>
      </Box>
    </Screen>
  );
}

import type { BoxProps, ViewNode } from '../node.ts';
import { Box } from './Box.ts';
import { ItemCell } from './ItemCell.tsx';
import { Picture } from './Picture.ts';
import { Progress } from './Progress.tsx';
import { Text } from './Text.ts';

const CELL = 72;

/**
 * Points on a bar with a reward at each step: "progressBar", the points "progressBar/active/txtActive" and the template
 * of a step, "progressBar/items/ItemCom", which the code copies and places along the bar.
 */
export function RewardTrack({ children, ...box }: BoxProps): ViewNode {
  const { width = 560 } = box;
  const bar = width - 92;
  return (
    <Box name="progress" height={124} {...box} width={width}>
      <Progress name="progressBar" kind="yellow" width={bar} x={26} y={-40}>
        <Box name="items" width={bar - CELL / 2} height={CELL} anchorX={0} x={-bar / 2} y={58}>
          <ItemCell name="ItemCom" size={CELL} check>
            <Picture
              name="effect"
              frame="Atlas/General/selected"
              mode="sliced"
              width={CELL + 8}
              height={CELL + 8}
              plays="Clip/Motion/pulse"
              active={false}
            />
            {/* Small enough to leave the reward visible. */}
            <Picture
              name="ndLock"
              frame="Atlas/General/lock"
              scale={0.5}
              x={-CELL / 2 + 4}
              y={CELL / 2 - 4}
              active={false}
            />
            <Text name="txtActive" size="note" outline y={-CELL / 2 - 24}>
              20
            </Text>
          </ItemCell>
        </Box>
        <Picture name="active" frame="Atlas/General/star_on" width={92} height={92} x={-bar / 2 - 22} y={4}>
          <Text name="txtActive" size={26} outline y={-4}>
            0
          </Text>
        </Picture>
      </Progress>
      {children}
    </Box>
  );
}

/*
 * Puts a title above four sentences in two columns and two rows, spaced in proportion to the font
 * size.
 */
import type { BoxProps, ViewNode } from '../node.ts';
import { Box } from './Box.ts';
import { Text } from './Text.ts';

const TITLE = '健康游戏忠告';
const LINES = [
  '抵制不良游戏，拒绝盗版游戏。',
  '注意自我保护，谨防受骗上当。',
  '适度游戏益脑，沉迷游戏伤身。',
  '合理安排时间，享受健康生活。',
];

/** The advice that every game in China shows when it starts, "counsel". */
export function HealthAdvice({ size = 20, ...box }: BoxProps & { size?: number }): ViewNode {
  // Three of these make up the box's height, for the title and two rows: at size 20, 3 * 30 + 6 =
  // 96.
  const line = size * 1.5;
  const width = size * 34;
  return (
    <Box name="counsel" width={width} height={line * 3 + 6} {...box}>
      <Text size={size * 1.15} outline top={0}>
        {TITLE}
      </Text>
      {LINES.map((text, i) => (
        <Text size={size} outline x={(i % 2 ? 0.25 : -0.25) * width} top={line * (1 + Math.floor(i / 2)) + 4}>
          {text}
        </Text>
      ))}
    </Box>
  );
}

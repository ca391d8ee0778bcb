/*
 * Puts a heading above a `Talk`, which gets the height that remains below the first 50, and hands
 * the optional refusal on to it.
 */
import { Box, Heading, type ViewNode } from '#view';
import { PAGE_WIDTH, Talk } from './Talk.tsx';

export interface ChannelProps {
  name: string;
  title: string;
  height: number;
  /**
   * `ChatView` sets it for `KuafuChannel` and leaves it out for `GangChannel`.
   */
  refusal?: string;
}

/** The page of a public channel. */
export function Channel({ name, title, height, refusal }: ChannelProps): ViewNode {
  return (
    <Box name={name} width={PAGE_WIDTH} height={height}>
      <Heading words={title} width={560} top={0} />
      <Talk top={50} height={height - 50} refusal={refusal} />
    </Box>
  );
}

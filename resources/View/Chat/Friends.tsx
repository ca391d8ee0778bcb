import { Box, type ViewNode } from '#view';

/** The page of the chat window with the player's friends, and where new ones are found. */
export function Friends({ width, height }: { width: number; height: number }): ViewNode {
  return <Box name="FriendChannel" width={width} height={height} />;
}

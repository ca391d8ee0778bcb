import { Box, type BoxProps, Picture, RedDot, Text, type ViewNode } from '#view';

export const NOOK = { width: 340, height: 206 } as const;

export interface NookProps extends BoxProps {
  name: string;
  label?: string;
}

/** A nook in the guild's hall, which opens an activity. Its label, or what replaces it, is above the floor. */
export function Nook({ name, label, children, ...box }: NookProps): ViewNode {
  return (
    <Box name={name} {...NOOK} {...box} parts={[{ type: 'Button', zoom: 0.97 }]}>
      <Picture frame={`Atlas/GuildHall/${name}`} {...NOOK} />
      {children}
      {label !== undefined && (
        <Text name="txtName" size="label" outline bottom={11} width={300} height={40}>
          {label}
        </Text>
      )}
      <RedDot right={-2} top={-4} />
    </Box>
  );
}

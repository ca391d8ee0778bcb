import { Box, type BoxProps, Picture, RedDot, Text, type ViewNode } from '#view';

export const NOOK = { width: 340, height: 206 } as const;

export interface NookProps extends BoxProps {
  name: string;
  label?: string;
}

/** A nook of the guild's hall, a little room that one can enter. Words are over its floor, or what stands in for them. */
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

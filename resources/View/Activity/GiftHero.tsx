import { Box, type BoxProps, Picture, TagIcons, Text, type ViewNode } from '#view';

/** A hero in the limited pack, "card", for `CardLookCom`. */
export function GiftHero({ children, ...box }: BoxProps): ViewNode {
  return (
    <Box name="card" width={180} height={210} {...box}>
      <Picture name="imgIcon" frame="Atlas/Cards/Archer" width={150} height={150} y={24} />
      <TagIcons size={30} y={-36} />
      <Box name="grid" width={36} height={36} right={6} top={2}>
        <Picture name="imgIcon" width={36} height={36} />
      </Box>
      <Text name="txtName" size="text" outline y={-76} width={164} height={36} />
      {children}
    </Box>
  );
}

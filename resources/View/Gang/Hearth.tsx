import { Picture, type ViewNode } from '#view';

/** The fire in the hearth of the background "guild", and its light on the walls. */
export function Hearth(): ViewNode[] {
  return [
    <Picture
      frame="Atlas/GuildHall/firelight"
      width={760}
      height={620}
      pin={{ top: 60, centerX: 0 }}
      plays="Clip/GuildHall/flicker"
    />,
    <Picture
      frame="Atlas/GuildHall/flame"
      width={104}
      height={124}
      anchorY={0}
      pin={{ top: 292, centerX: 0 }}
      plays="Clip/GuildHall/fire"
    />,
  ].flat();
}

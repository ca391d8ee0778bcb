import { Box, Picture, WINDOW } from '#view';

const CELL = 75;
/** The size of the ground before a map sets it. */
const GROUND = { width: 1080, height: 2560 };

/**
 * The ground and everything on it. It moves and shrinks when a wave begins. Its layers, from the lowest: cells,
 * the glow of special skills, the range of the dragged piece, the enemies' way, and the fighters.
 */
export function Board() {
  const whole = { width: WINDOW.width, height: WINDOW.height };
  return (
    <Box
      name="scrollView"
      {...whole}
      pin={{ left: 0, right: 0, top: 0, bottom: 0 }}
      parts={[{ type: 'ScrollView', vertical: true, elastic: false }]}
    >
      <Box name="view" {...whole} pin={{ left: 0, right: 0, top: 0, bottom: 0 }} parts={[{ type: 'Mask' }]}>
        <Box name="content" {...GROUND}>
          <Picture name="background" {...GROUND}>
            <River name="arenaRiver" />
            <River name="teamRiver" />
          </Picture>
          <Box name="grid" />
          <Box name="gridEffect" />
          <Box name="towerScope" active={false} />
          <Box name="scene">
            <Box name="pathLine">
              <Picture name="LineItem" frame="Texture/Path/step" mode="tiled" width={16} height={32} />
            </Box>
          </Box>
          <Cell />
        </Box>
      </Box>
    </Box>
  );
}

/** Separates the lands of two players. */
function River({ name }: { name: string }) {
  return (
    <Picture
      name={name}
      frame="Atlas/Battle/river"
      mode="tiled"
      width={GROUND.width}
      height={90}
      active={false}
    />
  );
}

/** A cell of the board, for `GridItemCom`. Marks cover all of it, since they also receive the touches. */
function Cell() {
  const cell = { width: CELL, height: CELL };
  return (
    <Box name="GridItem" {...cell}>
      <Picture name="imgSkin0" frame="Atlas/Battle/lawn0" {...cell} active={false} />
      <Picture name="imgSkin1" frame="Atlas/Battle/lawn1" {...cell} active={false} />
      <Picture name="imgEmpty" frame="Atlas/Battle/wild" {...cell} active={false} />
      <Picture name="imgLand" frame="Atlas/Battle/land" {...cell} />
      <Picture name="imgSelect" frame="Atlas/Battle/select" {...cell} active={false} />
      <Picture name="imgCanNot" frame="Atlas/Battle/refuse" {...cell} active={false} />
      <Box name="itemNode" />
    </Box>
  );
}

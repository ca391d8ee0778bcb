import { Box, Picture, WINDOW } from '#view';

/** Side of a cell. */
const CELL = 75;
/** Size of the ground until a map gives its own. */
const GROUND = { width: 1080, height: 2560 };

/**
 * The ground with everything that stands and moves on it. It slides and shrinks when a wave begins; its layers, from
 * below: cells, the glow of special skills, the reach of what is dragged, the enemies' way, and whoever fights.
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

/** What parts the lands of two players. */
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

/** A cell of the board, for `GridItemCom`. Marks fill it to its edges: they are also where a finger hits it. */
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

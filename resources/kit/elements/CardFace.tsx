import { type BoxProps, makeNode, type ViewNode } from '../node.ts';
import { Box } from './Box.ts';
import { Picture } from './Picture.ts';
import { LockedPortrait, UpArrow } from './Portrait.tsx';
import { Progress } from './Progress.tsx';
import { RedDot } from './RedDot.tsx';
import { TagIcons } from './Tags.tsx';
import { Text } from './Text.ts';

/** The margin around the portrait. */
const EDGE = 9;
/** What the longest word of a name takes, as small as it gets: on a small card names may reach its edges. */
const LONG_WORD = 102;

/**
 * A card in the roster, "card": portrait, name, footprint and elements, the shards for the next level ("progressBar"
 * with "txtProgress" and "leve/txtLevel"), or "txtManJi" at the last level. "upArrow" shows that it can be upgraded,
 * "ndLock" and "reddot" are for cards that the player does not own.
 */
export function CardFace({ missing, ...props }: BoxProps & { missing?: boolean }): ViewNode {
  const { width = 148, height = 212 } = props;
  const portrait = width - 2 * EDGE;
  /** The bar begins behind the level's badge. */
  const crest = missing ? 0 : width < 120 ? 32 : 44;
  /** The lower edge of the portrait. */
  const foot = height / 2 - 13 - portrait;
  return makeNode(
    {
      name: 'card',
      ...props,
      width,
      height,
      children: [
        <Picture name="imgIcon" width={portrait} height={portrait} y={foot + portrait / 2} />,
        <Picture frame="Atlas/General/fade" width={portrait} height={60} y={foot + 29} />,
        <LockedPortrait size={portrait} y={foot + portrait / 2} active={false}>
          <Picture frame="Atlas/General/lock" scale={0.75} y={8} />
        </LockedPortrait>,
        <TagIcons size={28} left={12} top={10} />,
        <Box name="grid" width={34} height={34} right={10} top={10}>
          <Picture name="imgIcon" width={34} height={34} />
        </Box>,
        <Text
          name="txtName"
          size={21}
          outline
          verticalAlign="bottom"
          y={foot + 19}
          width={Math.max(width - 16, LONG_WORD)}
          height={44}
        />,
        <Progress name="progressBar" width={width - 22} height={28} y={foot - 27}>
          <Text
            name="txtProgress"
            size="note"
            outline
            x={missing ? 0 : (crest - 9) / 2}
            y={1}
            width={width - crest - 15}
            height={26}
          />
          {!missing && (
            <Picture
              name="leve"
              frame="Atlas/General/crest"
              mode="sliced"
              width={crest}
              height={34}
              x={(crest + 4 - width) / 2}
            >
              <Text name="txtLevel" size="note" outline y={2} width={crest - 2} height={28} />
            </Picture>
          )}
        </Progress>,
        <Text name="txtManJi" size={22} outline color="#ffe067" y={foot - 27} active={false}>
          已满级
        </Text>,
        <UpArrow size={40} y={foot + portrait / 2 - 2} />,
        <RedDot />,
        props.children,
      ],
    },
    { type: 'Sprite', frame: 'Atlas/General/card_frame', mode: 'sliced' },
  );
}

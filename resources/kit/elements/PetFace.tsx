import { type BoxProps, makeNode, type ViewNode } from '../node.ts';
import { Picture } from './Picture.ts';
import { LockedPortrait, UpArrow } from './Portrait.tsx';
import { RedDot } from './RedDot.tsx';
import { Text } from './Text.ts';

/**
 * A pet in the roster, "pet": portrait, name and level. "upArrow" shows that it can be upgraded. If it is `missing`, it
 * has "ndLock" and "reddot" instead.
 */
export function PetFace({ missing, ...props }: BoxProps & { missing?: boolean }): ViewNode {
  const { width = 200, height = 240 } = props;
  const portrait = width - 22;
  const top = height / 2 - 14;
  return makeNode(
    {
      name: 'pet',
      ...props,
      width,
      height,
      children: [
        // The frame loads the pictures of all pets together with the view.
        <Picture
          name="imgIcon"
          frame="Atlas/Cards/EmberFox"
          width={portrait}
          height={portrait}
          y={top - portrait / 2}
        />,
        <Picture frame="Atlas/General/fade" width={portrait} height={64} y={top - portrait + 31} />,
        missing && (
          <LockedPortrait size={portrait} y={top - portrait / 2}>
            <Picture frame="Atlas/General/lock" />
          </LockedPortrait>
        ),
        <Text
          name="txtName"
          size={26}
          outline
          y={top - portrait + (missing ? -14 : 16)}
          width={width - 20}
          height={36}
        />,
        !missing && (
          <>
            <Picture
              frame="Atlas/General/crest"
              mode="sliced"
              width={96}
              height={36}
              y={top - portrait - 14}
            />
            <Text name="txtLevel" size={22} outline y={top - portrait - 12} width={86} height={30} />
          </>
        ),
        missing ? <RedDot /> : <UpArrow size={50} y={top - portrait / 2} />,
        props.children,
      ],
    },
    { type: 'Sprite', frame: 'Atlas/General/card_frame', mode: 'sliced' },
  );
}

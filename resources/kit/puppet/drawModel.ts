/*
 * Turns a prefab into svg text without a running scene. `drawModel` walks the node tree and writes
 * nested groups; sprites go through `picture`, while skeletons are posed by the engine at the
 * given time in `pose`. Both take the svg of the recipes and pass it through one shared `Namer`,
 * which keeps the ids of all pieces apart.
 */
import { createHash } from 'node:crypto';
import { Atlas } from '#engine/Assets/Atlas';
import { createPage, SpriteFrame } from '#engine/Draw/SpriteFrame';
import { Pose } from '#engine/Motion/Pose';
import { SkeletonData, type SkeletonFile } from '#engine/Motion/SkeletonData';
import type { NodeData } from '#engine/Scene/Prefab';
import type { PictureRecipe, Recipes } from '../build.ts';

/**
 * A still drawing of a model: the content of an svg element, with the model's origin at (0, 0). For contact sheets, and
 * for pictures of cards.
 */
export function drawModel(recipes: Recipes, path: string, animation = '', time = 0): string {
  const pictures = new Map(recipes.pictures?.map(recipe => [recipe.path, recipe]));
  const ownNames = namer(`${path} ${animation} ${time}`);
  const draw = (node: NodeData): string => {
    // Only an explicit false hides a node, and its children with it; a missing value counts as
    // active.
    if (node.active === false) return '';
    const { x = 0, y = 0, rotation = 0, scaleX = 1, scaleY = 1 } = node;
    const content = (node.parts ?? []).map(part => {
      if (part.type === 'Sprite') return picture(pictures.get(part.frame as string)!, node, ownNames);
      if (part.type !== 'Skeleton') return '';
      return pose(
        recipes.skeletons![part.data as string] as SkeletonFile,
        pictures,
        animation,
        time,
        ownNames,
      );
    });
    // The scene counts y upwards and turns counterclockwise, svg the reverse, so y and rotation
    // change sign: a node at y 30 lands at -30.
    const place = `translate(${x} ${-y}) rotate(${-rotation}) scale(${scaleX} ${scaleY})`;
    return `<g transform="${place}">${content.join('')}${(node.children ?? []).map(draw).join('')}</g>`;
  };
  return draw(recipes.prefabs![path]);
}

/**
 * An anchorY of 0 is the bottom edge: a picture 100 high is then moved by -100, so that its lower
 * edge meets the origin.
 */
function picture(recipe: PictureRecipe, { anchorX = 0.5, anchorY = 0.5 }: NodeData, ownNames: Namer): string {
  const { width, height } = recipe;
  return `<g transform="translate(${-anchorX * width} ${(anchorY - 1) * height})">${ownNames(recipe.svg)}</g>`;
}

function pose(
  skeleton: SkeletonFile,
  pictures: ReadonlyMap<string, PictureRecipe>,
  animation: string,
  time: number,
  ownNames: Namer,
): string {
  const page = createPage(1, 1);
  const frames = new Map(
    [...pictures.values()].flatMap(({ path, width, height }) => {
      // The slash in the prefix keeps out atlases whose names merely begin the same way.
      if (!path.startsWith(`${skeleton.atlas}/`)) return [];
      const name = path.slice(skeleton.atlas.length + 1);
      return [[name, new SpriteFrame(page, { name, drawnWidth: width, drawnHeight: height })] as const];
    }),
  );
  const data = new SkeletonData('', skeleton, new Atlas(skeleton.atlas, frames));
  const standing = new Pose(data);
  const moves = data.getAnimation(animation || data.defaultAnimation);
  // The time wraps around: 2.1 in an animation of 0.8 shows the moment 0.5. The matrices read
  // below depend on `solve`, which has to follow the other two calls.
  standing.take(moves, moves ? time % moves.duration : 0);
  standing.dress(moves, moves ? time % moves.duration : 0);
  standing.solve();
  return standing.order
    .map(slot => {
      const frame = standing.pictures[slot];
      const alpha = standing.alphas[slot];
      if (!frame || alpha <= 0) return '';
      const { bone, x, y } = data.slots[slot];
      const [a, b, c, d, tx, ty] = standing.matrices.subarray(bone * 6, bone * 6 + 6);
      // Negating b, c and ty flips the y axis on both sides of the bone's matrix. The translation
      // then centres the picture on the slot's position.
      const place = `matrix(${a} ${-b} ${-c} ${d} ${tx} ${-ty}) translate(${x - frame.width / 2} ${-y - frame.height / 2})`;
      const { svg } = pictures.get(`${skeleton.atlas}/${frame.name}`)!;
      return `<g transform="${place}" opacity="${alpha}">${ownNames(svg)}</g>`;
    })
    .join('');
}

type Namer = (svg: string) => string;

/**
 * Clips need ids that are unique in the whole picture and the same in every build. `drawing` identifies the
 * drawing.
 */
function namer(drawing: string): Namer {
  const prefix = createHash('md5').update(drawing).digest('hex').slice(0, 8);
  let parts = 0;
  // The replacement text is built once per call, so an id and the references to it within one svg
  // get the same number, and the next svg gets the next number.
  return svg => svg.replaceAll(/(id="|url\(#)/g, `$1m${prefix}-${parts++}-`);
}

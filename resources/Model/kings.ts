/*
 * Turns one table of king looks into two sets of prefabs: large figures for the skin screens and
 * small towers for the board. Both come from the same look through person, so a change to a look
 * shows in both places. The guild's boss is built apart with hopper and joins the large set. The
 * two folders gather their own recipes, which are merged for the export at the end.
 */
import { hopper } from '../kit/puppet/hopper.ts';
import { colliderOver, ModelFolder } from '../kit/puppet/ModelFolder.ts';
import { mergeRecipes } from '../kit/puppet/mergeRecipes.ts';
import { type PersonLook, person } from '../kit/puppet/person/person.ts';
import { keys } from '../kit/puppet/timing.ts';

/** The king's skins. */
const kings: Record<string, PersonLook> = {
  King: {
    color: 'red',
    trim: 'red',
    outfit: 'armor',
    weapon: 'sword',
    hat: 'crown',
    hair: 'short',
    hairColor: 'gold',
    back: 'cape',
    backColor: 'red',
  },
  FrostKing: {
    color: 'blue',
    trim: 'blue',
    outfit: 'robe',
    weapon: 'iceStaff',
    hat: 'crown',
    hair: 'long',
    hairColor: 'gray',
    beard: 'full',
    back: 'cape',
    backColor: 'blue',
    eyes: '#3f9bee',
  },
  SunQueen: {
    color: 'gold',
    trim: 'orange',
    outfit: 'robe',
    weapon: 'starStaff',
    hat: 'crown',
    hair: 'long',
    hairColor: 'orange',
    back: 'wings',
    backColor: 'gold',
  },
  ShadowKing: {
    color: 'night',
    trim: 'purple',
    outfit: 'armor',
    weapon: 'scythe',
    hat: 'hood',
    hair: 'short',
    hairColor: 'gray',
    back: 'cape',
    backColor: 'purple',
    mood: 'stern',
    eyes: '#c995ff',
  },
  SeaQueen: {
    color: 'teal',
    trim: 'teal',
    outfit: 'robe',
    weapon: 'trident',
    hat: 'crown',
    hair: 'long',
    hairColor: 'blue',
    ears: 'long',
    back: 'cape',
    backColor: 'teal',
    eyes: '#2bbcae',
  },
  DragonKing: {
    color: 'orange',
    trim: 'red',
    outfit: 'armor',
    weapon: 'greatsword',
    hat: 'horned',
    hair: 'spiky',
    hairColor: 'red',
    back: 'batWings',
    backColor: 'red',
    mood: 'stern',
    eyes: '#f98b1f',
  },
};

/** The king is large on screens, and as small as his four cells on the board. */
const large = new ModelFolder('Skin', 2);
const small = new ModelFolder('King');
/**
 * Shared by the prefab's size and its collider, so the two stay equal.
 */
const board = { width: 150, height: 150 };
// The key names everything: FrostKing becomes Prefab/Skin/FrostKing at size 3.6 and
// Prefab/Tower/FrostKing at size 1.35.
for (const [name, look] of Object.entries(kings)) {
  large.addFigure(`Prefab/Skin/${name}`, person({ name, book: large.ownBook(name), size: 3.6 }, look), {
    moves: ['stand', 'wait'],
  });

  // The options from fighter are spread first so that the book and size given here win over any it
  // brings. The node that comes back is placed in the tower prefab below.
  const { node } = small.fighter(name, -50, options =>
    person({ ...options, book: small.ownBook(name), size: 1.35 }, look),
  );
  small.addPrefab(`Prefab/Tower/${name}`, {
    name,
    ...board,
    parts: [colliderOver(board)],
    children: [
      node,
      {
        name: 'txtCamp',
        y: 104,
        parts: [
          { type: 'Label', text: '', fontSize: 24, bold: true },
          { type: 'LabelOutline', width: 3 },
        ],
      },
    ],
  });
}

/** The boss of the guild's hunts, a huge version of the jelly that players meet in battle. */
const boss = hopper(
  { name: 'GuildBoss', book: large.ownBook('GuildBoss'), size: 3.8 },
  { shape: 'slime', color: 'purple', crown: true },
).animate('wait', {
  duration: 1.6,
  bones: {
    root: { y: keys('0 0, 0.5 0, 0.6 0 quadOut, 0.85 22 quadIn, 1.1 0, 1.6 0') },
    body: {
      scaleX: keys('0 1, 0.5 1.14, 0.66 0.9, 1 0.94, 1.14 1.2, 1.36 0.96, 1.6 1'),
      scaleY: keys('0 1, 0.5 0.84, 0.66 1.14, 1 1.08, 1.14 0.78, 1.36 1.05, 1.6 1'),
    },
    crown: { y: keys('0 0, 0.7 0, 0.95 7, 1.2 0, 1.6 0') },
  },
});
// The boss's wait clip crouches until 0.5, leaves the ground at 0.6, peaks at 22 and lands at 1.1,
// where the body is squashed. The crown peaks at 0.95, a little after the body's 0.85, so it seems
// to lag. All tracks end on their first value, which lets the clip repeat without a jump.
large.addFigure('Prefab/Skin/熔岩巨兽', boss, { moves: ['stand', 'wait'] });

export default mergeRecipes(large.recipes, small.recipes);

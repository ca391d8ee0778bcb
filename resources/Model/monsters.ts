/*
 * Describes the monsters as tables of looks and turns them into figures under Prefab/Monster. The
 * tables are grouped by the builder that understands them, and add pairs a table with its builder,
 * makes a rig per entry and registers it in the one shared folder. Machines and sea creatures
 * whose builders take no look object sit in a table of functions, which goes through the same add.
 * The guard is registered by hand, since it is a soldier with fewer moves. The folder's recipes
 * are exported once everything has been added.
 */
import { type BeastLook, beast } from '../kit/puppet/beast.ts';
import { cart } from '../kit/puppet/cart.ts';
import { crab } from '../kit/puppet/crab.ts';
import { type FlyerLook, flyer } from '../kit/puppet/flyer.ts';
import { type GolemLook, golem } from '../kit/puppet/golem.ts';
import { type HopperLook, hopper } from '../kit/puppet/hopper.ts';
import { kraken } from '../kit/puppet/kraken.ts';
import { ModelFolder } from '../kit/puppet/ModelFolder.ts';
import { type PersonLook, person } from '../kit/puppet/person/person.ts';
import type { Rig, RigOptions } from '../kit/puppet/Rig.ts';

/**
 * The key is the monster's name and becomes the end of its prefab path. The tables share one
 * folder and one path prefix, so a name must be unique across all of them and not just within its
 * own; the compiler catches only repeats inside a table.
 */
const persons: Record<string, PersonLook> = {
  Goblin: {
    color: 'wood',
    skin: 'goblin',
    ears: 'long',
    hair: 'bald',
    outfit: 'rags',
    weapon: 'club',
    mood: 'mean',
  },
  GoblinArcher: {
    color: 'red',
    trim: 'wood',
    skin: 'goblin',
    ears: 'long',
    hair: 'bald',
    outfit: 'rags',
    weapon: 'bow',
    hat: 'hood',
    back: 'quiver',
    backColor: 'wood',
    mood: 'mean',
  },
  GoblinShield: {
    color: 'wood',
    trim: 'orange',
    skin: 'goblin',
    ears: 'long',
    hair: 'bald',
    hat: 'horned',
    weapon: 'dagger',
    shield: 'door',
    mood: 'mean',
  },
  GoblinShaman: {
    color: 'purple',
    trim: 'red',
    skin: 'goblin',
    ears: 'long',
    hair: 'bald',
    outfit: 'robe',
    hat: 'feathers',
    weapon: 'skullStaff',
    mood: 'mean',
  },
  GoblinChief: {
    color: 'red',
    trim: 'gold',
    skin: 'goblin',
    ears: 'long',
    hair: 'bald',
    outfit: 'fur',
    hat: 'skull',
    weapon: 'axe',
    back: 'cape',
    backColor: 'red',
    mood: 'mean',
    build: 1.35,
  },
  Skeleton: {
    color: 'wood',
    trim: 'stone',
    skin: 'bone',
    ears: 'none',
    hair: 'bald',
    outfit: 'ribs',
    weapon: 'sword',
    mood: 'hollow',
    eyes: '#ff8474',
  },
  SkeletonArcher: {
    color: 'wood',
    trim: 'wood',
    skin: 'bone',
    ears: 'none',
    hair: 'bald',
    outfit: 'ribs',
    weapon: 'bow',
    hat: 'band',
    mood: 'hollow',
    eyes: '#74c9ff',
  },
  Zombie: {
    color: 'teal',
    skin: 'corpse',
    hair: 'short',
    hairColor: 'night',
    outfit: 'rags',
    weapon: 'claws',
    mood: 'hollow',
    eyes: '#ffe067',
  },
  BoneLord: {
    color: 'purple',
    trim: 'purple',
    skin: 'bone',
    ears: 'none',
    hair: 'bald',
    outfit: 'armor',
    hat: 'crown',
    weapon: 'scythe',
    back: 'cape',
    backColor: 'night',
    mood: 'hollow',
    eyes: '#c995ff',
    build: 1.25,
  },
  Bandit: { color: 'stone', trim: 'red', hat: 'mask', outfit: 'tunic', weapon: 'dagger', mood: 'stern' },
  BanditBrute: {
    color: 'wood',
    trim: 'red',
    hair: 'bald',
    beard: 'full',
    hairColor: 'night',
    outfit: 'fur',
    weapon: 'club',
    mood: 'mean',
    build: 1.3,
    skin: 'tan',
  },
  Raider: {
    color: 'orange',
    trim: 'teal',
    hat: 'turban',
    hair: 'bald',
    skin: 'dark',
    outfit: 'coat',
    weapon: 'spear',
    mood: 'stern',
  },
  BanditQueen: {
    color: 'red',
    trim: 'night',
    hat: 'tricorn',
    hair: 'long',
    hairColor: 'red',
    outfit: 'coat',
    weapon: 'sword',
    back: 'cape',
    backColor: 'night',
    mood: 'stern',
    build: 1.15,
  },
  ClockworkSoldier: {
    color: 'stone',
    trim: 'gold',
    hat: 'bucket',
    hair: 'bald',
    skin: 'bone',
    outfit: 'armor',
    weapon: 'hammer',
    back: 'barrel',
    backColor: 'gold',
  },
  Merman: {
    color: 'teal',
    trim: 'blue',
    skin: 'fish',
    ears: 'long',
    hair: 'spiky',
    hairColor: 'blue',
    outfit: 'rags',
    weapon: 'trident',
    mood: 'mean',
  },
  DarkKnight: {
    color: 'night',
    trim: 'red',
    hat: 'bucket',
    hair: 'bald',
    outfit: 'armor',
    weapon: 'greatsword',
    back: 'cape',
    backColor: 'red',
    shield: 'tower',
  },
  Cultist: {
    color: 'red',
    trim: 'night',
    hat: 'hood',
    hair: 'bald',
    skin: 'shade',
    ears: 'none',
    outfit: 'robe',
    weapon: 'torch',
    mood: 'glow',
    eyes: '#ffb94a',
  },
  DemonLord: {
    color: 'night',
    trim: 'orange',
    skin: 'demon',
    ears: 'long',
    hat: 'horned',
    hair: 'long',
    hairColor: 'night',
    outfit: 'armor',
    weapon: 'greatsword',
    back: 'batWings',
    backColor: 'red',
    mood: 'glow',
    eyes: '#ffe067',
    build: 1.3,
  },
};

/**
 * Here extraColor is given just where there are extras to paint, as for the Boar's spikes or the
 * DireWolf's spikes and mane.
 */
const beasts: Record<string, BeastLook> = {
  Wolf: { color: 'stone', ears: 'pointed', muzzle: 'long', tail: 'bushy' },
  Boar: {
    color: 'wood',
    light: 'pink',
    ears: 'flat',
    muzzle: 'snout',
    tail: 'thin',
    extras: ['spikes'],
    extraColor: 'night',
  },
  Bear: { color: 'wood', ears: 'round' },
  Hare: { color: 'gray', light: 'pink', ears: 'long' },
  DireWolf: {
    color: 'night',
    light: 'gray',
    ears: 'pointed',
    muzzle: 'long',
    tail: 'bushy',
    extras: ['spikes', 'mane'],
    extraColor: 'purple',
    eyes: '#ff5a50',
  },
};

/**
 * Skin wings come with a wingColor in this table. The Wasp's clear wings have none, and Ghost and
 * EyeTyrant name no wings at all.
 */
const flyers: Record<string, FlyerLook> = {
  Bat: { color: 'purple', light: 'pink', body: 'bat', wings: 'skin', wingColor: 'night' },
  Wasp: { color: 'gold', light: 'night', body: 'bee', wings: 'clear' },
  Imp: { color: 'red', light: 'orange', body: 'imp', wings: 'skin', wingColor: 'night' },
  DragonHatchling: { color: 'orange', light: 'gold', body: 'dragon', wings: 'skin', wingColor: 'red' },
  Ghost: { color: 'gray', light: 'purple', body: 'ghost', mood: 'sweet', eyes: '#7a5fd0' },
  EyeTyrant: { color: 'purple', light: 'green', body: 'eye' },
  BlackDragon: {
    color: 'night',
    light: 'purple',
    body: 'dragon',
    wings: 'skin',
    wingColor: 'purple',
    eyes: '#ff5a50',
  },
};

/**
 * SlimeKing has the same shape, colour and crown as GuildBoss in kings.ts. The two looks are
 * written out separately, so change both to keep them alike.
 */
const hoppers: Record<string, HopperLook> = {
  SlimeGreen: { shape: 'slime', color: 'green' },
  SlimeFire: { shape: 'slime', color: 'orange', light: 'gold' },
  SlimeIce: { shape: 'slime', color: 'blue' },
  SlimeKing: { shape: 'slime', color: 'purple', crown: true },
  Toad: { shape: 'toad', color: 'green', light: 'gold' },
  Mushroomling: { shape: 'mushroom', color: 'red' },
  Thornling: { shape: 'thorn', color: 'teal', light: 'pink' },
};

/**
 * LavaGolem and Colossus have the same night body and are told apart by their stuff and light.
 */
const golems: Record<string, GolemLook> = {
  MudGolem: { stuff: 'mud', color: 'wood', light: 'green' },
  IceGolem: { stuff: 'ice', color: 'blue', light: 'teal' },
  LavaGolem: { stuff: 'lava', color: 'night', light: 'orange' },
  Colossus: { stuff: 'ore', color: 'night', light: 'teal' },
  Treant: { stuff: 'wood', color: 'wood', light: 'green' },
};

/**
 * These builders take their colours and kinds as separate arguments, so each entry is a small
 * function that fills them in and leaves just the options open. BombCart and SteamRam are the same
 * cart with a different kind and colour.
 */
const others: Record<string, (options: RigOptions) => Rig> = {
  CrabKnight: options => crab(options, 'red'),
  Kraken: options => kraken(options, 'purple', 'pink'),
  BombCart: options => cart(options, 'bombs', 'red'),
  SteamRam: options => cart(options, 'ram', 'wood'),
};

const folder = new ModelFolder('Monster', 1.2);

/** Screens show monsters at a third of their size, so they are drawn large. */
const SIZE = 2.7;

/**
 * Look is inferred from both arguments, so the compiler checks that the builder accepts the looks
 * in the table. A new kind of monster needs only a table, a builder of this form and one more
 * call.
 */
function add<Look>(looks: Record<string, Look>, build: (options: RigOptions, look: Look) => Rig): void {
  for (const [name, look] of Object.entries(looks)) {
    // Each monster gets a picture book of its own, named like its prefab. Wolf, for example, is
    // built as beast({ name: 'Wolf', ... }, look) and ends up at Prefab/Monster/Wolf.
    const rig = build({ name, book: folder.ownBook(name), size: SIZE }, look);
    // The same five moves are requested for every monster, whichever builder made it, so a new
    // builder's rigs have to cope with all of them.
    folder.addFigure(`Prefab/Monster/${name}`, rig, { moves: ['run', 'stand', 'attack', 'idea', 'jump'] });
  }
}
add(persons, person);
add(beasts, beast);
add(flyers, flyer);
add(hoppers, hopper);
add(golems, golem);
// Here the look is itself the builder, so it is simply called with the options: CrabKnight becomes
// crab(options, 'red').
add(others, (options, build) => build(options));

const guard: PersonLook = {
  color: 'parchment',
  trim: 'blue',
  outfit: 'armor',
  weapon: 'sword',
  hat: 'helmet',
  hair: 'bald',
  back: 'cape',
  backColor: 'blue',
  shield: 'tower',
};
// This skips add because three things differ: the path lies under Prefab/Soldier, the figure's
// name there is not the rig's name Guard, and idea and jump are left out of the moves. The size is
// the same as for the monsters.
folder.addFigure(
  'Prefab/Soldier/圣剑士',
  person({ name: 'Guard', book: folder.ownBook('Guard'), size: SIZE }, guard),
  {
    moves: ['stand', 'run', 'attack'],
  },
);

/**
 * The recipes are read after the last figure has been added, so put new figures above this line.
 */
export default folder.recipes;

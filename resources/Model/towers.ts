/*
 * Turns a table of fighters into tower cards while the module loads, and exports the recipes
 * gathered by one folder. Each entry is split in two: the board data goes to the folder, while the
 * look and size are kept in a function that draws the figure when the folder asks for it. Two
 * cards that are not people follow with drawing functions of their own, and the land is added to
 * the same folder last.
 */
import { golem } from '../kit/puppet/golem.ts';
import { hopper } from '../kit/puppet/hopper.ts';
import { type PersonLook, person } from '../kit/puppet/person/person.ts';
import { TowerFolder } from '../kit/puppet/TowerFolder.ts';
import { addLand } from './land.ts';

/**
 * One row of the table below. The footprint and step are handed to the folder, the look and size
 * to the drawing of the person. Slashes separate the rows of a footprint: '11/01' covers both
 * cells of the top row and the right one below, and '010/111/010' is a plus of five cells.
 */
interface Card {
  /** Rows of cells from the top; 1 is covered. */
  footprint: string;
  /**
   * Passed to person unchanged, so whatever an entry leaves out is settled there. In this table
   * the fighters on a single cell have no mount, while those with a larger footprint all have one.
   */
  look: PersonLook;
  /** Design pixels for a unit of the drawing; figures are about 90 units tall. */
  size?: number;
  /**
   * Goes to the folder as it is and may be negative: DragonKnight uses 26 and ArcaneSpire -14.
   * Entries without it pass no such key at all, which leaves the choice to the folder.
   */
  step?: number;
}

/** The fighters on the board. */
const cards: Record<string, Card> = {
  Archer: {
    footprint: '1',
    look: {
      color: 'green',
      weapon: 'bow',
      hat: 'band',
      hair: 'tail',
      hairColor: 'gold',
      ears: 'long',
      back: 'quiver',
      backColor: 'wood',
      trim: 'green',
    },
  },
  Swordsman: {
    footprint: '1',
    look: { color: 'blue', trim: 'red', weapon: 'sword', hair: 'spiky', shield: 'round' },
  },
  Pyromancer: {
    footprint: '1',
    look: {
      color: 'red',
      trim: 'red',
      outfit: 'robe',
      weapon: 'fireStaff',
      hat: 'witch',
      hair: 'long',
      hairColor: 'orange',
    },
  },
  FrostWitch: {
    footprint: '1',
    look: {
      color: 'blue',
      trim: 'teal',
      outfit: 'robe',
      weapon: 'iceStaff',
      hair: 'long',
      hairColor: 'parchment',
      hat: 'crown',
      mood: 'calm',
      eyes: '#3f9bee',
    },
  },
  Cleric: {
    footprint: '1',
    look: {
      color: 'parchment',
      trim: 'red',
      outfit: 'robe',
      weapon: 'bellStaff',
      hat: 'mitre',
      hairColor: 'gold',
      mood: 'calm',
    },
  },
  Ninja: {
    footprint: '1',
    look: { color: 'night', trim: 'purple', outfit: 'gi', weapon: 'shuriken', hat: 'mask', mood: 'stern' },
  },
  Bombardier: {
    footprint: '1',
    look: {
      color: 'orange',
      trim: 'red',
      outfit: 'coat',
      weapon: 'bomb',
      hat: 'goggles',
      hair: 'bald',
      skin: 'goblin',
      ears: 'long',
    },
  },
  Gunslinger: {
    footprint: '1',
    look: {
      color: 'purple',
      trim: 'red',
      outfit: 'coat',
      weapon: 'pistols',
      hat: 'tricorn',
      hair: 'tail',
      beard: 'goatee',
      skin: 'tan',
    },
  },
  Alchemist: {
    footprint: '1',
    look: {
      color: 'teal',
      trim: 'purple',
      outfit: 'coat',
      weapon: 'flask',
      hat: 'goggles',
      hair: 'spiky',
      hairColor: 'gray',
      back: 'pack',
      backColor: 'wood',
    },
  },
  Bard: {
    footprint: '1',
    look: {
      color: 'pink',
      trim: 'purple',
      outfit: 'coat',
      weapon: 'lute',
      hat: 'beret',
      hair: 'bob',
      hairColor: 'orange',
    },
  },
  Monk: {
    footprint: '1',
    look: {
      color: 'orange',
      trim: 'red',
      outfit: 'gi',
      weapon: 'fist',
      hair: 'bald',
      skin: 'tan',
      mood: 'stern',
    },
  },
  Druid: {
    footprint: '1',
    look: {
      color: 'green',
      trim: 'wood',
      outfit: 'fur',
      weapon: 'vineStaff',
      hat: 'antlers',
      hair: 'braids',
      skin: 'dark',
      mood: 'calm',
    },
  },
  Cannoneer: {
    footprint: '11',
    size: 0.86,
    look: {
      color: 'red',
      trim: 'gold',
      outfit: 'coat',
      weapon: 'torch',
      hat: 'horned',
      hair: 'bald',
      beard: 'full',
      hairColor: 'orange',
      mount: 'cannon',
    },
  },
  Ballista: {
    footprint: '11',
    size: 0.84,
    look: {
      color: 'green',
      trim: 'wood',
      outfit: 'armor',
      weapon: 'wrench',
      hat: 'helmet',
      hair: 'bald',
      mount: 'ballista',
      mountColor: 'wood',
    },
  },
  Lancer: {
    footprint: '11',
    size: 0.8,
    look: {
      color: 'stone',
      trim: 'blue',
      outfit: 'armor',
      weapon: 'lance',
      hat: 'helmet',
      hair: 'bald',
      back: 'cape',
      backColor: 'blue',
      mount: 'horse',
      mountColor: 'parchment',
    },
  },
  StormDrummer: {
    footprint: '11',
    size: 0.86,
    look: {
      color: 'teal',
      trim: 'gold',
      outfit: 'fur',
      weapon: 'drumsticks',
      hat: 'feathers',
      hair: 'braids',
      hairColor: 'night',
      skin: 'tan',
      mount: 'drums',
      mountColor: 'blue',
    },
  },
  Valkyrie: {
    footprint: '1/1',
    size: 0.96,
    look: {
      color: 'parchment',
      trim: 'pink',
      outfit: 'armor',
      weapon: 'spear',
      hat: 'winged',
      hair: 'long',
      hairColor: 'gold',
      back: 'wings',
      backColor: 'parchment',
      mount: 'cloud',
      mood: 'stern',
    },
  },
  TotemShaman: {
    footprint: '1/1',
    size: 0.84,
    look: {
      color: 'wood',
      trim: 'red',
      outfit: 'fur',
      weapon: 'skullStaff',
      hat: 'feathers',
      hair: 'long',
      hairColor: 'night',
      skin: 'tan',
      mount: 'totem',
      mountColor: 'teal',
    },
  },
  Necromancer: {
    footprint: '1/1',
    size: 0.88,
    look: {
      color: 'night',
      trim: 'purple',
      outfit: 'robe',
      weapon: 'scythe',
      hat: 'hood',
      hair: 'bald',
      skin: 'bone',
      ears: 'none',
      mood: 'hollow',
      eyes: '#c995ff',
      mount: 'tomb',
      mountColor: 'night',
    },
  },
  BoomerangHunter: {
    footprint: '11/01',
    size: 1,
    look: {
      color: 'orange',
      trim: 'teal',
      outfit: 'fur',
      weapon: 'boomerang',
      hat: 'straw',
      hair: 'spiky',
      skin: 'dark',
      mount: 'rock',
      mountColor: 'green',
    },
  },
  Astrologer: {
    footprint: '10/11',
    size: 1,
    look: {
      color: 'purple',
      trim: 'blue',
      outfit: 'robe',
      weapon: 'starStaff',
      hat: 'cone',
      hair: 'long',
      hairColor: 'gray',
      beard: 'full',
      mood: 'calm',
      mount: 'orrery',
      mountColor: 'blue',
    },
  },
  Beastmaster: {
    footprint: '01/11',
    size: 1,
    look: {
      color: 'green',
      trim: 'red',
      outfit: 'fur',
      weapon: 'axe',
      hat: 'horned',
      hair: 'braids',
      hairColor: 'red',
      mount: 'bear',
      mountColor: 'wood',
    },
  },
  TeslaTower: {
    footprint: '11/10',
    size: 0.98,
    look: {
      color: 'gold',
      trim: 'teal',
      outfit: 'coat',
      weapon: 'wrench',
      hat: 'goggles',
      hair: 'spiky',
      hairColor: 'gray',
      mount: 'coil',
      mountColor: 'orange',
    },
  },
  DragonKnight: {
    footprint: '11/11',
    step: 26,
    size: 1.16,
    look: {
      color: 'night',
      trim: 'orange',
      outfit: 'armor',
      weapon: 'greatsword',
      hat: 'horned',
      hair: 'bald',
      back: 'cape',
      backColor: 'red',
      mood: 'stern',
      mount: 'dragon',
      mountColor: 'red',
    },
  },
  ArcaneSpire: {
    footprint: '010/111/010',
    step: -14,
    size: 1.06,
    look: {
      color: 'purple',
      trim: 'teal',
      outfit: 'robe',
      weapon: 'starStaff',
      hat: 'cone',
      hair: 'long',
      hairColor: 'parchment',
      beard: 'full',
      mount: 'spire',
      mountColor: 'purple',
    },
  },
};

/**
 * Shared by the table, the two separate cards and the land, so their names have to differ from
 * each other.
 */
const folder = new TowerFolder();
// Takes size and look out of the entry, so that card holds just the footprint and, if given, the
// step. A field added to Card therefore reaches addCard unless it is taken out here too. The
// default applies to entries without a size, such as Archer: 0.95 makes a figure of 90 units about
// 86 design pixels tall.
for (const [name, { size = 0.95, look, ...card }] of Object.entries(cards)) {
  // Nothing is drawn yet; the folder calls figure with its own options. The size comes after the
  // spread, so the card's value replaces one in the options. DragonKnight, at 1.16, is about 104
  // design pixels tall. Each closure keeps the look and size of its own entry, because the loop
  // declares them anew every time.
  folder.addCard(name, { ...card, figure: options => person({ ...options, size }, look) });
}
// Kept out of the table because its entries are drawn by person, and this figure comes from
// hopper.
folder.addCard('Sunflower', {
  footprint: '1',
  // The options go through untouched, so the default of 0.95 from the loop does not apply here.
  figure: options => hopper(options, { shape: 'sunflower', color: 'gold', light: 'wood', mood: 'sweet' }),
});
// Covers two by two cells with a step of 26, the same board data as DragonKnight.
folder.addCard('StoneGuardian', {
  footprint: '11/11',
  step: 26,
  // As for the fighters, the size has to follow the spread to take effect. It scales a golem, so
  // it can't be compared directly with the sizes in the table.
  figure: options => golem({ ...options, size: 1.45 }, { stuff: 'stone', color: 'stone', light: 'gold' }),
});
// Hands over the same folder, so that what addLand registers is exported together with the cards.
// It has to run before the recipes are read below.
addLand(folder);

export default folder.recipes;

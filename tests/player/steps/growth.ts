/*
 * Raises heroes, the king and his belongings, and pets, and moves heroes and pets in and out of
 * battle. Candidates are searched for when a step runs, so a step sees what the earlier ones have
 * changed. That makes the order important: a second hero is won before two can change places, and
 * a second pet is tamed before one can replace the other.
 */
import type { CardInfo } from '#game/Info/CardInfo';
import { CardMrg } from '#game/Manager/CardMrg';
import { HeroMrg } from '#game/Manager/HeroMrg';
import { PetMrg } from '#game/Manager/PetMrg';
import type { Player, Step } from '../Player';

/** Levels before the first stage. */
const LEVELS = 10;

const heroes = () => CardMrg.ins.items;
const heroLevels = () => heroes().map(({ level }) => level);
/**
 * Read slot by slot, with undefined for an empty one, so a hero who changes slots shows as well as
 * one who comes or goes.
 */
const lineUp = () => CardMrg.ins.slots.map(({ card }) => card?.cardId);
/**
 * Goes in as the first argument of execute, while the second is the hero who makes room. A null
 * second argument is a plain entry, a null first one a rest, and two heroes make an exchange.
 */
const reserve = () => heroes().find(hero => hero.own && !hero.isBattle) ?? null;
const fighter = () => heroes().find(hero => hero.isBattle) ?? null;

function raise(isWanted: (hero: CardInfo) => boolean): void {
  // Takes the first wanted hero below the highest level. Winning a new hero over uses the same
  // upgrade call as raising an owned one, and only the condition differs. Without a match nothing
  // happens.
  const hero = heroes().find(hero => isWanted(hero) && !hero.isMaxLevel);
  hero?.upgrade();
}

const weapons = () => HeroMrg.ins.artifact;
const charts = () => HeroMrg.ins.formation;
const skins = () => HeroMrg.ins.skins;
/**
 * Weapons and charts both fit this shape. Level and stage are read together, so progress in either
 * one shows, and a missing stage gives undefined.
 */
const growthOf = (things: readonly { level: { level: number }; stage: { stage: number } | null }[]) =>
  things.map(({ level, stage }) => [level.level, stage?.stage]);

const pets = () => PetMrg.ins.pets;
/**
 * A pet's level is a plain number here, not an object with a level inside, so growthOf doesn't
 * fit.
 */
const petGrowth = () => pets().map(({ level, stage }) => [level, stage?.stage]);
const petsInBattle = () => PetMrg.ins.battles.map(({ petId }) => petId);
/**
 * With one pet in battle this finds another active one, which is what the exchange needs.
 */
const petAtHome = () => pets().find(pet => pet.isActive && !pet.isBattle) ?? null;

/**
 * Lets the world settle after each act, so that the next one starts from the level just reached.
 * Weapons and charts get 10 + 1 = 11 acts, one beyond the levels before the first stage. Pets get
 * 10, because their stage is raised by a call of its own.
 */
async function repeat(player: Player, times: number, act: () => void): Promise<void> {
  for (let left = times; left > 0; left--) {
    act();
    await player.world.settle();
  }
}

/** Heroes, the king with his weapons, charts and skins, and pets. */
export const growth: readonly Step[] = [
  ['raises a hero', heroLevels, () => raise(hero => hero.own)],
  ['wins a hero over', heroLevels, () => raise(hero => !hero.own)],
  ['sends a hero into battle', lineUp, () => CardMrg.ins.execute(reserve(), null)],
  ['wins another hero over', heroLevels, () => raise(hero => !hero.own)],
  ['lets two heroes change places', lineUp, () => CardMrg.ins.execute(reserve(), fighter())],
  ['lets a hero rest', lineUp, () => CardMrg.ins.execute(null, fighter())],

  ['raises the king', () => HeroMrg.ins.level.id, () => HeroMrg.ins.upgrade()],
  [
    'raises a weapon',
    () => growthOf(weapons()),
    player => repeat(player, LEVELS + 1, () => HeroMrg.ins.artifactUpgrade(weapons()[0])),
  ],
  [
    'raises a star chart',
    () => growthOf(charts()),
    player => repeat(player, LEVELS + 1, () => HeroMrg.ins.formationUpgrade(charts()[0])),
  ],
  [
    'buys a skin',
    () => skins().map(({ level }) => level),
    () => HeroMrg.ins.upgradeSkin(skins().find(skin => !skin.isActive)?.fashionId ?? 101),
  ],
  [
    'dresses the king',
    () => HeroMrg.ins.skin?.fashionId,
    () => HeroMrg.ins.dressSkin(skins().find(skin => skin.isActive && !skin.isBattle)?.fashionId ?? 101),
  ],

  ['tames a pet', petGrowth, player => repeat(player, LEVELS, () => PetMrg.ins.upgradeLevelCmd(pets()[0]))],
  ['raises it', petGrowth, () => PetMrg.ins.upgradeStageCmd(pets()[0])],
  ['tames a second', petGrowth, () => PetMrg.ins.upgradeLevelCmd(pets()[1])],
  ['takes a pet along', petsInBattle, () => PetMrg.ins.execute(petAtHome(), null)],
  [
    'takes the other instead',
    petsInBattle,
    () => PetMrg.ins.execute(petAtHome(), PetMrg.ins.battles[0] ?? null),
  ],
  ['leaves it at home', petsInBattle, () => PetMrg.ins.execute(null, PetMrg.ins.battles[0] ?? null)],
];

/*
 * Builds the complete rig of a two-legged figure from a description of its look. The steps share
 * one rig and depend on their order: the mount's rear parts, the person's joints, the body, the
 * mount's front parts, the attachment points and finally the animations. Parts are drawn in the
 * order they are added, and later steps use joints and parts that earlier ones created. A mount
 * can move the person, take over the start of shots and add its own tracks to standing and
 * attacking.
 */
import type { AnimationData } from '#engine/Motion/SkeletonData';
import { type Tone, type ToneName, tones } from '../../../Art/style.ts';
import { type Draw, Rig, type RigOptions } from '../Rig.ts';
import type { Sketch } from '../Sketch.ts';
import { arm, type BackName, backs, leg, type OutfitName, outfits } from './clothes.ts';
import { type Ears, features, head, type Mood, type Skin, skins } from './face.ts';
import { beards, cuts, type HairCut } from './hair.ts';
import { type Hat, type HatName, hats } from './hats.ts';
import { type Mount, type MountName, mounts } from './mounts.ts';
import * as moves from './moves.ts';
import { shields, type Use, type Weapon, type WeaponName, weapons } from './weapons.ts';

/** The description of a two-legged figure. */
export interface PersonLook {
  /** The main colour of the clothes. */
  color: ToneName;
  /** The colour of belt, hat and weapon. */
  trim?: ToneName;
  /**
   * Defaults to tunic. With ribs, the trunk, arms and legs take the skin's tone; with armor, the
   * sleeves take the trim.
   */
  outfit?: OutfitName;
  /**
   * Without a weapon, the arm hangs closer to the body and the attack is a punch.
   */
  weapon?: WeaponName;
  /**
   * The bucket hat leaves out the eyes part altogether.
   */
  hat?: HatName;
  hair?: HairCut;
  hairColor?: ToneName;
  beard?: keyof typeof beards;
  skin?: Skin;
  ears?: Ears;
  mood?: Mood;
  eyes?: string;
  back?: BackName;
  backColor?: ToneName;
  shield?: keyof typeof shields;
  /** The thing that they ride, stand on or operate, and its colour. */
  mount?: MountName;
  /**
   * Falls back to the main colour of the clothes, like backColor.
   */
  mountColor?: ToneName;
  /** The width of the trunk and the arms. */
  build?: number;
}

/** The height of the hip above the ground, and of the neck and the shoulders above the hip. */
const HIP = 15;
const NECK = 21;
const SHOULDER = 18;
/**
 * The distance from the shoulder down the arm to the hand, where the weapon's joint sits.
 */
const HAND = 13;

export function person(options: RigOptions, look: PersonLook): Rig {
  const rig = new Rig(options);
  const mount: Mount | null = look.mount ? mounts[look.mount] : null;
  const mountTone = tones[look.mountColor ?? look.color];
  const trim = tones[look.trim ?? 'gold'];
  mount?.behind?.(rig, mountTone, trim);
  addJoints(rig, look, mount);
  addBody(rig, look);
  mount?.before?.(rig, mountTone, trim);
  addAttachments(rig, look, mount);
  addMoves(rig, look, mount);
  return rig;
}

function heldBy(look: PersonLook): Weapon | null {
  return look.weapon ? weapons[look.weapon] : null;
}

function addJoints(rig: Rig, look: PersonLook, mount: Mount | null): void {
  const { build = 1 } = look;
  const held = heldBy(look);
  // The rest angle of the lead arm: -46 with a weapon unless reaches has another value for its
  // use, and -12 with an empty hand.
  const reach = held ? (reaches[held.use] ?? -46) : -12;
  const [seatX, seatY] = mount?.seat ?? [0, 0];
  // The legs hang from the person and not from the hip, so the feet stay put when the hip bobs or
  // squashes. The weapon's angle subtracts the arm's: with a reach of -78 and no lean it is 78,
  // which cancels the arm and leaves the weapon straight. A build of 1.5 moves the resting arm out
  // from 13 to 19.5 and raises the neck by 4.
  rig
    .bone('person', 'root', seatX, seatY)
    .bone('backLeg', 'person', 6 * build, HIP)
    .bone('frontLeg', 'person', -6 * build, HIP)
    .bone('hip', 'person', 0, HIP)
    .bone('back', 'hip', 7 * build, SHOULDER)
    .bone('restArm', 'hip', 13 * build, SHOULDER, 16)
    .bone('head', 'hip', 0, NECK + (build - 1) * 8)
    .bone('leadArm', 'hip', -11 * build, SHOULDER, reach)
    .bone('weapon', 'leadArm', 0, -HAND, (held?.lean ?? 0) - reach);
}

/** The angle of the arm with the weapon in degrees, for weapons that differ from the default. */
const reaches: Partial<Record<Use, number>> = { shoot: -78, punch: -52 };

/** Adds all visible parts, from the back to the front. */
function addBody(rig: Rig, look: PersonLook): void {
  const { outfit = 'tunic', hair = 'short', build = 1, back, shield } = look;
  const skin = skins[look.skin ?? 'fair'];
  const color = tones[look.color];
  const trim = tones[look.trim ?? 'gold'];
  const hairTone = tones[look.hairColor ?? 'wood'];
  const bare = outfit === 'ribs';
  const sleeve = bare ? skin : outfit === 'armor' ? trim : color;
  // A build of 1 uses the drawing as it is. Arms and trunk go through this, but the legs do not.
  const broad = (draw: Draw): Draw => (build === 1 ? draw : sketch => sketch.place(draw, 0, 0, 0, build));
  const limb = broad(arm(sleeve, skin, outfit === 'armor'));
  const boot = leg(bare ? skin : tones.night, tones.wood);
  const mane = cuts[hair].behind;
  const held = heldBy(look);

  if (back) {
    const tone = tones[look.backColor ?? look.color];
    rig.part('back', 'back', sketch => backs[back](sketch, tone), { solid: false });
  }
  if (mane) rig.part('mane', 'head', sketch => mane(sketch, hairTone), { solid: false });
  rig
    .part('restArm', 'restArm', limb)
    .part('backLeg', 'backLeg', boot)
    .part('frontLeg', 'frontLeg', boot)
    .part(
      'body',
      'hip',
      broad(sketch => outfits[outfit](sketch, bare ? skin : color, trim)),
    );
  // Added after the body, so the shield lies over the trunk although the arm that carries it is
  // behind.
  if (shield) rig.part('shield', 'restArm', sketch => shields[shield](sketch, trim));
  rig.part('head', 'head', sketch => drawHead(sketch, look, skin, hairTone, trim));
  if (look.hat !== 'bucket') {
    const { open, shut } = features(look.mood ?? 'bright', look.eyes);
    // The name shut is the one that addMoves asks the rig for.
    rig.part('eyes', 'head', open, { others: { shut } });
  }
  // The weapon goes under the lead arm, which is added last, so the hand covers the grip.
  if (held) rig.part('weapon', 'weapon', sketch => held.draw(sketch, trim), { solid: false });
  rig.part('leadArm', 'leadArm', limb);
}

/**
 * The order matters: beard and hair lie over the face, and the hat comes last to cover the hair.
 */
function drawHead(sketch: Sketch, look: PersonLook, skin: Tone, hairTone: Tone, trim: Tone): void {
  const { hair = 'short', hat = 'none', beard, ears = 'round' } = look;
  head(sketch, skin, ears);
  if (beard) beards[beard](sketch, hairTone);
  cuts[hair].above?.(sketch, hairTone);
  const wear: Hat = hats[hat];
  wear(sketch, trim);
}

function addAttachments(rig: Rig, look: PersonLook, mount: Mount | null): void {
  const [muzzleX, muzzleY] = heldBy(look)?.muzzle ?? [0, 0];
  // A mount's own muzzle wins over the weapon's. With neither, shots start at the weapon's joint,
  // which is in the hand.
  const [joint, x, y] = mount?.muzzle ?? ['weapon', muzzleX, muzzleY];
  // The hang point is 15 + 21 + 46 = 82 above the feet. It belongs to the person joint, so it
  // rises with the seat but does not bob with the hip.
  rig
    .bone('ATTACHED_NODE:weapon', joint, x, y)
    .bone('ATTACHED_NODE:hit', 'hip', 0, 12)
    .bone('ATTACHED_NODE:hang', 'person', 0, HIP + NECK + 46);
}

function addMoves(rig: Rig, look: PersonLook, mount: Mount | null): void {
  // Needs addBody to have run, since it checks whether the eyes part exists before asking for its
  // pictures.
  const eyes = rig.hasPart('eyes')
    ? { open: rig.look('eyes'), shut: rig.look('eyes', 'shut') }
    : { open: '', shut: '' };
  // Only stand and attack take tracks from the mount. The names on the left are not those of the
  // functions: idea plays the heavy hit and wait plays the victory pose.
  rig
    .animate('stand', withMoves(moves.stand(eyes), mount?.stand))
    .animate('run', moves.run())
    .animate('attack', withMoves(moves.attack(heldBy(look)?.use ?? 'punch'), mount?.attack))
    .animate('idea', moves.knocked(eyes))
    .animate('jump', moves.jump())
    .animate('wait', moves.boast(eyes));
}

function withMoves(animation: AnimationData, bones: AnimationData['bones'] = {}): AnimationData {
  // Merges by joint name into new objects, so the source animation stays unchanged. A joint in
  // both is taken entirely from the second set, without blending single tracks, while duration and
  // slots are kept.
  return { ...animation, bones: { ...animation.bones, ...bones } };
}

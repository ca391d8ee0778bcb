import type { AbsActor } from '../Actor/AbsActor';
import { AbsScene } from './AbsScene';

/** The base of the game's own worlds. */
export abstract class GameScene<Actor extends AbsActor = AbsActor> extends AbsScene<Actor> {}

import { reportError } from './reportError';

/** Something that is updated in every frame. */
export interface Stepped {
  step(dt: number): void;
}

/**
 * The members of one stage of the frame, stepped in the order of joining. Members may join and leave at any
 * time; an error in one is reported and stops no other.
 */
export class Steps {
  private readonly members = new Set<Stepped>();
  /** Whether a member has left since the step began, and might still be called in it. */
  private haveLeft = false;

  add(member: Stepped): void {
    this.members.add(member);
  }

  remove(member: Stepped): void {
    if (this.members.delete(member)) this.haveLeft = true;
  }

  step(dt: number): void {
    this.haveLeft = false;
    for (const member of [...this.members]) {
      if (this.haveLeft && !this.members.has(member)) continue;
      try {
        member.step(dt);
      } catch (error) {
        reportError(error);
      }
    }
  }
}

/** The frame's stages, in their order. */
export const stages = {
  /** The game: its entry component and everything it drives. */
  game: new Steps(),
  /** Tweens, animation clips, skeletons, particles. */
  motion: new Steps(),
  /** Layouts and alignment. */
  layout: new Steps(),
};

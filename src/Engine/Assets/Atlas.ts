import { picture } from '../Draw/picture';
import type { SpriteFrame } from '../Draw/SpriteFrame';

/** Pictures of one folder, packed together and found by name. */
export class Atlas {
  constructor(
    readonly path: string,
    private readonly frames: ReadonlyMap<string, SpriteFrame>,
  ) {}

  /** The frame of that name, with or without the ending "/spriteFrame". */
  getFrame(name: string): SpriteFrame | null {
    return this.frames.get(name.replace(/\/spriteFrame$/, '')) ?? null;
  }

  /** Has the pictures ready before anybody sees them. */
  sendAhead(): void {
    for (const { page } of this.frames.values()) picture.expected.add(page);
  }

  get names(): string[] {
    return [...this.frames.keys()];
  }
}

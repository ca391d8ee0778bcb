import type { SpriteFrame, TexturePage } from '../Draw/SpriteFrame';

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

  get pages(): Set<TexturePage> {
    return new Set([...this.frames.values()].map(frame => frame.page));
  }

  get names(): string[] {
    return [...this.frames.keys()];
  }
}

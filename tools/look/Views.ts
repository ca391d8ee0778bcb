import { readFileSync } from 'node:fs';
import type { ModuleRunner } from 'vite/module-runner';
import type { AssetIndex, AtlasFile } from '#engine/Assets/AssetIndex';
import type { NodeData } from '#engine/Scene/Prefab';
import type { arrange, PictureSize } from '../../resources/kit/arrange.ts';
import type { ViewNode } from '../../resources/kit/node.ts';

/** Builds single views from their sources, with the pictures of the last build. */
export class Views {
  private readonly atlases = new Map<string, AtlasFile>();
  private index: AssetIndex | null = null;

  constructor(
    private readonly runner: ModuleRunner,
    private readonly resources: string,
  ) {}

  /** Forgets the pictures after a new build. */
  reset(): void {
    this.atlases.clear();
    this.index = null;
  }

  /** A view by its path: "View/Mail/MailView". */
  async make(path: string): Promise<NodeData> {
    const view: { default: ViewNode } = await this.runner.import(`/resources/${path}.tsx`);
    const kit: { arrange: typeof arrange } = await this.runner.import('/resources/kit/arrange.ts');
    return kit.arrange(view.default, this.pictureSize);
  }

  private readonly pictureSize: PictureSize = path => {
    this.index ??= this.read<AssetIndex>('index.json');
    const entry = this.index.assets[`frame ${path}`];
    if (!entry) throw new Error(`there is no picture "${path}"`);
    if (!this.atlases.has(entry.file)) this.atlases.set(entry.file, this.read(entry.file));
    const { at, drawn } = this.atlases.get(entry.file)!.frames[entry.key!];
    const [width, height] = drawn ?? at.slice(2);
    return { width, height };
  };

  private read<T>(file: string): T {
    return JSON.parse(readFileSync(`${this.resources}/${file}`, 'utf8'));
  }
}

import { device } from '../Device/Device';
import { SpriteFrame, type TexturePage } from '../Draw/SpriteFrame';
import { DESIGN_WIDTH } from '../Scene/Stage';
import type { AtlasFile, FrameEntry } from './AssetIndex';
import type { AssetSource } from './AssetSource';
import type { AssetAnswer } from './AssetTypes';
import { Atlas } from './Atlas';
import { followed, forAll, mapped } from './answers';
import { SharedLoads } from './SharedLoads';

/** The files of the packed resources. What several assets share (JSON documents, pages, atlases) is kept. */
export class AssetFiles {
  private readonly documents = new SharedLoads<any>();
  private readonly pages = new SharedLoads<TexturePage>();
  private readonly atlases = new SharedLoads<Atlas>();

  constructor(private readonly source: AssetSource) {}

  loadBytes(file: string, answer: AssetAnswer<Uint8Array>): void {
    this.source.read(file, answer);
  }

  loadText(file: string, answer: AssetAnswer<string>): void {
    const decode = (bytes: Uint8Array) => new TextDecoder().decode(bytes);
    this.loadBytes(file, mapped(answer, decode));
  }

  loadDocument(file: string, answer: AssetAnswer<any>): void {
    const load = (done: AssetAnswer<any>) =>
      this.loadText(
        file,
        mapped(done, text => parse(file, text)),
      );
    this.documents.load(file, load, answer);
  }

  loadPage(file: string, answer: AssetAnswer<TexturePage>): void {
    const load = (done: AssetAnswer<TexturePage>) => {
      const read = (bytes: Uint8Array) =>
        device.images.read(bytes, (error, page) => {
          done(error && new Error(`${file} is no picture: ${error.message}`), page);
        });
      this.loadBytes(file, followed(done, read));
    };
    this.pages.load(file, load, answer);
  }

  loadAtlas(file: string, answer: AssetAnswer<Atlas>): void {
    const load = (done: AssetAnswer<Atlas>) => {
      const loadPages = (data: AtlasFile) => {
        const cut = (pages: TexturePage[]) => {
          const frames = cutFrames(data, pages);
          if (frames.size === 1) frames.forEach(markLandscape);
          return new Atlas(file, frames);
        };
        const loadPage = (page: { file: string }, next: AssetAnswer<TexturePage>) =>
          this.loadPage(page.file, next);
        forAll(data.pages, loadPage, mapped(done, cut));
      };
      this.loadDocument(file, followed(done, loadPages));
    };
    this.atlases.load(file, load, answer);
  }
}

function parse(file: string, text: string): unknown {
  try {
    return JSON.parse(text);
  } catch (error) {
    throw new Error(`${file} is damaged: ${(error as Error).message}`);
  }
}

function cutFrames(data: AtlasFile, pages: TexturePage[]): Map<string, SpriteFrame> {
  return new Map(Object.entries(data.frames).map(([name, entry]) => [name, cutFrame(name, entry, pages)]));
}

/** What stands alone and is as wide as the screen is shown there in its full size. */
function markLandscape({ width, page }: SpriteFrame): void {
  page.isShownSmaller = width < DESIGN_WIDTH;
}

function cutFrame(name: string, entry: FrameEntry, pages: TexturePage[]): SpriteFrame {
  const [x, y, width, height] = entry.at;
  const [drawnWidth, drawnHeight] = entry.drawn ?? [width, height];
  const [left = 0, top = 0, right = 0, bottom = 0] = entry.borders ?? [];
  const borders = entry.borders ? { left, top, right, bottom } : null;
  return new SpriteFrame(pages[entry.page], { name, x, y, width, height, drawnWidth, drawnHeight, borders });
}

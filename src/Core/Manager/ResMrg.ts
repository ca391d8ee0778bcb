import type { Atlas } from '#engine/Assets/Atlas';
import { assets } from '#engine/Assets/assets';
import { frameQueue } from '#engine/Base/FrameQueue';
import { rehearse } from '#engine/Draw/paint';
import { SpriteFrame } from '#engine/Draw/SpriteFrame';
import type { Node } from '#engine/Scene/Node';
import type { Sprite } from '#engine/Widgets/Sprite';
import { GlobalEvent } from '../Base/GlobalEvent';
import { GlobalEventMrg } from '../Base/GlobalEventMrg';
import { Logger } from '../Base/Logger';
import { ConfigData } from '../Config/ConfigData';
import { LangCfg } from '../Config/LangCfg';
import { MaskWordCfg } from '../Config/MaskWordCfg';
import { AlertType, AlertVO } from '../Module/Alert/AlertVO';
import { LoadResType } from './LoadResType';
import { ResData } from './ResData';
import { SoundMrg } from './SoundMrg';
import { TimeMrg } from './TimeMrg';
import { type PanelClass, UIMrg } from './UIMrg';

/** The text about the failure. */
const CONFIG_FAILED = 900001;

/** Loads the game's resources by path: the queues at start and after login, views, and pictures for sprites. */
export class ResMrg {
  private static readonly preLoads: ResData[] = [];
  private static readonly backLoads: ResData[] = [];
  private static readonly atlases = new Map<string, Atlas>();
  /** The picture last requested for each sprite: one that arrives late must not replace it. */
  private static readonly wanted = new WeakMap<Sprite, string>();
  private static position = 0;
  private static isLoadingConfig = false;
  private static isBackLoading = false;

  static addPreLoad(target: string | PanelClass, type: LoadResType): void {
    ResMrg.preLoads.push(new ResData(target, type));
  }

  static addBackeLoad(target: string | PanelClass, type: LoadResType): void {
    ResMrg.backLoads.push(new ResData(target, type));
  }

  /** Starts the pre-load with the table archive, which everything else needs. */
  static startLoadConfig(): void {
    // The dialog that would report a failure has to be loaded first.
    assets.load('prefab', 'View/Tips/AlertView');
    ResMrg.position = 0;
    ResMrg.isLoadingConfig = true;
    ResMrg.startPending(item => item.type === LoadResType.CONFIG);
  }

  static startPreLoad(): void {
    if (!ResMrg.isLoadingConfig) ResMrg.position = 0;
    ResMrg.startPending(item => item.type !== LoadResType.CONFIG);
  }

  /** Loads the other resources one by one, with pauses that keep the frame rate smooth. */
  static startBackLoad(): void {
    ResMrg.position = 0;
    ResMrg.isBackLoading = true;
    ResMrg.loadNextBack();
  }

  /** Recreates the preloaded panels that are gone: other screens jump to places in them. */
  static loadPanels(): void {
    for (const { type, url } of ResMrg.preLoads) {
      if (type === LoadResType.UI) ResMrg.loadPanel(url as PanelClass, () => {});
    }
  }

  static loadView(viewName: string, packName: string, callback: (view: Node) => void, target: unknown): void {
    assets.load('prefab', `View/${packName}/${viewName}`, (_error, prefab) => {
      if (prefab) callback.call(target, prefab.instantiate());
    });
  }

  static loadSprite(sprite: Sprite | null, path: string | null, keepSize = false): void {
    if (!sprite?.node || !path) return;
    ResMrg.wanted.set(sprite, path);
    const known = assets.get('frame', path);
    if (known) {
      ResMrg.showFrame(sprite, path, known, keepSize);
      return;
    }
    assets.load('frame', path, (error, frame) => {
      if (frame) ResMrg.showFrame(sprite, path, frame, keepSize);
      else Logger.warn('SpriteFrame', error, path);
    });
  }

  /** Clears a sprite, and cancels a picture that is still being loaded. */
  static clearSprite(sprite: Sprite): void {
    ResMrg.wanted.delete(sprite);
    sprite.frame = null;
  }

  /** Shows a frame of an atlas or, if it lacks the frame, the single picture of that name in the same folder. */
  static loadSpriteByAtlas(sprite: Sprite | null, atlasPath: string, frameName: string): void {
    if (!sprite) return;
    const wish = `${atlasPath}:${frameName}`;
    ResMrg.wanted.set(sprite, wish);
    assets.load('atlas', atlasPath, (error, atlas) => {
      if (ResMrg.wanted.get(sprite) !== wish) return;
      const frame = atlas?.getFrame(`${frameName}/spriteFrame`);
      if (frame) ResMrg.showFrame(sprite, wish, frame, false);
      else if (atlas)
        ResMrg.loadSprite(sprite, atlasPath.slice(0, atlasPath.lastIndexOf('/') + 1) + frameName);
      else Logger.warn('SpriteAtlas', error, atlasPath);
    });
  }

  /** Shows a picture from any address. */
  static loadRemoteImg(
    sprite: Sprite,
    url: string,
    onSuccess: (() => void) | null = null,
    target: unknown = null,
    onFailure: (() => void) | null = null,
  ): void {
    ResMrg.wanted.set(sprite, url);
    assets.loadRemoteImage(url, (error, page) => {
      if (page) {
        ResMrg.showFrame(sprite, url, new SpriteFrame(page), false);
        onSuccess?.call(target);
      } else {
        Logger.log('err:', JSON.stringify(error?.message));
        onFailure?.call(target);
      }
    });
  }

  static getSpriteAtlas(folderName: string): Atlas | null {
    return ResMrg.atlases.get(folderName) ?? null;
  }

  private static showFrame(sprite: Sprite, wish: string, frame: SpriteFrame, keepSize: boolean): void {
    if (ResMrg.wanted.get(sprite) !== wish || !sprite.node.isValid) return;
    const { width, height } = sprite.node;
    sprite.frame = frame;
    if (keepSize) sprite.node.setSize(width, height);
  }

  private static startPending(test: (item: ResData) => boolean): void {
    for (const item of ResMrg.preLoads) {
      if (item.loaded || !test(item)) continue;
      item.loaded = true;
      ResMrg.load(item);
    }
  }

  private static loadNextBack(): void {
    const item = ResMrg.backLoads[ResMrg.position];
    if (item) ResMrg.load(item);
  }

  private static onLoaded(): void {
    ResMrg.position++;
    if (ResMrg.isBackLoading) {
      TimeMrg.timer.delayCall(ResMrg.loadNextBack, ResMrg, 0.1);
      return;
    }
    const total = ResMrg.preLoads.length;
    GlobalEventMrg.emit(GlobalEvent.LOADING_PROCESS, ResMrg.position / total);
    if (ResMrg.position === total) TimeMrg.timer.delayCall(ResMrg.finishPreLoad, ResMrg, 0.5);
  }

  private static finishPreLoad(): void {
    GlobalEventMrg.emit(GlobalEvent.LOADING_FINISH);
  }

  private static load(item: ResData): void {
    const path = item.url as string;
    switch (item.type) {
      case LoadResType.CONFIG:
        ResMrg.loadConfig(path);
        break;
      case LoadResType.MASK_WORD:
        ResMrg.loadMaskWord(path);
        break;
      case LoadResType.UI:
        ResMrg.loadPanel(item.url as PanelClass, ResMrg.onLoaded);
        break;
      case LoadResType.ATLAS:
        assets.load('atlas', path, (_error, atlas) => {
          if (atlas) ResMrg.atlases.set(path.split('/').at(-2) ?? '', atlas);
          ResMrg.onLoaded();
        });
        break;
      case LoadResType.SOUND:
        assets.load('sound', path, (_error, clip) => {
          if (clip) SoundMrg.initSound(path, clip);
          ResMrg.onLoaded();
        });
        break;
      case LoadResType.DIR:
        assets.loadFolder(path, () => ResMrg.onLoaded());
        break;
      case LoadResType.PREFAB:
        assets.load('prefab', path, () => ResMrg.onLoaded());
        break;
      case LoadResType.TEXTURE:
        assets.load('texture', path, () => ResMrg.onLoaded());
        break;
      default:
        // Materials and the scene are part of the platform: there is nothing to load.
        frameQueue.post(() => ResMrg.onLoaded());
    }
  }

  private static loadConfig(path: string): void {
    assets.load('bytes', path, (error, bytes) => {
      if (bytes && ConfigData.init(bytes)) {
        GlobalEventMrg.emit(GlobalEvent.LOAD_CONFIG_FINISH);
        ResMrg.startPreLoad();
        ResMrg.onLoaded();
        return;
      }
      Logger.error('Config', error?.message, path);
      assets.forget('bytes', path);
      ResMrg.offerRetry(() => ResMrg.loadConfig(path));
    });
  }

  /** Nothing can be played without the tables, so the player is told, and decides when to try again. */
  private static offerRetry(confirm: () => void): void {
    const question = new AlertVO();
    question.content = LangCfg.ins.getContent(CONFIG_FAILED);
    question.type = AlertType.Confirm;
    question.confirm = confirm;
    UIMrg.show('AlertPanel', question);
  }

  private static loadMaskWord(path: string): void {
    assets.load('text', path, (_error, words) => {
      if (words === null) Logger.log('文件格式不支持或内容为空');
      else MaskWordCfg.ins.init(words);
      ResMrg.onLoaded();
    });
  }

  private static loadPanel(type: PanelClass, onLoaded: () => void): void {
    if (!type.RES || UIMrg.checkExist(type)) {
      onLoaded();
      return;
    }
    assets.load('prefab', type.RES.path, (error, prefab) => {
      // A panel that fails to initialise must not hold up the start.
      try {
        if (!prefab) Logger.error(error?.message);
        else if (!UIMrg.checkExist(type)) {
          const view = prefab.instantiate();
          UIMrg.addPanel(type, view);
          // Behind the loading screen this goes unnoticed; later it would delay a frame.
          if (!ResMrg.isBackLoading) rehearse(view);
        }
      } finally {
        onLoaded();
      }
    });
  }
}

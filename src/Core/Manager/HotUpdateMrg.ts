import { md5 } from 'js-md5';
import { device } from '#engine/Device/Device';
import { compareVersions } from '#engine/Update/compareVersions';
import { storeSearchPaths, updateFolder } from '#engine/Update/searchPaths';
import { type UpdateCode, type UpdateEvent, UpdateManager } from '#engine/Update/UpdateManager';
import { Logger } from '../Base/Logger';

export type { UpdateProgress } from '#engine/Update/UpdateManager';

/** Callbacks for the screen that shows the update. */
export interface HotUpdateOptions {
  onVersionInfo?: (local: string, remote: string) => void;
  onNeedToUpdate?: (event: UpdateEvent) => void;
  onNoNeedToUpdate?: (event: UpdateEvent) => void;
  onUpdateProgress?: (event: UpdateEvent) => void;
  /** The new resources are in place; the game has to be restarted. */
  onUpdateComplete?: (event: UpdateEvent) => void;
  /** The game goes on with its current resources. The next start tries again. */
  onUpdateFailed?: (event: UpdateEvent) => void;
}

const FAILURES: Partial<Record<UpdateCode, string>> = {
  noLocalManifest: '未找到manifest',
  manifestNotLoaded: '下载manifest失败',
  manifestDamaged: '解析manifest失败',
  fileFailed: '解压失败',
};

/** Updates the resources of native builds before play. Elsewhere the page's server always has the latest. */
export class HotUpdateMrg {
  private static options: HotUpdateOptions = {};
  private static manager: UpdateManager;
  private static isStarted = false;

  /** Looks for a newer version than that of the given manifest, and downloads it if there is one. */
  static init(manifest: string | null, options: HotUpdateOptions = {}): void {
    if (!device.system.isNative) return;
    Logger.log('=========HotUpdateMrg init==========');
    HotUpdateMrg.options = options;
    HotUpdateMrg.logSearchPaths();

    const manifestPath = (manifest && device.files!.find(manifest)) ?? '';
    HotUpdateMrg.manager = new UpdateManager({
      manifestPath,
      folder: updateFolder(),
      compare: HotUpdateMrg.compare,
      checkFile: (bytes, asset) => md5(bytes) === asset.md5.toLowerCase(),
      onEvent: HotUpdateMrg.onEvent,
    });
    HotUpdateMrg.manager.check();

    const local = HotUpdateMrg.manager.localManifest;
    Logger.log(`[HotUpdate] 热更新资源存放路径: ${updateFolder()}`);
    Logger.log(`[HotUpdate] 本地manifest路径: ${manifestPath}`);
    Logger.log(`[HotUpdate] local packageUrl: ${local?.packageUrl}`);
    Logger.log(`[HotUpdate] project.manifest remote url: ${local?.manifestUrl}`);
    Logger.log(`[HotUpdate] version.manifest remote url: ${local?.versionUrl}`);
  }

  private static compare(local: string, remote: string): number {
    HotUpdateMrg.options.onVersionInfo?.(local, remote);
    Logger.log(`本地版本号:${local}, 服务器版本号:${remote}`);
    return compareVersions(local, remote);
  }

  private static onEvent(event: UpdateEvent): void {
    const { options, manager } = HotUpdateMrg;
    switch (event.code) {
      case 'upToDate':
        options.onNoNeedToUpdate?.(event);
        Logger.log('=====已经和远程版本一致，无须更新=====');
        break;
      case 'newVersion':
        options.onNeedToUpdate?.(event);
        Logger.log('检测到新版本,一共', event.totalFiles, '个文件:', event.totalBytes, 'Kb需要更新更新');
        HotUpdateMrg.isStarted = true;
        manager.update();
        break;
      case 'progress':
        if (HotUpdateMrg.isStarted) options.onUpdateProgress?.(event);
        break;
      case 'fileUpdated':
        break;
      case 'finished':
        HotUpdateMrg.finish(event);
        break;
      default:
        HotUpdateMrg.fail(event);
    }
  }

  private static finish(event: UpdateEvent): void {
    const { manager, options } = HotUpdateMrg;
    const { searchPaths } = manager;
    manager.stop();
    // If the device cannot remember the update, it has failed: otherwise every start would download it and restart, for
    // ever.
    if (!storeSearchPaths([...searchPaths, ...device.files!.searchPaths])) {
      HotUpdateMrg.fail({ ...event, code: 'storageFailed' });
      return;
    }
    Logger.log('=====更新成功=====');
    Logger.log(`[HotUpdate] 搜索路径: ${JSON.stringify(searchPaths)}`);
    options.onUpdateComplete?.(event);
  }

  private static fail(event: UpdateEvent): void {
    Logger.log(FAILURES[event.code] ?? `更新失败: ${event.code}`, event.message);
    HotUpdateMrg.options.onUpdateFailed?.(event);
    HotUpdateMrg.manager.stop();
  }

  private static logSearchPaths(): void {
    Logger.log('========================搜索路径========================');
    device.files!.searchPaths.forEach((path, index) => {
      Logger.log(`[${index}]: ${path}`);
    });
    Logger.log('========================================================');
  }
}

import { readFileSync } from 'node:fs';
import { type } from 'node:os';
import { join } from 'node:path';
import WebSocket from 'ws';
import { setErrorHook } from '../../Base/reportError';
import { restoreSearchPaths } from '../../Update/searchPaths';
import { device, installDevice, type SystemFacts } from '../Device';
import { FetchHttp } from '../FetchHttp';
import { readLanguage } from '../language';
import { SafeStorage } from '../SafeStorage';
import { WebSockets } from '../WebSockets';
import { FileStore } from './FileStore';
import { NodeFiles } from './NodeFiles';
import { NodePage } from './NodePage';
import { SilentAudio } from './SilentAudio';
import { SizedImages } from './SizedImages';

export interface NodeDeviceOptions {
  /** The folder that the game may write to. */
  folder: string;
  /** Where the packed resources lie. */
  resources: string;
  /** Whether the game takes itself for an installed application, which updates its own resources. */
  isNative?: boolean;
  query?: Record<string, string>;
  /** Starts the game anew; ends the process if not given. */
  restart?: () => void;
}

/** Makes a Node process a device without screen and sound, for players without a head and for tools. */
export function installNodeDevice(options: NodeDeviceOptions): void {
  const { folder, resources, isNative = false, query = {}, restart = () => process.exit() } = options;
  const files = new NodeFiles(folder, [resources]);
  const store = new FileStore(files, join(files.writableFolder, 'storage.json'));
  const page = new NodePage(query, restart);
  installDevice({
    storage: new SafeStorage(() => store),
    http: new FetchHttp(),
    sockets: new WebSockets(openSocket),
    images: new SizedImages(),
    audio: new SilentAudio(),
    system: nodeSystem(isNative),
    page,
    files,
  });
  setErrorHook(error => {
    console.error(error);
    page.tellError(error);
  });
  if (isNative) restoreSearchPaths();
}

function openSocket(url: string, certificates?: string): globalThis.WebSocket {
  const bundle = certificates && device.files!.find(certificates);
  const options = bundle ? { ca: readFileSync(bundle) } : {};
  return new WebSocket(url, options) as unknown as globalThis.WebSocket;
}

function nodeSystem(isNative: boolean): SystemFacts {
  return {
    isNative,
    os: type(),
    ...readLanguage(Intl.DateTimeFormat().resolvedOptions().locale),
  };
}

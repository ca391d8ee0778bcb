import type { AssetAnswer, SoundClip } from '../Assets/AssetTypes';
import type { TexturePage } from '../Draw/SpriteFrame';
import type { Hosts } from './Hosts/Hosts';
import type { TextInput } from './TextInput';

/** The device's clock and random numbers: the only source of either, so that tests can control both. */
export interface Nature {
  /** Milliseconds since the epoch. */
  now(): number;
  /** Uniform in [0, 1). */
  random(): number;
}

/** Texts kept on the device. A refused write (no room, private mode) answers false. */
export interface Storage {
  get(key: string): string | null;
  set(key: string, value: string): boolean;
  remove(key: string): void;
}

export interface HttpRequest {
  method: 'GET' | 'POST';
  url: string;
  headers?: Record<string, string>;
  body?: string;
}

/** Status 0 stands for a request that got no reply. */
export interface HttpReply {
  status: number;
  bytes: Uint8Array;
  text: string;
}

export interface Http {
  /**
   * Always answers once, from the frame queue. `onProgress` hears how many bytes have come in so far, from
   * the frame queue too.
   */
  request(
    request: HttpRequest,
    answer: (reply: HttpReply) => void,
    onProgress?: (received: number) => void,
  ): void;
}

/** The events of a socket, delivered from the frame queue. */
export interface SocketListener {
  onOpen(): void;
  onMessage(bytes: Uint8Array): void;
  onError(reason: string): void;
  onClose(): void;
}

export interface Socket {
  send(bytes: Uint8Array): void;
  /** Ends the connection; the listener hears its close once. */
  close(): void;
}

export interface Sockets {
  /** `certificates` names a bundle of accepted authorities, where the device takes one. */
  open(url: string, listener: SocketListener, certificates?: string): Socket;
}

export interface Images {
  /** Makes a page out of a picture file (PNG, WebP or JPEG). */
  read(bytes: Uint8Array, answer: AssetAnswer<TexturePage>): void;
}

/** A clip that is being played. */
export interface Voice {
  volume: number;
  readonly playing: boolean;
  pause(): void;
  resume(): void;
  stop(): void;
}

export interface Audio {
  decode(path: string, bytes: Uint8Array, answer: AssetAnswer<SoundClip>): void;
  /** If there is no sound before the player's first touch, loops begin with it. */
  play(clip: SoundClip, loop: boolean, volume: number): Voice;
  stopAll(): void;
}

export interface SystemFacts {
  isNative: boolean;
  /** The operating system of a native build, as "Android". */
  os: string;
  /** Two letters, as "zh". */
  language: string;
  /** Lower case with the region, as "zh-tw". */
  languageCode: string;
}

/** The page or host application around the game. */
export interface Page {
  /** The values of the address's query. */
  readonly query: Readonly<Record<string, string>>;
  /** A value that the page gives the game, as "MySdkType". */
  global(name: string): unknown;
  /** Gives the page's scripts access to an object of the game. */
  expose(name: string, value: unknown): void;
  copyText(text: string): boolean;
  reload(): void;
  /** Hears every uncaught error; the error stays uncaught. */
  onUncaughtError(listener: (message: string, stack: string) => void): void;
}

/** The files of an installed application. Reads answer at once; paths are absolute. */
export interface Files {
  /** The folder that belongs to the game. Nothing outside it is ever written. */
  readonly writableFolder: string;
  /** The folders in which resources are looked for, the first that has the file first. */
  searchPaths: readonly string[];
  /** Where the first search path that has the file keeps it; null where none has it. */
  find(name: string): string | null;
  /** Null where there is no such file. */
  read(path: string): Uint8Array | null;
  /** Replaces the file as a whole or, throwing, not at all. Makes the folders that it needs. */
  write(path: string, bytes: Uint8Array): void;
  /** The names of the folders in a folder. */
  folders(path: string): string[];
  /** Removes a folder with all that is in it. */
  removeFolder(path: string): void;
}

/** Everything that the game asks of the machine it runs on. */
export interface Device {
  nature: Nature;
  storage: Storage;
  http: Http;
  sockets: Sockets;
  images: Images;
  audio: Audio;
  system: SystemFacts;
  page: Page;
  textInput: TextInput;
  hosts: Hosts;
  /** Null in a page, which has no files of its own. */
  files: Files | null;
}

const missing = new Proxy({} as any, {
  get(_target, name) {
    throw new Error(`no device was installed (asked for "${String(name)}")`);
  },
});

/** The device in use. Its parts are read at each call, never kept. */
export const device: Device = {
  nature: { now: () => Date.now(), random: () => Math.random() },
  storage: missing,
  http: missing,
  sockets: missing,
  images: missing,
  audio: missing,
  system: missing,
  page: missing,
  textInput: missing,
  hosts: { wechat: null, tiktok: null, native: null },
  files: null,
};

export function installDevice(parts: Partial<Device>): void {
  Object.assign(device, parts);
}
